namespace Velmora.Engine;

/// <summary>The parts that a whole game is played with, in the order in which they take their turns.</summary>
public static class Parts
{
    /// <summary>Without a window, a sound device or a real clock: for tests, figures and servers.</summary>
    public static EnginePart[] Headless() => With(null);

    public static EnginePart[] For(Window window) => [new WindowInput(), .. With(new SoundDevice()), window];

    static EnginePart[] With(IAudioOutput? sound) =>
        [
            new InputPart(), new PointerPart(), new TriggerReports(), new AnimationPart(),
            new UiPart(), new EffectsPart(), new AudioPart(sound),
        ];
}
