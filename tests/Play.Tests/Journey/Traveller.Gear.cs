/*
 * Turns what lies in the bag into strength, with Improve as the way in. It first opens, drinks,
 * wears and takes apart, which costs little and frees scrolls and gold, and then spends the gold
 * in rounds on gear, talents and relics. What to do next is read from red dots, ratings and
 * buttons, and OpenItem finds the window of an item wherever it lies. The spending methods return
 * whether they bought something and check that the purchase took effect, so that the rounds come
 * to an end.
 */
namespace Velmora.Play.Tests;

// How he gets stronger. All heroes are dressed, but only Quessa's things cost him gold.
sealed partial class Traveller
{
    /// <summary>
    /// Must stay a constant, because FitsFavourite uses it as a pattern.
    /// </summary>
    const EHeroType Favourite = EHeroType.eQuessa;

    /// <summary>How many levels he buys of one thing before he looks whether another needs the gold more.</summary>
    const int LevelsAtOnce = 5;

    static Velmora_Inventory BagPage => Scenes.Find<Velmora_Inventory>()!;

    public void Improve()
    {
        Choose(Favourite);
        OpenSelectBoxes();
        DrinkPotions();
        Dress();
        // Dress also puts gear on other heroes, while the steps below read the current hero, so
        // Quessa is chosen again.
        Choose(Favourite);
        // Comes after Dress, which turns the replaced pieces into spare ones, and before the
        // rounds that spend the gold it gives back.
        TakeSpareGearApart();
        RaiseGrades();
        SetRunes();
        LearnSkills();
        // The single bars matter: all three are tried in each round, where double bars would skip
        // talents and relics as long as gear can be raised. The loop ends after a round in which
        // all three return false.
        while (RaiseGear() | LearnTalent() | RaiseRelic()) { }
    }

    static bool FitsFavourite(DB_Item item) => item.info!.EquipCharacter is EHeroType.eCommon or Favourite;
    public static IEnumerable<DB_Item> Worn => Bag.items.Where(item => item.IsEquiped() && FitsFavourite(item));
    static DB_Item? Dotted(string path) => Bag.items.Find(item => HasDot($"{path}/uid:{item.ItemUID}"));

    // ---- the bag ----

    UIPopup_Item OpenItem(DB_Item item)
    {
        Tap("Inventory tab");
        bool isGear = item.info!.ItemType == EItemType.eEquip;
        // A worn item is reached through its place on the hero, not through the grid. Single fails
        // unless exactly one place has that type.
        if (item.IsEquiped()) Tap(BagPage.equipItems.Single(place => place.type == item.info.EquipType).itemSlot);
        else
        {
            Tap(isGear ? BagPage.tabEquip : BagPage.tabMaterial);
            Tap(isGear ? BagPage.equipGrid : BagPage.materialGrid, item);
        }
        return Opened<UIPopup_Item>();
    }

    /// <summary>Does the errand with each item that the search finds, until it finds none.</summary>
    void WithEach(Func<DB_Item?> search, Action<DB_Item> errand) =>
        Follow(() => search() is not null, () => errand(search()!));

    void OpenSelectBoxes() => WithEach(() => Bag.FindItemsByItemType(EItemType.eSelectBox).FirstOrDefault(), box =>
    {
        var popup = OpenItem(box);
        Tap(popup.choices.selectRewardItems.MaxBy(slot => Gain(slot.data!.itemData!))!);
        Tap(popup.useSelectBox);
    });

    /// <summary>
    /// Rates a choice by what it adds to the worn piece of its type. With 50 worn, gear of 65 gains
    /// 15 and beats a material at 0, while gear of 40 gives -10 and loses to it. Gear for another
    /// hero comes last of all, and an empty place counts the full rating.
    /// </summary>
    static double Gain(DB_Item choice)
    {
        if (choice.info is not { ItemType: EItemType.eEquip } info) return 0;
        if (!FitsFavourite(choice)) return double.MinValue;
        var worn = Worn.FirstOrDefault(item => item.info!.EquipType == info.EquipType);
        return choice.GetEquipRating() - (worn?.GetEquipRating() ?? 0);
    }

    /// <summary>
    /// At the highest level the search gives null even if potions are left, which ends the errand.
    /// </summary>
    void DrinkPotions() => WithEach(
        () => Game.currentChar.IsMaxLevel ? null : Bag.FindItemsByItemType(EItemType.eComsumption).FirstOrDefault(),
        potion =>
        {
            var popup = OpenItem(potion);
            while (popup.useItem.IsOn) Tap(popup.useItem);
        });

    /// <summary>
    /// He does not wait for a dot: a finer piece may be weaker as it is, but the old one, taken apart, pays its levels.
    /// </summary>
    void Dress() => WithEach(() => Bag.items.Find(IsFinerThanWorn), finer => Tap(OpenItem(finer).equip));

    static bool IsFinerThanWorn(DB_Item item)
    {
        if (item.IsEquiped()) return false;
        if (item.info is not { ItemType: EItemType.eEquip, EquipType: not EEquipType.eAvatar } info) return false;
        bool hasWearer =
            info.EquipCharacter == EHeroType.eCommon || My.character.IsCharacterPlayable(info.EquipCharacter);
        // An empty place takes any piece that has a wearer. Otherwise the piece must be strictly
        // finer, so that two equal ones do not replace each other without end.
        return hasWearer && (ItemComparison.WornInPlaceOf(item) is not { } worn || FinenessOf(item) > FinenessOf(worn));
    }

    /// <summary>
    /// A level adds a hundredth of a point: of two pieces rated 100, the one at level 12 gets
    /// 100.12 and wins over the one at level 9 with 100.09.
    /// </summary>
    static double FinenessOf(DB_Item item) => item.GetEquipRating() + 0.01 * item.ItemLevel;

    /// <summary>
    /// Takes spare gear apart, a grinder full at a time. That gives back the scrolls and gold of its levels.
    /// </summary>
    void TakeSpareGearApart()
    {
        const int Batch = 8;
        // Seven spare pieces at level 1 stay in the bag, but a single one at level 2 is worth the
        // way, because it has levels to pay back.
        bool IsWorthIt() =>
            Bag.items.Count(IsSpare) >= Batch || Bag.items.Exists(item => IsSpare(item) && item.ItemLevel > 1);
        Follow(IsWorthIt, () =>
        {
            Tap("Inventory tab");
            Tap(BagPage.tabEquip);
            var grinder = Open<UIPopup_DecomposeItem>("btnDecompose");
            // Copied into a list first, because the taps may change the grid that is being read.
            foreach (var item in grinder.gridInventory.Items.Where(IsSpare).Take(Batch).ToList())
                Accept(() => Tap(grinder.gridInventory, item));
            Tap(grinder.btnRunGroup);
            Tap(grinder.btnOK);
        });

        static bool IsSpare(DB_Item item) =>
            item.info is { ItemType: EItemType.eEquip, EquipType: not EEquipType.eAvatar } && !item.IsEquiped();
    }

    void RaiseGrades() => WithEach(() => Upgradable("ItemGradeUp").FirstOrDefault(), item =>
    {
        Tap(OpenItem(item).newAbility);
        var forge = Opened<Velmora_EquipGradeUp>();
        Tap(forge.btnGradeUp);
        Tap(forge.btnNormalGradeUp);
    });

    static IEnumerable<DB_Item> Upgradable(string dot) => Worn.Where(item => HasDot($"{dot}/uid:{item.ItemUID}"));

    bool RaiseGear()
    {
        // Takes the piece with the lowest level, so that the worn gear grows evenly. With no dot
        // on any worn piece there is nothing to raise, and false lets the rounds end.
        if (Upgradable("EquipUpgrade").MinBy(item => item.ItemLevel) is not { } item) return false;
        var popup = OpenItem(item);
        int before = item.ItemLevel;
        for (int i = 0; i < LevelsAtOnce && HasDot($"EquipUpgrade/uid:{item.ItemUID}"); i++) Accept(popup.levelup);
        // Returning true without a gain would keep the loop in Improve going forever, so a dot
        // that buys nothing fails here.
        Expect.Above(before, popup.itemData!.ItemLevel, "The dot on gear leads to nothing");
        GoHome();
        return true;
    }

    // ---- collections ----

    void SetRunes()
    {
        Follow("Rune/Compose", () =>
        {
            OpenRunes();
            var gate = Open<UIPopup_RuneCompose>("btnComposition");
            // The dot belongs to a kind of rune, not to a single one, so the runes are grouped by
            // ItemID before three of the marked kind are put in.
            var alike = gate.grid.Items.GroupBy(rune => rune.ItemID)
                .First(same => HasDot($"Rune/Compose/uid:{same.Key}"));
            foreach (var rune in alike.Take(3)) Tap(gate.grid, rune);
            Tap(gate.btnRun);
            Wait(gate.joinTime);
        });
        Follow(() => HasDot("Rune/EmptyEquipSlot") || HasDot("Rune/EquipChangeRecommand"), () =>
        {
            var circle = OpenRunes();
            // Prefers the rune that the game recommends. If only the dot for an empty slot is lit,
            // he takes the one with the highest level.
            Tap(circle.grid, Dotted("Rune/EquipChangeRecommand") ?? circle.grid.Items.MaxBy(rune => rune.GetLevel())!);
            Tap("equip");
        });
    }

    Velmora_RuneTab OpenRunes()
    {
        Tap("Inventory tab");
        return Open<Velmora_RuneTab>("btnRunes");
    }

    bool RaiseRelic()
    {
        if (!HasDot("Relic")) return false;
        Tap("Inventory tab");
        var domes = Open<Velmora_RelicTab>("btnRelics").Object.GetAllBelow<UIComponent_ItemSlot_Relic>();
        Tap(domes.First(dome => HasDot($"Relic/Levelup/{dome.itemData?.ItemID}")));
        Pay(Opened<UIPopup_ItemRelic>().levelup);
        GoHome();
        return true;
    }

    // ---- the hero ----

    bool LearnTalent()
    {
        if (!UIGuideFocus.IsSystemOpen("Talent", out _) || !HasDot("Talent")) return false;
        Tap("Talents tab");
        var garden = Scenes.Find<Velmora_TalentTab>()!;
        // Of the talents that can be learned now, takes the one with the lowest level. The lit dot
        // must mean that there is at least one, or the lookup fails.
        Pay(garden.lstSlot.Where(talent => talent.btnLearn.IsOn).MinBy(talent => talent.Level)!.btnLearn);
        GoHome();
        return true;
    }

    void Pay(PriceButton button)
    {
        // Read before the purchase, because the proof that it worked is that the gold has gone
        // down. This also keeps the rounds in Improve finite.
        long gold = Bag.Gold;
        Accept(button);
        Expect.Below(gold, Bag.Gold, $"The dot that leads to {button.Object.Path} leads to nothing");
    }

    void LearnSkills()
    {
        // The index of a skill in the table also serves as its place in the book, so both must
        // have the same order.
        foreach (var (place, skill) in Tables.ability.GetActiveSkill(Favourite).Index())
        {
            // Asked again inside the errand to choose the button: a skill not yet learned is
            // learned first, and later rounds raise its level while its dot is lit.
            bool IsNew() =>
                Game.currentChar.IsEnableLearnSkill(skill) && Bag.Gold >= AbilityInfoManager.SKILL_LEARN_GOLD;
            Follow(() => IsNew() || HasDot($"CharActiveSkill/{Favourite}/LevelUpSkill/{skill.ID}"), () =>
            {
                var book = Open<UIPopup_Character_Guide>("btn_charInfo");
                Tap(book.skills[place]);
                Accept(IsNew() ? book.btnLearn : book.btnLevelup);
            });
        }
    }
}
