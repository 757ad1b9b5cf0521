namespace Velmora.Engine;

/// <summary>Plays what was fed since the last frame. Stands before the interface's pointer events, after the window.</summary>
public sealed class InputPart : EnginePart
{
    protected internal override void Begin()
    {
        InputFeed.Reset();
        Gestures.Reset();
    }

    protected internal override void TakeInput()
    {
        InputFeed.Advance();
        Gestures.Report();
    }
}
