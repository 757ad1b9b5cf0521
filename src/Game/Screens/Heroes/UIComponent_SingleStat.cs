using Velmora.Data;

namespace Velmora.Screens;

/// <summary>A line of the stat sheet.</summary>
public sealed class UIComponent_SingleStat : UiComponent
{
    [Authored] public Text textStatName = null!, textStatValue = null!;

    /// <summary>Background of every second line.</summary>
    [Authored] public SceneObject stripe = null!;

    /// <summary>0 leaves the line empty.</summary>
    public void SetData(EStatCategory eType, float value)
    {
        textStatName.Object.Active = textStatValue.Object.Active = value != 0;
        if (value == 0) return;
        textStatName.SetKey(eType);
        textStatValue.Content = StatInfo.ValueToString(eType, value);
    }

    public void SetStripe(bool on) => stripe.Active = on;
}
