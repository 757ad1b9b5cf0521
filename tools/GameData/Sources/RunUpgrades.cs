namespace Velmora.GameData;

/// <summary>Something that a hero may choose during a run, and loses after it.</summary>
/// <param name="Tier">Higher tiers are rarer and change more; from tier 3 on the devil knows them too.</param>
/// <param name="Times">How often the upgrade can be taken.</param>
/// <param name="Each">The stats that each time gives; none where the skill does something of its own.</param>
/// <param name="Again">What each further time adds; none for what can be taken only once.</param>
sealed record Upgrade(
    string Picture, int Tier, int Times, StatInfo? Each, Localized Name, Localized Does, Localized? Again = null)
{
    public Upgrade(string picture, int tier, int times, Localized name, Localized does, Localized? again = null)
        : this(picture, tier, times, null, name, does, again) { }

    /// <summary>The world from which on the upgrade is offered.</summary>
    public EWorld From { get; init; } = EWorld.eWorld1;
}

/// <summary>
/// What runs offer. The upgrades themselves stand in <see cref="SharedUpgrades"/> and <see cref="HeroUpgrades"/>.
/// </summary>
static class RunUpgrades
{
    /// <summary>How often upgrades of each tier are offered, as weights.</summary>
    static readonly float[] weightOfTier = [10, 8, 5, 3, 1.5f];

    /// <summary>The gifts that an angel adds for a hurt hero. The panel of the choice names their ids.</summary>
    static readonly (string Picture, Localized Name, Localized Does)[] ofAngels =
    [
        ("angel_plaster",
            ("Plaster with Ducks", "오리 반창고"),
            ("Mends 40% of your health at once.", "체력이 바로 40% 차올라요.")),
        ("angel_cocoa",
            ("Cocoa, Extra Large", "코코아 특대"),
            ("Mends half your health, sip by sip.", "한 모금씩, 체력의 절반이 차올라요.")),
        ("angel_feather",
            ("Borrowed Feather", "빌린 깃털"),
            ("Each blow it stops mends 7% of your health. Three in one stage wear it out.",
             "공격을 막을 때마다 체력이 7% 차올라요. 한 스테이지에서 세 번 막으면 닳아 버려요.")),
    ];

    public static void Write(Tables to)
    {
        foreach (var (no, upgrade) in SharedUpgrades.All.Index())
            Add(to, 101 + no, EHeroType.eCommon, $"{Abilities.Folder}ability_{upgrade.Picture}", upgrade);

        foreach (var (no, (picture, name, does)) in ofAngels.Index())
            AddGift(to, 141 + no, picture, name, does);

        foreach (var (hero, upgrades) in HeroUpgrades.All)
            foreach (var (no, upgrade) in upgrades.Index())
            {
                long id = Skills.FirstID(hero) + 21 + no;
                Add(to, id, hero.Type, Skills.AssetOf(hero, "ability", upgrade.Picture), upgrade);
            }
    }

    static void Add(Tables to, long id, EHeroType hero, string asset, Upgrade upgrade)
    {
        var row = new AbilityInfo
        {
            ID = id, AssetType = "Ability", HeroType = hero, AssetPath = asset,
            Tier = upgrade.Tier, AbilityPoint = upgrade.Tier, maxLevel = upgrade.Times,
            FirstWorld = upgrade.From, randomPickRatio = weightOfTier[upgrade.Tier - 1],
        };
        Abilities.Add(to, row, upgrade.Each, upgrade.Name, upgrade.Does);
        if (upgrade.Again is not null) Abilities.SayAgain(to, row, upgrade.Each, upgrade.Again);
    }

    static void AddGift(Tables to, long id, string picture, Localized name, Localized does)
    {
        var row = Abilities.New(id, "Ability", EHeroType.eCommon, picture);
        row.maxLevel = 99;
        Abilities.Add(to, row, name, does);
        Abilities.SayAgain(to, row, null, does);
    }
}
