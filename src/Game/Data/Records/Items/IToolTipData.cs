namespace Velmora.Data;

/// <summary>Anything that a tooltip can show.</summary>
public interface IToolTipData
{
    LocalizedKeyArgs GetName();
    LocalizedKeyArgs GetDesc();
    Sprite? GetIcon();
}
