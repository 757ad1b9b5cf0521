using Velmora.Data;

namespace Velmora.Ui;

/// <summary>The content of a tooltip that is only a heading and a text.</summary>
public sealed class TextTooltip(LocalizedKeyArgs heading, LocalizedKeyArgs text) : IToolTipData
{
    public LocalizedKeyArgs GetName() => heading;
    public LocalizedKeyArgs GetDesc() => text;
    public Sprite? GetIcon() => null;
}
