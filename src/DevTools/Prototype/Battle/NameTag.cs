namespace Velmora.DevTools;

/// <summary>Shows a battle player's name above him; the own one has another colour.</summary>
public sealed class NameTag : Component
{
    [Authored] public BattlePlayer player = null!;

    /// <summary>The template of the name tag: a canvas with one text.</summary>
    [Authored] public SceneObject template = null!;

    [Authored] public Colour ownColour = new(1, 0.89f, 0.42f);

    Text label = null!;

    protected override void OnCreated()
    {
        label = template.Copy().GetBelow<Text>() ?? throw new InvalidDataException($"{template.Name} has no text");
        if (player.IsLocalPlayer) label.Colour = ownColour;
    }

    protected override void OnLate()
    {
        label.Content = player.playerName.Value;
        if (Camera.Main is { } camera) label.Position = camera.WorldToScreen(Position) with { Z = 0 };
    }

    protected override void OnDestroyed() => label.Object.Root.Destroy();
}
