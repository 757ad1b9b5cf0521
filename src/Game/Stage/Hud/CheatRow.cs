/*
 * Binds four buttons to shortcuts that act on the running battle. The hero and the scene are
 * looked up anew at each click, so that without them the kill, health, mana and stage changes do
 * nothing.
 */
using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The developers' row of cheats. For players it stays hidden, so that its buttons are never bound.</summary>
public sealed class CheatRow : UiComponent
{
    const float Deadly = -100_000, Plenty = 1_000_000;

    [Authored] public Button cheatKill = null!, cheatHP = null!, cheatMP = null!, cheatNextStage = null!;

    static Unit? Hero => BattleScene.Instance?.myUnit;

    protected override void OnCreated()
    {
        cheatKill.Click.Listen(CheatKill);
        cheatHP.Click.Listen(CheatHP);
        cheatMP.Click.Listen(CheatMP);
        cheatNextStage.Click.Listen(CheatNextStage);
    }

    static void CheatKill()
    {
        if (Hero is not { } hero) return;
        // Loops over a copy, so that entities may leave the active list while their health is
        // changed.
        foreach (var entity in Entity.activeEntities.ToArray())
            if (entity.entityType == EntityType.eUnit && entity.team != hero.team) entity.ChangeHP(Deadly, hero);
    }

    static void CheatHP()
    {
        Hero?.ChangeHP(Plenty, Hero);
        Velmora_HUD.Instance?.AddNewMsg(new("피 만땅!"), removeOldMsg: false);
    }

    static void CheatMP() => Hero?.statManager.ChangeMP(Plenty);

    static void CheatNextStage() => Velmora_BattleScene.Instance?.OnGotoNextStage();
}
