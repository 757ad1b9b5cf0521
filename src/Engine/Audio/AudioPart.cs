namespace Velmora.Engine;

/// <summary>Plays the sounds of the game. Without an output they still run their course, so that whoever waits for an end meets it.</summary>
public sealed class AudioPart(IAudioOutput? output = null) : EnginePart
{
    bool isHeard;

    protected internal override void Begin()
    {
        Audio.Reset();
        isHeard = output?.Begin(Audio.Voices.Fill) ?? false;
        if (output is not null && !isHeard) Log.Info("There is no sound device: the game runs silent");
    }

    /// <summary>First of all, so that this frame's hooks read this frame's time.</summary>
    protected internal override void TakeInput()
    {
        if (!isHeard) Audio.Voices.Skip(Clock.UnscaledFrameTime);
    }

    protected internal override void Effects() => Audio.Update();

    protected internal override void End()
    {
        output?.End();
        Audio.Reset();
    }
}
