using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// The rule of the survival dungeon: a party of heroes fights in turn, and when one falls, the next takes over.
/// </summary>
public sealed class DungeonRule_Survival() : DungeonRuleAsset(DungeonType.SURVIVAL)
{
    /// <summary>The buff that each hero gets who takes over; none = no buff.</summary>
    [Authored] public BuffAsset? buffNextEntity;

    static GameDataManager Game => GameDataManager.Instance;

    public override void OnInitNewGame(StagePlayData playData) => Game.ChangeCharByUID(playData.uidChar);

    public override List<DB_Item> OnDropItem(StagePlayData spd, Entity dieEntity_) =>
        RewardManager.GetSurvivalDropItem(spd.world, spd, dieEntity_.monsterGrade, EmptyDropList());

    /// <summary>
    /// Lets the next hero take over. The fallen one heads the list of reserves until the server has heard of his fall.
    /// </summary>
    public override void OnPlayerDie(Unit owner_, Action failProcess_)
    {
        if (PlayData.historyData.listReserveChar is [_, var next, ..]) SendIn(next);
        else base.OnPlayerDie(owner_, failProcess_);
    }

    void SendIn(long uidChar)
    {
        Game.ChangeCharByUID(uidChar);
        var hero = Velmora_BattleScene.Instance!.SpawnNextCharacter(Game.currentChar);
        PlayData.stageData.charHP = hero.statManager.MaxHP;
        hero.AddNewBuff(buffNextEntity, 1, hero);
    }
}
