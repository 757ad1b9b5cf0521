namespace Velmora.Engine;

/// <summary>The parts that a whole game is played with, in the order in which they take their turns.</summary>
public static class Parts
{
    /// <summary>
    /// The parts of a run without a window, a sound device or a real clock: for tests, figures and servers.
    /// </summary>
    /// <param name="sound">Records the sound; none = nobody hears it.</param>
    public static EnginePart[] Headless(IAudioOutput? sound = null) => With(sound);

    public static EnginePart[] For(Window window) => [new WindowInput(), .. With(new SoundDevice()), window];

    static EnginePart[] With(IAudioOutput? sound) =>
        [
            new InputPart(), new PointerPart(), new TriggerReports(), new AnimationPart(),
            new UiPart(), new EffectsPart(), new AudioPart(sound),
        ];
}
