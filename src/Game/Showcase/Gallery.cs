namespace Velmora.Showcase;

/// <summary>A window with one of everything: what the interface can do, in two languages.</summary>
public sealed class Gallery : Component
{
    static readonly string[] Animals = ["Fox", "Owl", "Hare", "Badger", "Otter"];
    static readonly string[] Korean = ["여우", "부엉이", "토끼", "오소리", "수달"];

    /// <summary>Rows of the long list.</summary>
    [Authored] public int rows = 1000;

    [Authored] public RowList? list;
    [Authored] public SceneObject? figure;
    [Authored] public List<Text> texts = [];

    /// <summary>What the texts say in Korean, in their order.</summary>
    [Authored] public List<string> korean = [];

    readonly List<string> english = [];
    bool isKorean;

    protected override void OnCreated()
    {
        foreach (var text in texts) english.Add(text.Content);
    }

    protected override void OnEnabled() => Clock.TimeFactor = 0;
    protected override void OnDisabled() => Clock.TimeFactor = 1;
    protected override void OnStarted() => list?.SetRows(rows, Fill);

    void Fill(SceneObject row, int index)
    {
        var names = isKorean ? Korean : Animals;
        row.GetBelow<Text>()!.Content = $"{index + 1:N0}  {names[index % names.Length]}";
    }

    /// <summary>Turns the figure to any side, 0 to 1 for once around.</summary>
    [Bindable]
    void Turn(float part)
    {
        if (figure is not null) figure.Placement.LocalRotation = Angles.FromYaw(180 + 360 * part);
    }

    [Bindable]
    void SpeakKorean(bool on)
    {
        isKorean = on;
        for (int i = 0; i < texts.Count; i++) texts[i].Content = on ? korean[i] : english[i];
        list?.Refill();
    }

    [Bindable]
    void Close() => Object.Active = false;
}
