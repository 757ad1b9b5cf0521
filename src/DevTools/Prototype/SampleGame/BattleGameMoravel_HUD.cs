using Velmora.Battle;
using Velmora.Stage;

namespace Velmora.DevTools;

/// <summary>Shows a row of skills for each of some units. Rows that are left over are hidden.</summary>
public sealed class BattleGameMoravel_HUD : Component
{
    [Authored] public List<Unit> myControlUnit = [];
    [Authored] public List<UIComponent_HUD_CharSlot> charSlot = [];

    protected override void OnStarted()
    {
        for (int i = 0; i < charSlot.Count; i++) charSlot[i].SetData(myControlUnit.ElementAtOrDefault(i));
    }
}
