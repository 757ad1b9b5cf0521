using Velmora.Data;

namespace Velmora.Stage;

// Lets the card spin like a reel through other abilities' icons, before it stops on its own.
public sealed partial class UIComponent_Ability
{
    /// <summary>
    /// Canvas units: the shortest way that the reel spins, where it begins to brake, and where it snaps in.
    /// </summary>
    const int ShortestTravel = 2000, BrakeWithin = 300, SnapWithin = 3;

    /// <summary>The reel's speed in canvas units a second; and while it brakes, for each unit that is left.</summary>
    const float FullSpeed = 3000, BrakingSpeed = 3;

    /// <summary>The most seconds of a frame that count: a slow one slows the reel, and skips no icons.</summary>
    const float LongestStep = 1 / 30f;

    /// <summary>The object that holds the images, each one height below the one before, and moves up.</summary>
    [Authored] public RectPlacement rotationRoot = null!;

    /// <summary>The other abilities whose icons are on the reel; none = the card does not spin.</summary>
    List<AbilityInfo> randomCandidate = [];

    int myIndex;

    /// <summary>Canvas units that the reel has still to travel.</summary>
    public float remainYPos { get; private set; }

    /// <summary>The way from the first image to the last, which shows the same icon.</summary>
    int ReelLength => (int)(imageList[0].Placement.Size.Y * (imageList.Count - 1));

    /// <param name="candidate_">
    /// Other abilities for the reel. With any, this and all later abilities arrive on it.
    /// </param>
    /// <param name="index">The card's number in its row: later cards spin longer.</param>
    public void SetData(long id, IEnumerable<AbilityInfo> candidate_, int index)
    {
        randomCandidate = [.. candidate_];
        myIndex = index;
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
