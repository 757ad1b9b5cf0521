using Velmora.Account;
using Velmora.Data;
using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>
/// Writes what a trial needs into the store of a new account: its chapter open, and the hero's build.
/// </summary>
sealed class TrialAccount(TotalGameData copy, EHeroType heroType)
{
    readonly SingleDBVelmora store = new();
    readonly DB_Character hero = copy.account.character.FindByHeroType(heroType)!;

    static GameInfoManager Tables => GameInfoManager.Instance;

    public void Write(HeroBuild build)
    {
        ServerActionLogData.BeginActionLogData(nameof(TrialAccount), DateTime.UtcNow, copy.AccountUID, 0, 0, 0);
        Open();
        Wear(build);
        ServerActionLogData.EndActionLogData();
    }

    /// <summary>Opens the hero and all chapters. That also passes the tutorial.</summary>
    void Open()
    {
        hero.IsOpen = true;
        store.UpdateCharacter(hero);
        foreach (var chapter in Enum.GetValues<EDifficulty>().SelectMany(Chapter.AllAt))
        {
            var clear = new DB_CharacterWorldClear
            {
                AccountUID = copy.AccountUID, CharacterUID = hero.CharacterUID, DungeonType = nameof(DungeonType.WORLD),
                WorldID = chapter.WorldID, Difficulty = (int)chapter.Difficulty, BestClearStage = Chapter.Length,
            };
            store.InsertCharacterWorldClear(clear, IsFail: false);
        }
    }

    void Wear(HeroBuild build)
    {
        // An account without experience would get the beginner's free revival.
        copy.account.dbAccount.AccountExp = Math.Max(1, build.AccountExp);
        store.UpdateAccount(copy.account.dbAccount);
        hero.CharacterExp = build.HeroExp;
        store.UpdateCharacter(hero);

        foreach (var (id, level) in build.Talents)
            store.InsertAbility(new() { AccountUID = copy.AccountUID, AbilltyID = id, AbilltyLevel = level });
        foreach (var (skill, level) in Tables.ability.GetActiveSkill(heroType).Zip(build.SkillLevels))
            store.InsertCharacterSkill(new()
            {
                AccountUID = copy.AccountUID, CharacterUID = hero.CharacterUID, SkillID = skill.ID, SkillLevel = level,
            });
        int runes = 0;
        foreach (var piece in build.Items) store.InsertItem(Make(piece, ref runes));
    }

    DB_Item Make(HeroBuild.Piece piece, ref int runes)
    {
        var info = ForThisHero(Tables.item.table.Find(piece.ItemID)!);
        var item = new DB_Item
        {
            AccountUID = copy.AccountUID, ItemID = info.ID, ItemCount = 1,
            ItemGrade = piece.Grade, ItemLevel = piece.Level,
        };
        if (info.ItemType == EItemType.eRune) item.EquipSlot = InventoryBase.RUNE_SLOT_INDEX_START + runes++;
        if (info.ItemType != EItemType.eEquip) return item;

        bool isCommon = info.EquipCharacter == EHeroType.eCommon;
        item.EquipSlot = (isCommon ? 0 : (int)heroType * DB_Item.SlotsOfHero) + (int)info.EquipType;
        InventoryBase.AllNewItemGradeAbility(item);
        return item;
    }

    /// <summary>
    /// The item for this hero. Typical players play Quessa; other heroes get their own piece of the same slot and tier.
    /// </summary>
    ItemInfo ForThisHero(ItemInfo info) => info is { ItemType: EItemType.eEquip, EquipCharacter: not EHeroType.eCommon }
        ? Tables.item.GetEquipInfo(info.EquipTier, info.EquipType)!.First(own => own.EquipCharacter == heroType)
        : info;
}
