namespace Velmora.Screens;

/// <summary>On a slider: sets a number of the settings.</summary>
public sealed class Velmora_OptionTab_Slider : Component
{
    /// <summary>The name of the setting that the slider changes.</summary>
    [Authored] public string bindOption = "";

    public float FloatValue
    {
        get => Velmora_Options.data.GetFloatOption(bindOption);
        set => Velmora_Options.data.SetFloatOption(bindOption, value);
    }

    protected override void OnStarted()
    {
        var slider = Object.Get<Slider>()!;
        slider.Value = FloatValue;
        slider.Changed.Listen(value => FloatValue = value);
    }
}
