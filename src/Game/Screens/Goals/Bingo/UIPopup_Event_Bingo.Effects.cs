using Velmora.Data;

namespace Velmora.Screens;

// Plates hop when there is something to take, and a finished line hops plate by plate.
public sealed partial class UIPopup_Event_Bingo
{
    /// <summary>The effect that calls "Bingo!" over the board. It switches itself off.</summary>
    [Authored] public SceneObject fxBingo = null!;

    /// <summary>Seconds between the hops of two neighbours in a finished line.</summary>
    [Authored] public float lineStep = 0.05f;

    /// <summary>The opening effect has been played.</summary>
    bool IsShowFX;

    void PlayCellFX()
    {
        foreach (var cell in listBingoUICells)
            if (cell.IsClaimable) cell.PlayFX();
    }

    /// <summary>Plays the lines that this claim has finished, or else the claimed cell alone.</summary>
    void PlayLineCompleteFX(DB_EventBingoCell data)
    {
        if (!IsOn) return;      // closed while the server answered
        var finished = listBingoUICells.FindAll(line => line.IsClaimable && line.HasOnItsLine(data));
        foreach (var line in finished) Run(OnLineComplete(line));
        if (finished.Count > 0) fxBingo.Reactivate();
        else listBingoUICells.Find(cell => cell.data == data)?.PlayFX();
    }

    IEnumerator<Wait?> OnLineComplete(UIComponent_Bingo_Cell uiCell)
    {
        yield return null;
        foreach (var cell in listBingoUICells.FindAll(cell => uiCell.HasOnItsLine(cell.data)))
        {
            cell.PlayFX();
            yield return Wait.RealSeconds(lineStep);
        }
    }
}
