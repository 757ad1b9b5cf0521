using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

// Which guides there are, when each may begin, and which features open with them.
public sealed partial class UIGuideFocus
{
    /// <summary>A guide.</summary>
    /// <param name="ID">Its bit in the account's guide flags.</param>
    /// <param name="PrevID">The guide that must be completed before; −1 = none.</param>
    /// <param name="accLevel">The account level at which players may expect it.</param>
    /// <param name="ignoreEnableCheck">It may begin although another guide has been completed in this visit.</param>
    public sealed record GuideActiveDataBase(
        int ID, string guideGroupName, int PrevID = -1, int accLevel = 0, bool ignoreEnableCheck = false)
    {
        /// <summary>A further condition. Guides that have one never begin during a run.</summary>
        public Func<GuideActiveDataBase, bool>? When { get; init; }

        /// <summary>The player has already done what it teaches: the guide is completed without being shown.</summary>
        public Func<bool>? IsKnown { get; init; }

        /// <summary>The player is far enough for it.</summary>
        public bool IsEarned => When?.Invoke(this) != false;

        public bool CheckCondition()
        {
            if (PrevID != -1 && ServerData?.IsGuideComplete(PrevID) != true) return false;
            return (When is null || !Data.playData.IsValid()) && IsEarned;
        }
    }

    const int DressingGuide = 4;

    static readonly GuideActiveDataBase skillGuide = new(3, "ActiveSkillUse");

    /// <summary>In the order of priority.</summary>
    readonly List<GuideActiveDataBase> lstAllGuide =
    [
        new(0, "Play"),
        new(DressingGuide, "ItemAbility", PrevID: 0)
        {
            When = _ => WearsSomething() || ItemToWearFirst() is not null,
            IsKnown = WearsSomething,
        },
        new(11, "World1_2Play", PrevID: DressingGuide, ignoreEnableCheck: true)
        {
            When = _ => Data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1) == 1
                && UISystem.Lobby?.IsLobbyBattle() == true && RemoteConfigInit.Instance.GetBool("forceWorld1_2"),
        },
        new(5, "Talent", PrevID: DressingGuide, accLevel: 4)
        {
            When = g => HasLevel(g) || HasCleared(EWorld.eWorld1, 2),
            IsKnown = () => Data.account.ability.abilities.Count > 0,
        },
        new(7, "ShopMailBox", PrevID: 0, accLevel: 7) { When = g => HasLevel(g) || HasCleared(EWorld.eWorld1, 4) },
        new(8, "Achieve", PrevID: 7, accLevel: 8) { When = g => HasLevel(g) || HasCleared(EWorld.eWorld1, 5) },
        new(9, "InfiniteBattle", PrevID: DressingGuide, ignoreEnableCheck: true)
        {
            When = _ => RemoteConfigInit.Instance.GetBool("infiniteBattle")
                && Hero.FindLastPlayData(DungeonType.WORLD) is not null,
        },
        new(10, "NickName", PrevID: 8, accLevel: 100)
        {
            When = g => string.IsNullOrEmpty(Data.account.dbAccount.NickName)
                && (HasLevel(g) || HasCleared(EWorld.eWorld2, 7)),
        },
        new(12, "RankMode", accLevel: 17) { When = HasLevel },
    ];

    readonly List<GuideActiveDataBase> waiting = [];
    (TotalGameData?, int, int, int, bool, bool, bool) looked;

    /// <summary>
    /// The guides that may begin. The list is rebuilt only when something that they depend on has changed.
    /// </summary>
    List<GuideActiveDataBase> Waiting()
    {
        bool onBattlePage = UISystem.Lobby?.IsLobbyBattle() == true;
        var now = (Data, Data.dfAccountChange.Flag(), Data.dfCharacterChange.Flag(), Data.inventory.dfItem.Flag(),
            Data.playData.IsValid(), newGuideEnable, onBattlePage);
        if (looked == now) return waiting;
        looked = now;
        waiting.Clear();
        foreach (var row in lstAllGuide)
        {
            bool isAllowedNow = row.ignoreEnableCheck || newGuideEnable;
            if (ServerData!.IsGuideComplete(row.ID) || !isAllowedNow || !row.CheckCondition()) continue;
            if (row.IsKnown?.Invoke() == true) Complete(row); else waiting.Add(row);
        }
        return waiting;
    }

    static TotalGameData Data => GameDataManager.Instance.data;
    static DB_Character Hero => GameDataManager.Instance.currentChar;

    static bool HasLevel(GuideActiveDataBase guide) => Data.account.GetLevel() >= guide.accLevel;

    /// <summary>By any hero.</summary>
    static bool HasCleared(EWorld world, int chapter) =>
        Data.GetBestClearedStageNo(DungeonType.WORLD, EDifficulty.eNormal, world, chapter)
        == StageInfoManager.StagesOfChapter;

    static bool WearsSomething() => Data.inventory.GetEquipItems(GameDataManager.Instance.currentHeroType).Count > 0;

    /// <summary>What the guide to dressing points at: a fine piece that the bare hero can put on at once.</summary>
    public static DB_Item? ItemToWearFirst()
    {
        if (ServerData?.IsGuideComplete(DressingGuide) != false || WearsSomething() || !Hero.IsEnablePlay) return null;
        return Data.inventory.items.Where(IsFineSpare).MaxBy(item => item.info!.EquipType == EEquipType.eWeapon);
    }

    static bool IsFineSpare(DB_Item item) =>
        item is { ItemGrade: >= EItemGrade.eMagic, info: { EquipType: not EEquipType.eNone } info }
        && !item.IsEquiped() && (info.EquipCharacter == EHeroType.eCommon || info.EquipCharacter == Hero.characterType);

    /// <summary>
    /// Adds the guide for battles in which skills are cast by button only. It runs even if completed before.
    /// </summary>
    public void AddGuideData_ActiveSkillUse()
    {
        lstAllGuide.Add(skillGuide);
        looked = default;
        ServerData?.ResetGuideComplete(skillGuide.ID);
    }

    /// <summary>Takes that guide out again, also in the middle of a step.</summary>
    public void RemoveGuideData_ActiveSkillUse()
    {
        lstAllGuide.Remove(skillGuide);
        looked = default;
        if (guide == skillGuide.guideGroupName) ForceEnd();
    }

    /// <summary>Whether a feature may be used: once its guide is completed, and while that runs.</summary>
    /// <param name="data">The feature's guide, which knows the unlock level; none without one.</param>
    public static bool IsSystemOpen(string guideGroupName, out GuideActiveDataBase? data)
    {
        data = null;
        if (Instance is not { } guides || ServerData is not { } done) return false;
        if (guideGroupName is "ItemLevelupSell" or "RankGame") return true;
        if (guideGroupName == "InfiniteBattle" && !RemoteConfigInit.Instance.GetBool("infiniteBattle")) return false;
        // A loop, not Find: tabs ask every frame, and the closure would allocate.
        foreach (var guide in guides.lstAllGuide) if (guide.guideGroupName == guideGroupName) { data = guide; break; }
        return data is not null && (done.IsGuideComplete(data.ID) || guides.guide == guideGroupName);
    }

    /// <summary>It is open, or opens when the player gets there: its guide is about to begin.</summary>
    public static bool IsWithinReach(string guideGroupName) =>
        IsSystemOpen(guideGroupName, out var guide) || guide?.CheckCondition() == true;
}
