namespace Velmora.Stage;

/// <summary>The panel of the HUD that offers abilities: at a level-up, from angel or devil, to the next hero.</summary>
public sealed partial class Velmora_AbilitySelect : UiComponent
{
    /// <summary>Set before <see cref="Show"/>. Runs once, when a card was taken or there was none to take.</summary>
    public Action? onOnSelect;

    /// <summary>Set before <see cref="Show"/>. Runs once when the panel closes, whatever the reason.</summary>
    public Action? onClosed;

    /// <summary>Also while the pause panel has switched the HUD off.</summary>
    public bool IsOpen => Object.Active;

    /// <param name="count">How many choices the next hero has left.</param>
    public void Show(AbilitySelectType type, int count)
    {
        onOnSelect?.Invoke();
        Close();
    }

    public void Close() => onClosed?.Invoke();
}
