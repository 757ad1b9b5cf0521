namespace Velmora.Screens;

/// <summary>On a switch: turns one of the settings on and off.</summary>
public sealed class Velmora_OptionTab_ToggleButton : Component
{
    /// <summary>The name of the setting that the switch turns on and off.</summary>
    [Authored] public string bindOption = "";

    /// <summary>The text that reads "on" or "off"; none = the switch says nothing.</summary>
    [Authored] public Text? btnText;

    public bool BooleanValue
    {
        get => Velmora_Options.data.GetBoolOption(bindOption);
        set => Velmora_Options.data.SetBoolOption(bindOption, value);
    }

    protected override void OnStarted()
    {
        var toggle = Object.Get<Toggle>()!;
        toggle.Value = BooleanValue;
        toggle.Changed.Listen(on => { BooleanValue = on; Refresh(); });
        Refresh();
    }

    void Refresh() => btnText?.SetKey(BooleanValue ? "옵션:켬" : "옵션:끔");
}
