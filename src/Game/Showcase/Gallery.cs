namespace Velmora.Showcase;

/// <summary>A window with one of everything: what the interface can do, in two languages.</summary>
public sealed class Gallery : Component
{
    /// <summary>Rows of the long list.</summary>
    [Authored] public int rows = 1000;

    /// <summary>What the rows say by turns: keys of the string tables.</summary>
    [Authored] public List<string> names = [];

    [Authored] public RowList list = null!;
    [Authored] public SceneObject figure = null!;
    [Authored] public Toggle korean = null!;

    protected override void OnEnabled() => Clock.TimeFactor = 0;
    protected override void OnDisabled() => Clock.TimeFactor = 1;

    protected override void OnStarted()
    {
        korean.Value = StringManager.lanCode == "KO";
        list.SetRows(rows, Fill);
    }

    void Fill(SceneObject row, int index) =>
        row.GetBelow<Text>()!.SetKeyFormat("Showcase_Row", index + 1, new LocalizedKeyArgs(names[index % names.Count]));

    /// <summary>Turns the figure to any side, 0 to 1 for once around.</summary>
    [Bindable]
    void Turn(float part) => figure.Placement.LocalRotation = Angles.FromYaw(180 + 360 * part);

    [Bindable]
    void SpeakKorean(bool on) => StringManager.ChangeLaguage(on ? "KO" : "EN");

    [Bindable]
    void Close() => Object.Active = false;
}
