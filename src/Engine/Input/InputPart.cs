namespace Velmora.Engine;

/// <summary>Applies the input fed since the last frame. Runs before <see cref="PointerPart"/>.</summary>
public sealed class InputPart : EnginePart
{
    protected internal override void Begin()
    {
        InputFeed.Reset();
        Gestures.Reset();
        Input.ForgetListeners();
    }

    protected internal override void TakeInput()
    {
        InputFeed.Advance();
        Gestures.Report();
        Input.Announce();
    }
}
