using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The window of the reward roulette.</summary>
public sealed class Velmora_RoulettePopup : UIScene
{
    public bool IsRouletteTime { get; private set; }
}
