using Velmora.Battle;

namespace Velmora.Stage;

// The developers' row of cheats. Players never see it, and its buttons are bound to nothing.
public sealed partial class Velmora_HUD
{
    const float Deadly = -100_000, Plenty = 1_000_000;

    [Authored] public SceneObject bottomCheats = null!;
    [Authored] public Button cheatKill = null!, cheatHP = null!, cheatMP = null!, cheatNextStage = null!;

    /// <summary>Shows the row of cheats and the pause panel's test button. Set by the developers' program.</summary>
    public static bool ShowsDeveloperTools { get; set; }

    static Unit? Hero => BattleScene.Instance?.myUnit;

    void BindCheats()
    {
        bottomCheats.Active = ShowsDeveloperTools;
        if (!ShowsDeveloperTools) return;
        cheatKill.Click.Listen(CheatKill);
        cheatHP.Click.Listen(CheatHP);
        cheatMP.Click.Listen(CheatMP);
        cheatNextStage.Click.Listen(CheatNextStage);
    }

    static void CheatKill()
    {
        if (Hero is not { } hero) return;
        foreach (var entity in Entity.activeEntities.ToArray())
            if (entity.entityType == EntityType.eUnit && entity.team != hero.team) entity.ChangeHP(Deadly, hero);
    }

    void CheatHP()
    {
        Hero?.ChangeHP(Plenty, Hero);
        systemMsg.AddNewMsg(new("피 만땅!"), removeOldMsg: false);
    }

    static void CheatMP() => Hero?.statManager.ChangeMP(Plenty);

    static void CheatNextStage() => Velmora_BattleScene.Instance?.OnGotoNextStage();
}
