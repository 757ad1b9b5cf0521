using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Which guides there are, when each may begin, and which features open with them.</summary>
sealed class GuideTable
{
    const int DressingGuide = 4;

    /// <summary>The guide for battles in which skills are cast by button only.</summary>
    public const string SkillGuide = "ActiveSkillUse";

    static readonly GuideActiveDataBase skillGuide = new(3, SkillGuide);

    /// <summary>All guides, the most important first. Numbers from 16 on belong to heroes who join.</summary>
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

    /// <summary>All that decides which guides may begin, as it was when the list of them was made.</summary>
    (TotalGameData?, int, int, int, bool, bool, bool) looked;

    /// <summary>
    /// The guides that may begin. The list is rebuilt only when something that they depend on has changed.
    /// </summary>
    /// <param name="newGuideEnable">
    /// Whether any guide may begin. If not, only those that may follow another one in the same visit.
    /// </param>
    public List<GuideActiveDataBase> Waiting(bool newGuideEnable)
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
            if (ServerData.IsGuideComplete(row.ID) || !isAllowedNow || !row.CheckCondition()) continue;
            if (row.IsKnown?.Invoke() == true) Complete(row); else waiting.Add(row);
        }
        return waiting;
    }

    /// <returns>Whether there is such a guide.</returns>
    public bool Complete(string? guideGroupName)
    {
        if (Find(guideGroupName) is not { } guide) return false;
        Complete(guide);
        return true;
    }

    void Complete(GuideActiveDataBase guide)
    {
        looked = default;
        ServerData.GuideComplete(guide.ID);
        if (ClientSession.HasInstance()) ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(guide.ID);
    }

    /// <summary>Finds a guide. A loop, not List.Find: tabs ask every frame, and the closure would allocate.</summary>
    GuideActiveDataBase? Find(string? guideGroupName)
    {
        foreach (var guide in lstAllGuide) if (guide.guideGroupName == guideGroupName) return guide;
        return null;
    }

    /// <summary>Adds the guide to skills, which runs even if it was completed before.</summary>
    public void AddSkillGuide()
    {
        lstAllGuide.Add(skillGuide);
        looked = default;
        ServerData.ResetGuideComplete(skillGuide.ID);
    }

    public void RemoveSkillGuide()
    {
        lstAllGuide.Remove(skillGuide);
        looked = default;
    }

    // ---- features ----

    /// <summary>Whether a feature may be used: once its guide is completed, and while that runs.</summary>
    /// <param name="data">The feature's guide, which knows the unlock level; none without one.</param>
    public bool IsSystemOpen(string guideGroupName, string? running, out GuideActiveDataBase? data)
    {
        data = null;
        // No guide leads to these two.
        if (guideGroupName is "ItemLevelupSell" or "RankGame") return true;
        if (guideGroupName == "InfiniteBattle" && !RemoteConfigInit.Instance.GetBool("infiniteBattle")) return false;
        data = Find(guideGroupName);
        return data is not null && (ServerData.IsGuideComplete(data.ID) || running == guideGroupName);
    }

    /// <summary>
    /// The item at which the guide to dressing points, once the bare hero has
    /// a fine piece: the best for that slot, and a weapon before all else.
    /// </summary>
    public static DB_Item? ItemToWearFirst()
    {
        if (ServerData.IsGuideComplete(DressingGuide) || WearsSomething() || !Hero.IsEnablePlay) return null;
        var fine = Data.inventory.items.Where(IsFineSpare).MaxBy(item => item.info!.EquipType == EEquipType.eWeapon);
        return fine?.info is { } info
            ? GuidePathManager.GetRecommandEquip(info.EquipCharacter, info.EquipType, fine)
            : null;
    }

    static bool IsFineSpare(DB_Item item) =>
        item is { ItemGrade: >= EItemGrade.eMagic, info: { EquipType: not EEquipType.eNone } info }
        && (info.EquipCharacter == EHeroType.eCommon || info.EquipCharacter == Hero.characterType)
        && !item.IsEquiped() && ItemComparison.IsGain(item);

    // ---- the account ----

    static TotalGameData Data => GameDataManager.Instance.data;
    static DB_Character Hero => GameDataManager.Instance.currentChar;
    static AccountServerData ServerData => Data.account.serverData;

    static bool HasLevel(GuideActiveDataBase guide) => Data.account.GetLevel() >= guide.accLevel;

    /// <summary>Whether any hero has cleared the chapter.</summary>
    static bool HasCleared(EWorld world, int chapter) =>
        Data.HasCleared(new(EDifficulty.eNormal, world, chapter));

    static bool WearsSomething() => Data.inventory.GetEquipItems(GameDataManager.Instance.currentHeroType).Count > 0;
}
