namespace Velmora.Battle;

/// <summary>
/// The volumes that follow a dash or a unit. A dash is too fast for physics steps, which see it where the last frame
/// has left it: so it tells its followers itself when to step.
/// </summary>
public sealed partial class BattleCollider
{
    /// <summary>All volumes that follow somebody. There are few of them, however many shots fly.</summary>
    static readonly List<BattleCollider> following = [];

    /// <summary>Makes the volumes that follow a dash hit whomever they have met on the way to where it is.</summary>
    public static void CatchUpWith(Placement dash)
    {
        using var followers = PlaceFollowersOf(dash);
        foreach (var follower in followers.List) Physics.ReportContactsNow(follower.Object);
    }

    /// <summary>Moves the volumes that follow a dash along, and lets so much of its time pass for them.</summary>
    public static void StepWith(Placement dash, float deltaTime)
    {
        using var followers = PlaceFollowersOf(dash);
        foreach (var follower in followers.List)
        {
            Physics.ReportContactsNow(follower.Object);
            follower.Step(deltaTime * follower.timeScale);
        }
    }

    public static void EndWith(Placement dash)
    {
        using var followers = PlaceFollowersOf(dash);
        foreach (var follower in followers.List) follower.DestroyProcess(DestoryReason.Interrupt);
    }

    /// <summary>Tells the volumes that follow a unit that it has warped: they hit nobody in between.</summary>
    public static void JumpWith(Placement spawner)
    {
        using var followers = PlaceFollowersOf(spawner);
        foreach (var follower in followers.List) Physics.Jumped(follower.Object);
    }

    static Scratch<BattleCollider> PlaceFollowersOf(Placement spawner)
    {
        var followers = new Scratch<BattleCollider>();
        foreach (var follower in following)
        {
            if (!follower.Follows(spawner)) continue;
            follower.PlaceBy(spawner);
            followers.List.Add(follower);
        }
        return followers;
    }
}
