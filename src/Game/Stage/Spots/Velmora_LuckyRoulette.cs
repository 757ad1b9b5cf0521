using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>A spot for a roulette, out of service: it switches itself off, so it never holds up a stage.</summary>
public sealed class Velmora_LuckyRoulette : Velmora_Stage_Bounus_Collider
{
    public void SetPosition()
    {
        if (BattleMap.instance is { } map) Position = map.GetLuckyRoulette();
    }

    protected override void OnEnabled() => Object.Active = false;

    protected override bool _ProcessTrigger()
    {
        Velmora_BattleScene.Instance?.ShowRoulette();
        return true;
    }
}
