using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A cell of the stat sheet.</summary>
public sealed class UIComponent_SingleStat : UiComponent
{
    [Authored] public Text textStatName = null!, textStatValue = null!;
    [Authored] public Image icon = null!;

    /// <summary>The object with all that the cell shows. A blank place has only what lies below it.</summary>
    [Authored] public SceneObject card = null!;

    /// <summary>Shows a stat. A value of 0 leaves the place blank.</summary>
    public void SetData(EStatCategory eType, float value)
    {
        card.Active = value != 0;
        if (value == 0) return;
        icon.Sprite = StatIcons.Of(eType);
        textStatName.SetKey(eType);
        textStatValue.Content = StatInfo.ValueToString(eType, value);
    }
}
