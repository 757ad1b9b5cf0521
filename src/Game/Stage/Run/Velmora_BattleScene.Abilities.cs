using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

// The abilities of a run: who offers them, and how they reach the hero.
public sealed partial class Velmora_BattleScene
{
    public const string MerchantPath = "GameCommon/NPC/SpecialStage_Merchant";

    public Velmora_AbilitySelect abilitySelect => hud.abilitySelect;

    /// <summary>In a rank game the player decides when to stop for his choices.</summary>
    public bool ShowRankModeAbilitySelectButton =>
        ruleAsset.DungeonType == DungeonType.RANKGAME && IsFighting && levelupCount > 0 && !abilitySelect.IsOpen;

    /// <summary>A passive stays with the hero or his pet; a skill is run once and not recorded.</summary>
    /// <param name="recordToPlayData">It lasts for the run. Otherwise it comes from gear, anew at each stage.</param>
    /// <param name="forceLevel">0 = one above its present level.</param>
    public void GiveAbility(long id, bool showSystemMsg, bool recordToPlayData, int forceLevel = 0)
    {
        if (Tables.ability.Get(id) is not { } row || row.LoadAsset<SkillAssetRoot>() is not { } asset) return;
        if ((row.HeroType == EHeroType.ePet ? myPet : myUnit) is not { } receiver) return;

        var record = recordToPlayData ? PlayData.stageData.newAbility : PlayData.stageData.itemAbility;
        if (asset is PassiveSkillAsset) record.Add(id);
        UnitFactory.GiveAbility(receiver, asset, forceLevel);
        if (battleState == BattleState.ePlayGame) BattleWarmUp.Prepare(asset);
        if (showSystemMsg) hud.AddNewMsg(asset.GetDesc(), removeOldMsg: false);
    }

    /// <summary>Gives a new unit the run's abilities. Those of another hero leave the run.</summary>
    /// <returns>How many have left.</returns>
    static int TransferAbility(Unit unit, EHeroType heroType)
    {
        int removed = 0;
        foreach (long id in Enumerable.Reverse(PlayData.GetAbilityID(includeItemAbility: false)))
        {
            if (Tables.ability.Get(id) is not { } row) continue;
            if (row.HeroType == heroType || row.HeroType is EHeroType.eCommon or EHeroType.eAccount or EHeroType.eDevil)
            {
                if (row.LoadAsset<PassiveSkillAsset>() is { } passive) UnitFactory.GiveAbility(unit, passive);
                continue;
            }
            PlayData.RemoveAbility(id);
            removed++;
        }
        return removed;
    }

    // ---- offers ----

    /// <summary>Levels for which the player has not chosen an ability yet.</summary>
    public int levelupCount { get => levels.levelupCount; set => levels.levelupCount = value; }

    /// <inheritdoc cref="RunLevels.Update_AbilitySelectFromLevelUp"/>
    public IEnumerator<Wait?> Update_AbilitySelectFromLevelUp() => levels.Update_AbilitySelectFromLevelUp();

    public void ShowAbiltySelectFromAngel(Action? onSelect) => abilitySelect.Offer(AbilitySelectType.eAngel, onSelect);

    public void ShowAbiltySelectFromDevil() => abilitySelect.Offer(AbilitySelectType.eDevil, onSelect: null);

    // ---- the merchant ----

    static SceneObject? _ShowupMerchant()
    {
        var run = PlayData;
        if (run.stage != run.startData.merchantStage || run.historyData.merchantData is not [var first, ..])
            return null;
        if (first.ads && !UIScene_RewardAds.IsReady()) return null;
        var merchant = ResourceManager.LoadOrCache<SceneObject>(MerchantPath, true)?.Copy();
        merchant?.Placement.Position = BattleMap.instance!.GetMerchantPosition();
        return merchant;
    }

    public void ShowMerchantUI() => hud.merchnat.Object.Active = true;
}
