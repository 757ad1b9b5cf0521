using Velmora.Data;

namespace Velmora.Stage;

// The reel: the card spins through other abilities' icons before it stops on its own.
public sealed partial class UIComponent_Ability
{
    /// <summary>Canvas units: the shortest travel, where the reel begins to brake, and where it snaps in.</summary>
    const int ShortestTravel = 2000, BrakeWithin = 300, SnapWithin = 3;

    /// <summary>Canvas units a second; while braking, a second for each unit that is left.</summary>
    const float FullSpeed = 3000, BrakingSpeed = 3;

    /// <summary>A slow frame slows the reel down, rather than skipping icons.</summary>
    const float LongestStep = 1 / 30f;

    /// <summary>Holds the images, each one height below the one before, and moves up.</summary>
    [Authored] public RectPlacement rotationRoot = null!;

    /// <summary>The reel's other icons; none = the card does not spin.</summary>
    List<AbilityInfo> randomCandidate = [];

    int myIndex;

    /// <summary>How far the reel has still to travel.</summary>
    public float remainYPos { get; private set; }

    /// <summary>From the first image to the last, which shows the same icon.</summary>
    int ReelLength => (int)(imageList[0].Placement.Size.Y * (imageList.Count - 1));

    /// <param name="candidate_">With any, this and all later abilities arrive on the reel.</param>
    /// <param name="index">The card's place in its row: later cards spin longer.</param>
    public void SetData(long id, IEnumerable<AbilityInfo> candidate_, int index)
    {
        (randomCandidate, myIndex) = ([.. candidate_], index);
        SetData(GameInfoManager.Instance.ability.Get(id));
    }

    void StartReel(AbilityInfo row)
    {
        bool spins = randomCandidate.Count > 0 && ReelLength > 0;
        rotationRoot.AnchoredPosition = Vector2.Zero;
        remainYPos = spins ? ReelLength * (myIndex + MathF.Ceiling((float)ShortestTravel / ReelLength)) : 0;
        if (spins) FillReel(row);
        ShowSpinning(spins);
    }

    void FillReel(AbilityInfo row)
    {
        int first = Chance.Between(0, randomCandidate.Count);
        for (int i = 1; i < imageList.Count - 1; i++)
            ShowIcon(imageList[i], randomCandidate[(i + first) % randomCandidate.Count]);
        ShowIcon(imageList[^1], row);
    }

    void ShowSpinning(bool spins)
    {
        abilityName.SetVisible(!spins && showName);
        abilityPoint.SetVisible(!spins);
        btn.Interactable = !spins;
        face?.ShowSpinning(spins);
    }

    void TurnReel()
    {
        if (remainYPos <= 0) return;
        float speed = remainYPos > BrakeWithin ? FullSpeed : BrakingSpeed * remainYPos;
        remainYPos -= speed * Math.Min(LongestStep, Clock.UnscaledFrameTime);
        if (remainYPos < SnapWithin)
        {
            remainYPos = 0;
            ShowSpinning(false);
        }

        // The travel is a whole number of rounds, so what is left of it tells the place.
        rotationRoot.AnchoredPosition = new(0, ReelLength - remainYPos % ReelLength);
    }
}
