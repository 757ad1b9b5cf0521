namespace Brindle.CheatSystem;

/// <summary>The console as a scene, with two commands to try it on.</summary>
public sealed class CheatExample : Component
{
    [Authored] public CheatForm form = null!;

    protected override void OnStarted()
    {
        Main.Register(new AddItem(), new AddHero());
        form.Begin();
    }
}
