/*
 * Turns the player's stock into strength after each run. Improve joins runes, then makes and
 * upgrades gear slot by slot, then goes round levels, talents, relics and skills. These steps work
 * on the collections that Get fills and pay from Ledger. The last four return whether they paid
 * for something, and that answer keeps the loop going.
 */
using static Velmora.Data.EEquipType;

namespace Velmora.GameData.Balance;

/// <summary>What players do with all that they have got.</summary>
sealed partial class Player
{
    /// <summary>
    /// The slots share one stock of materials, so earlier ones are served first.
    /// </summary>
    static readonly EEquipType[] slots = [eWeapon, eSubWeapon, eArmor, eLowArmor, eBoots, eGloves, eHelmet, ePet];

    /// <summary>Spends after a run: what is cheap and helps comes first, until nothing more can be paid.</summary>
    public void Improve(Random luck)
    {
        JoinRunes(luck);
        // Make comes first, so that a new piece can rise further with what is left.
        foreach (var slot in slots) { Make(slot); RaiseGrade(slot); }
        // The single | gives all four a turn in every round, where || would stop at the first
        // success. The loop ends after a round in which none could pay.
        while (RaiseLevel() | LearnTalent(luck) | RaiseRelic() | TrainSkill()) { }
    }

    void JoinRunes(Random luck)
    {
        // Three runes are taken only from six or more of a level, so at least three of it remain.
        var spare =
            from rune in runes
            group rune by rune.GetLevel() into same
            where same.Count() >= 6 && same.Key < Runes.Levels
            select same.Take(3).ToArray();
        // The choice is settled before runes changes: a rune made here doesn't count towards a
        // join of its own level in the same call.
        foreach (var three in spare.ToArray())
        {
            var next = Tables.item.table_Rune.FindByOwner(three[0].GetLevel() + 1)!;
            bool worked = luck.NextSingle() < next[0].ComposeSuccessRate;
            // Success uses up all three runes for one of the next level; failure costs two and
            // keeps the first.
            foreach (var rune in worked ? three : three[1..]) runes.Remove(rune);
            if (worked) runes.Add(new() { ItemID = next[luck.Next(next.Count)].ID, ItemCount = 1 });
        }
    }

    void RaiseGrade(EEquipType slot)
    {
        if (!worn.TryGetValue(slot, out var item)) return;
        while (Tables.item.IsEnableGradeUp(item) && Craft(Tables.item.GetCraftInfo(item)!)) item.ItemGrade++;
    }

    /// <summary>
    /// Makes a piece of the last tier by hand. That is worth it once
    /// there is material to make it better than the old piece at once.
    /// </summary>
    void Make(EEquipType slot)
    {
        if (worn.GetValueOrDefault(slot) is not { info.EquipTier: < Equipment.Tiers } old) return;
        var best = Tables.item.GetEquipInfo(Equipment.Tiers, slot)!.Find(Fits)!;
        var made = new DB_Item { ItemID = best.ID, ItemCount = 1 };
        // Takes recipes by rising grade until the piece beats the old one. If the old is worth 50
        // and the new 30, 45 and 60 at grades 0 to 2, the recipe for grade 2 is the last, since
        // grade 2 already exceeds 50.
        var recipes = Tables.item.table_Craft.GetCurrent().Values
            .Where(recipe => recipe.Give_ItemID == made.ItemID)
            .OrderBy(recipe => recipe.Give_ItemGrade)
            .TakeWhile(recipe => recipe.Give_ItemGrade == 0 || Worth(made, recipe.Give_ItemGrade - 1) <= Worth(old))
            .ToArray();
        // Checks the sum of all recipes first, so Craft can't run short halfway and leave
        // materials spent for nothing.
        if (!CanPay(recipes.SelectMany(recipe => recipe.listMaterial!))) return;

        foreach (var recipe in recipes) Craft(recipe);
        made.ItemGrade = recipes[^1].Give_ItemGrade;
        Wear(made);
    }

    bool Craft(CraftInfo recipe)
    {
        if (!CanPay(recipe.listMaterial!)) return false;
        foreach (var m in recipe.listMaterial!) Ledger.Pay(m.Material_ItemID, m.Material_ItemCount, "crafting");
        return true;
    }

    /// <summary>
    /// Adds up each material before comparing: needs of 3 and 5 take a stock of 8, though 5 would
    /// cover either alone.
    /// </summary>
    bool CanPay(IEnumerable<CraftSubInfo> materials) =>
        materials.GroupBy(m => m.Material_ItemID).All(of => Ledger[of.Key] >= of.Sum(m => m.Material_ItemCount));

    bool RaiseLevel()
    {
        // The lowest level goes first, which keeps the gear even.
        foreach (var item in worn.Values.OrderBy(i => i.GetLevel()))
        {
            if (Tables.item.GetLevelupItemInfo(item) is not ({ } scroll, var scrolls and > 0, var gold)) continue;
            // Scrolls are checked before the gold is paid, because Pay takes it at once.
            if (Ledger[scroll.ID] < scrolls || !Ledger.Pay(Money.Gold, gold, GearLevels)) continue;

            Ledger.Pay(scroll.ID, scrolls, GearLevels);
            item.ItemLevel++;
            return true;
        }
        return false;
    }

    bool LearnTalent(Random luck)
    {
        int LevelOf(AbilityInfo talent) => talents.GetValueOrDefault(talent.ID);
        // Picks the least trained talent, with unlearned ones at level 0.
        var next = Tables.ability.AllAccountAbilities()
            .Where(talent => talent.IsEnableLevelUp(AccountLevel, LevelOf(talent)))
            .MinBy(LevelOf);
        if (next is null) return false;

        int level = LevelOf(next);
        if (!Ledger.Pay(Money.Gold, AbilityInfoManager.NeedGold(level), "talents")) return false;
        // The gold is gone even if the attempt fails, and the result is still true, so Improve
        // tries again.
        if (luck.NextSingle() < AbilityInfoManager.SuccessRate(level)) talents[next.ID] = level + 1;
        return true;
    }

    bool RaiseRelic()
    {
        foreach (var relic in relics)
        {
            long copies = relic.GetReicLevelupExtraCount();
            // The count must exceed the price, as one copy is the relic itself: a price of 5 needs
            // 6.
            if (relic.ItemLevel >= relic.maxLevel || relic.ItemCount <= copies) continue;
            if (!Ledger.Pay(Money.Gold, relic.GetReicLevelupGolds(), "relics")) continue;

            relic.ItemCount -= copies;
            relic.ItemLevel++;
            return true;
        }
        return false;
    }

    bool TrainSkill()
    {
        foreach (var skill in Tables.ability.GetActiveSkill(EHeroType.eQuessa))
        {
            if (!skills.TryGetValue(skill.ID, out int level))
            {
                if (HeroLevel < skill.openLevel) continue;
                if (!Ledger.Pay(Money.Gold, AbilityInfoManager.SKILL_LEARN_GOLD, "skills")) continue;
                skills[skill.ID] = 1;
                return true;
            }
            // Checked before the lookup below, which reads the price of the next level from the
            // row of the present one.
            if (level == skill.maxLevel) continue;
            long scrolls = Tables.skillLevelUp.table.Find(level)!.MaterialCount;
            if (!Ledger.Pay(skill.LevelUpItemID, scrolls, "skills")) continue;
            skills[skill.ID]++;
            return true;
        }
        return false;
    }
}
