using static Velmora.Data.EEquipType;

namespace Velmora.GameData;

/// <summary>A kind of equipment, with a piece for each tier.</summary>
/// <param name="FirstID">The id before that of tier 1; each further tier's is one more.</param>
/// <param name="Picture">The name of the pictures of its icons, before the tier.</param>
/// <param name="Growing">Stats of a normal piece of tier 1; they grow with tier, grade and level.</param>
/// <param name="Rising">Small rates of tier 1; they rise a little with tier and grade, never with the level.</param>
sealed record Gear(
    long FirstID, EHeroType Wearer, EEquipType Slot, string Picture,
    StatInfo Growing, StatInfo Rising, (Localized Name, Localized About)[] Pieces)
{
    public long ID(int tier) => FirstID + tier;

    /// <summary>The family by which rewards give any weapon, or any piece of armour, of a tier.</summary>
    public string Family => Slot.IsWeapon() ? "weapon" : "armor";
}

/// <summary>
/// How equipment gets stronger. What there is stands in <see cref="Weapons"/> and <see cref="Armour"/>.
/// </summary>
static class Equipment
{
    public const int Tiers = 5;

    /// <summary>How strong a piece of each tier is, as a factor of the first.</summary>
    static readonly float[] strength = [1, 1.7f, 2.8f, 4.4f, 6.8f];

    /// <summary>
    /// How large the small rates of a piece of each tier are, such
    /// as the chance of critical hits, as a factor of the first.
    /// </summary>
    static readonly float[] rate = [1, 1.4f, 1.8f, 2.2f, 2.6f];

    /// <summary>What each grade and each level adds, as a part of the normal piece.</summary>
    const float OfGrade = 0.25f, OfLevel = 0.05f;

    public static Gear[] All => [.. Weapons.All, .. Armour.All];

    public static void Write(Tables to)
    {
        foreach (var gear in All)
            for (int tier = 1; tier <= Tiers; tier++)
                Write(to, gear, tier);
    }

    static void Write(Tables to, Gear gear, int tier)
    {
        var (name, about) = gear.Pieces[tier - 1];
        Items.Add(to, new()
        {
            ID = gear.ID(tier), Icon = $"itemicon/{gear.Picture}_t{tier}",
            ItemType = EItemType.eEquip, EquipType = gear.Slot, EquipCharacter = gear.Wearer, EquipTier = tier,
            RuleBaseTag = $"{gear.Family}_t{tier}, gear_t{tier}", CanEnchant = true, CanSell = true,
        }, name, about);

        var growing = gear.Growing.Times(strength[tier - 1]);
        var rising = gear.Rising.Times(rate[tier - 1]);
        Stats.OfItem(to, gear.ID(tier),
            normal: growing.Plus(rising),
            level: growing.Times(OfLevel),
            grade: growing.Plus(rising).Times(OfGrade));
    }
}
