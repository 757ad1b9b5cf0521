using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The angel, devil or merchant as he is seen and heard: he greets the hero, rejoices, and vanishes.</summary>
public sealed class SpotFigure : Component
{
    [Authored] public Animator animator = null!;
    [Authored] public AudioInstance hello = null!, joy = null!;

    /// <summary>The cloud in which the figure vanishes.</summary>
    [Authored] public SceneObject puff = null!;

    /// <summary>The distance at which the figure greets the hero.</summary>
    [Authored] public float greetingDistance = 4;

    /// <summary>Seconds between the figure's cry of joy and the cloud in which it vanishes.</summary>
    [Authored] public float farewell = 1.1f;

    bool hasGreeted;

    /// <summary>Whether the player is looking at an offer.</summary>
    public static bool IsPanelOpen =>
        Velmora_HUD.Instance is { abilitySelect.IsOpen: true } or { merchnat.IsOpen: true };

    public void Appear() => Greet("Appear");

    /// <summary>Greets the hero, but only the first time.</summary>
    public void Greet() => Greet("Cheer");

    void Greet(string state)
    {
        if (hasGreeted) return;
        hasGreeted = true;
        animator.Play(state);
        AudioSystem.PlayAudio(hello, Placement);
    }

    protected override void OnFrame()
    {
        if (hasGreeted || BattleScene.Instance?.myUnit is not { } hero) return;
        if (Vector3.Distance(hero.Position, Position) < greetingDistance) Greet();
    }

    /// <summary>
    /// Says goodbye: steps out of the spot, which is about to be switched off, and goes once the panel has closed.
    /// </summary>
    public void Leave()
    {
        hasGreeted = true;
        Object.SetParent(Object.Parent?.Parent);
        Run(SayGoodbye(Wait.Seconds(farewell)));
    }

    IEnumerator<Wait?> SayGoodbye(Wait joyfulMoment)
    {
        do yield return null;
        while (IsPanelOpen);

        animator.Play("Cheer");
        AudioSystem.PlayAudio(joy, Placement);
        yield return joyfulMoment;
        FXHandler.CreateInstance(puff, Position);
        Object.Active = false;
    }
}
