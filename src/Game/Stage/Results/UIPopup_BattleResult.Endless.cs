using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

// The endless boss mode: after a win the same fight starts again, as long as there are tickets.
public sealed partial class UIPopup_BattleResult
{
    /// <summary>Real seconds until the next fight begins.</summary>
    [Authored] public int repeatSeconds = 3;

    [Authored] public Text infiniteNextStartTime = null!;
    [Authored] public AudioInstance? countdownSound;

    Routine? countdown;

    public static InfiniteBattleData infiniteBattleData => endless.Value;
    static readonly PerRun<InfiniteBattleData> endless = new(() => new());

    protected override void OnRevealed(RunResult result)
    {
        if (result.playData.bossInfiniteBattle && result.IsWon && InfiniteBattleData.TicketsLeft > 0)
            RoutineUtil.StartRoutine(ref countdown, this, CountDownToRepeat(result.playData));
    }

    IEnumerator<Wait?> CountDownToRepeat(StagePlayData run)
    {
        infiniteNextStartTime.SetVisible(true);
        for (int seconds = repeatSeconds; seconds > 0; seconds--)
        {
            infiniteNextStartTime.SetKeyFormat("UI_InfiniteBattle", seconds);
            AudioSystem.PlayAudio(countdownSound);
            yield return guard.Second();
        }
        Repeat(run);
    }

    /// <summary>
    /// Starts the same fight again. The answer loads the stage;
    /// until then, or until a refusal, the popup can't be left.
    /// </summary>
    void Repeat(StagePlayData run)
    {
        IsLeaving = true;
        infiniteNextStartTime.SetVisible(false);
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Tooltip);
        Velmora_SceneManager.ClearBattle();
        var hero = GameDataManager.Instance.currentChar;
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            bBossOnly: true, newGame: true, DungeonType.WORLD, run.difficulty, run.world, run.startData.chapterNo,
            hero.CharacterUID, hero.ActiveSkillID, onFail: () => IsLeaving = false);
    }

    public override void OnGotoLobby()
    {
        RoutineUtil.StopRoutine(ref countdown, this);
        infiniteNextStartTime.SetVisible(false);
        base.OnGotoLobby();
    }
}
