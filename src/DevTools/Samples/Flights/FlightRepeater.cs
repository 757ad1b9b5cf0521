namespace Velmora.DevTools;

/// <summary>Starts the flights again, by a button or the space bar.</summary>
public sealed class FlightRepeater : Component
{
    [Authored] public List<BattleProjectileTest> flights = [];

    protected override void OnFrame()
    {
        if (Input.IsPressed(Key.Space)) Repeat();
    }

    [Bindable]
    public void Repeat()
    {
        foreach (var flight in flights) flight.Object.Reactivate();
    }
}
