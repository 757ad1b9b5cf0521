using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The hero to whom the ability panel makes its offers.</summary>
public interface IAbilityTaker
{
    /// <summary>All abilities that the hero can learn in a run.</summary>
    IReadOnlyList<AbilityInfo> Abilities { get; }

    float hpRate { get; }

    /// <summary>The hero's full health before all bonuses and contracts in percent.</summary>
    float BaseHP { get; }

    /// <summary>Gives the ability for the rest of the run.</summary>
    /// <param name="isShown">The HUD and a sign over his head announce the ability.</param>
    void Take(AbilityInfo row, bool isShown);
}

/// <summary>The hero of the running stage, whoever that is just now.</summary>
sealed class StageHero : IAbilityTaker
{
    static Unit? Hero => Velmora_BattleScene.Instance?.myUnit;

    public IReadOnlyList<AbilityInfo> Abilities => Hero?.Object.Get<EntityAbilityList>()?.listResource ?? [];
    public float hpRate => Hero?.statManager.hpRate ?? 0;
    public float BaseHP => Hero?.statManager.finalStat.hp ?? 0;

    public void Take(AbilityInfo row, bool isShown)
    {
        Velmora_BattleScene.Instance?.GiveAbility(row.ID, isShown, recordToPlayData: true, forceLevel: 0);
        if (isShown && Hero is { } hero) UI_Battle_Canvas.Instance?.BarOf(hero)?.SetAbility(row);
    }
}
