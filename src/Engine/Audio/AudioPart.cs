namespace Velmora.Engine;

/// <summary>
/// Plays the game's sounds. Without a device they still advance, so that code waiting for their end goes on.
/// </summary>
public sealed class AudioPart(IAudioOutput? output = null) : EnginePart
{
    protected internal override void Begin()
    {
        Audio.Reset();
        Audio.IsHeard = output?.Begin(Audio.Voices.Fill) ?? false;
        if (output is not null && !Audio.IsHeard) Log.Info("There is no sound device: the game runs silent");
    }

    /// <summary>Advances the sounds before anything else, so that this frame's hooks read this frame's time.</summary>
    protected internal override void TakeInput()
    {
        if (!Audio.IsHeard) Audio.Voices.Skip(Clock.UnscaledFrameTime);
    }

    protected internal override void Effects() => Audio.Update();

    protected internal override void End()
    {
        output?.End();
        Audio.Reset();
    }
}
