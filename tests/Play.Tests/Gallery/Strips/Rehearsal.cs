using Velmora.Battle.Tests;

namespace Velmora.Play.Tests.Strips;

/// <summary>Plays a strip once without drawing, to learn when and where things happen.</summary>
sealed class Rehearsal
{
    const int FrameCount = 8;
    const float FightSeconds = 3, LongestSkill = 6, Aftermath = 0.3f;

    /// <summary>Frames after which a hit is shown, when its effect has opened.</summary>
    const int HitDelay = 3;

    /// <summary>Units of ground that are shown round everything that takes part.</summary>
    const float Margin = 2.2f;

    readonly Strip strip;
    readonly int first, last;
    Vector2 low = Vector2.One, high = Vector2.Zero;
    int? firstHit, lastBusy;

    public Rehearsal(Arena arena, Strip strip)
    {
        this.strip = strip;
        float until = strip.At.Length > 0 ? strip.At.Max() : strip.Until;
        bool endsByItself = until == 0 && strip.Skill != "";
        first = ToFrame(strip.From);
        last = ToFrame(until > 0 ? until : strip.From + (endsByItself ? LongestSkill : FightSeconds));

        var fight = new StripFight(arena, strip);
        foreach (var unit in Entity.activeEntities) unit.onDamage += (_, _) => NoteHit(fight.Frame);
        while (fight.Frame < last)
        {
            fight.Step();
            if (fight.Frame >= first) Watch(fight.Frame);
        }
        if (endsByItself) last = Math.Min(last, (lastBusy ?? first) + ToFrame(Aftermath));
    }

    /// <summary>Whether nobody did anything, and nothing was spawned or hit.</summary>
    public bool IsEmpty => lastBusy is null && firstHit is null;

    /// <summary>The part of the view in which the strip happens, from 0 to 1, counted from the bottom left.</summary>
    public Rect Place => Rect.Between(Vector2.Max(low, Vector2.Zero), Vector2.Min(high, Vector2.One));

    /// <summary>The frames to keep. A skill's lie closer at its start, and one shows the first hit.</summary>
    public List<int> Frames()
    {
        if (strip.At.Length > 0) return [.. strip.At.Select(ToFrame).Order()];
        float crowding = strip.Skill == "" ? 1 : 1.3f;
        var shares = Enumerable.Range(1, FrameCount).Select(i => MathF.Pow((float)i / FrameCount, crowding));
        var frames = shares.Select(share => first + (int)MathF.Ceiling(share * (last - first))).ToList();
        if (firstHit + HitDelay is { } hit) frames[frames.IndexOf(frames.MinBy(frame => Math.Abs(frame - hit)))] = hit;
        return frames;
    }

    static int ToFrame(float seconds) => (int)MathF.Round(seconds * StripFight.FramesASecond);

    void NoteHit(int frame)
    {
        if (frame >= first) firstHit ??= frame;
    }

    void Watch(int frame)
    {
        bool isBusy = BattleObject.activeObject.Count > 0;
        foreach (var unit in Entity.activeEntities)
        {
            isBusy |= !unit.currentState.IsName("Idle");
            Include(unit.Position, Margin);
            Include(unit.Position + Vector3.UnitY * unit.fHeight, Margin / 2);
        }
        // Shots that miss fly on to the hedge, which is not worth a wider picture.
        foreach (var spawned in BattleObject.activeObject)
            if (spawned.battleObjectType != BattleObjectType.eProjectile) Include(spawned.Position.Flat, Margin);
        if (isBusy) lastBusy = frame;
    }

    void Include(Vector3 point, float margin)
    {
        var around = new Vector3(margin, 0, margin);
        low = Vector2.Min(low, InView(point - around));
        high = Vector2.Max(high, InView(point + around));
    }

    static Vector2 InView(Vector3 point) => Camera.Main!.WorldToView(point).AsVector2();
}
