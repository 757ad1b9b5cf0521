/*
 * Defines the playable heroes as fixed records and writes the rows that belong to one hero alone.
 * Write goes through Heroes.All and adds a hero's stats, unit row and texts, then hands over to
 * WriteAvatars for the looks and to WriteItems for the token, the ticket and the skill scroll. Ids
 * are not stored but computed from the hero's place in EHeroType, so other classes can refer to a
 * hero's items without looking them up. Reordering that enum would therefore shift the ids. The
 * static fields depend on their order in the class: the critical bonus comes first, then the
 * heroes, then the array of them.
 */
using Velmora.Battle;
using static Velmora.Data.EHeroType;

namespace Velmora.GameData;

/// <summary>A look for a hero.</summary>
/// <param name="Picture">Its portrait, and the name of its figure.</param>
/// <param name="GearBonus">How much stronger it makes the basic stats of all that the hero wears.</param>
sealed record Avatar(string Picture, float GearBonus, Localized Name, Localized About);

/// <summary>A playable hero.</summary>
/// <param name="Figure">The name of the model.</param>
/// <param name="Start">The stats before the first level.</param>
/// <param name="Level">What each level adds, the first one too.</param>
/// <param name="Avatars">The first one is what the hero comes in.</param>
sealed record Hero(
    EHeroType Type, string Figure, StatInfo Start, StatInfo Level,
    Localized Name, Localized About, Localized Swipe, Avatar[] Avatars)
{
    /// <summary>The hero's number from 0 on, which also stands inside the ids of what is the hero's.</summary>
    public int No => Type - eIronveil;

    /// <summary>The hero's name as folders and pictures write it.</summary>
    public string Word => Type.ToString()[1..];

    /// <summary>
    /// Each hero has a block of a hundred ids, so the avatar's index must stay below 100 or it runs
    /// into the next hero's block. The hero with No 2 has 23200 for the first look and 23201 for
    /// the second.
    /// </summary>
    public long AvatarID(int avatar) => 23000 + No * 100 + avatar;
    /// <summary>
    /// Tokens, play tickets and skill scrolls take one id a hero, in a row from their base.
    /// Whatever else gets an id just above 29100, 1100 or 27100 has to leave room for the number of
    /// heroes.
    /// </summary>
    public long TokenID => 29100 + No;
    public long PlayTicketID => 1100 + No;
    public long SkillScrollID => 27100 + No;

    /// <summary>The folder of everything that only this hero needs.</summary>
    public string Folder => $"entity_char/{Word}/";
}

/// <summary>The heroes with all that belongs to one of them alone.</summary>
static class Heroes
{
    /// <summary>How many plain blows a hero's critical hit is worth.</summary>
    public const int CriticalHit = 2;

    /// <summary>The bonus that brings a critical hit up to <see cref="CriticalHit"/>.</summary>
    static readonly float criticalDamage = MathF.Round(CriticalHit - DamageRule.CriticalFactor, 3);

    /// <summary>
    /// Static fields are set in the order in which they stand, so the heroes must come after
    /// criticalDamage. Above it, they would read 0 and lose the bonus without any error.
    /// </summary>
    public static readonly Hero Ironveil = new(eIronveil, "hero_knight",
        new()
        {
            eStatClass = EHeroClassType.eDefender, hp = 2900, atk_p = 196,
            def_p = 0.1f, def_m = 0.1f, def_proj = 0.1f,
            critical_ratio = 0.05f, critical_damage = criticalDamage, mp_recovery = 6, moveSpeed = 280,
        },
        new() { hp = 125, atk_p = 8.8f },
        ("Ironveil", "아이언베일"),
        ("A walking castle with a soft spot for ducklings. He stands where it hurts, and it mostly hurts the others.",
         "아기 오리만 보면 마음이 약해지는, 걸어 다니는 성. 아픈 자리에 대신 서 주는데, 아픈 건 대개 상대편이에요."),
        ("Dash: charge ahead behind the shield", "돌진: 방패를 앞세워 달려들기"),
        [
            new("hero_knight", 0, ("Sunday Steel", "일요일의 강철"),
                ("Polished by hand. His own, every Sunday, while humming.", "일요일마다 콧노래를 부르며 손수 닦은 갑옷이에요.")),
            new("hero_knight_sentinel", 0.06f, ("Night Sentinel", "밤의 파수꾼"),
                ("For the hours when only owls and bakers are up.", "부엉이와 빵집 주인만 깨어 있는 시간을 위한 차림이에요.")),
            new("hero_knight_oni", 0.1f, ("Grumpy Oni", "심술쟁이 도깨비"),
                ("The mask scowls so that he does not have to.", "가면이 대신 찡그려 주니 본인은 웃어도 돼요.")),
        ]);

    /// <summary>The hero with whom everybody starts.</summary>
    public static readonly Hero Quessa = new(eQuessa, "hero_archer",
        new()
        {
            eStatClass = EHeroClassType.eSniper, hp = 2180, atk_p = 180, def_p = 0.1f, def_m = 0.1f,
            critical_ratio = 0.1f, critical_damage = criticalDamage, mp_recovery = 7, moveSpeed = 320,
        },
        new() { hp = 156, atk_p = 8.5f },
        ("Quessa", "퀘사"),
        ("Shoots first, apologises later, and never runs out of either. Keep her at a distance: she likes it there.",
         "일단 쏘고 사과는 나중에. 화살도 사과도 떨어지는 법이 없어요. 멀찍이 두세요, 거기가 제일 편하대요."),
        ("Dash: roll out of trouble", "돌진: 굴러서 피하기"),
        [
            new("hero_archer", 0, ("Crimson Scout", "진홍 정찰대"),
                ("Bright red, because hiding is for people who miss.", "숨는 건 빗맞히는 사람들이나 하는 거라서, 새빨간색이에요.")),
            new("hero_archer_hare", 0.06f, ("March Hare", "삼월 토끼"),
                ("The ears hear dinner from two valleys away.", "골짜기 두 개 너머의 저녁밥 소리도 들려요.")),
            new("hero_archer_ember", 0.1f, ("Ember Festival", "불씨 축제"),
                ("Smells faintly of roasted chestnuts.", "은은하게 군밤 냄새가 나요.")),
        ]);

    /// <summary>The mage. Half the damage of her blows is magic: it passes by shells that stop arrows.</summary>
    public static readonly Hero Oluma = new(eOluma, "hero_mage",
        new()
        {
            eStatClass = EHeroClassType.eWizard, hp = 2000, atk_p = 95, atk_m = 95, def_p = 0.05f, def_proj = 0.25f,
            critical_ratio = 0.05f, critical_damage = criticalDamage, mp_recovery = 8.5f, moveSpeed = 290,
        },
        new() { hp = 95, atk_p = 4, atk_m = 4 },
        ("Oluma", "올루마"),
        ("Her hat knows more spells than she does, and it is not shy about it. Slow to start, impossible to stop.",
         "주문은 모자가 더 많이 아는데, 모자도 그걸 숨기지 않아요. 시작은 느려도 한번 시작하면 아무도 못 말려요."),
        ("Dash: blink to a better place", "돌진: 더 좋은 자리로 순간 이동"),
        [
            new("hero_mage", 0, ("Sunflower Hat", "해바라기 모자"),
                ("Turns towards the sun. Also towards cake.", "해를 따라 고개를 돌려요. 케이크도 따라가고요.")),
            new("hero_mage_moon", 0.06f, ("Moon Shift", "달님 교대 근무"),
                ("What the moon wears on its days off.", "달님이 쉬는 날 입는 옷이에요.")),
            new("hero_mage_cherry", 0.1f, ("Cherry Weather", "벚꽃 날씨"),
                ("Leaves petals on every carpet.", "지나간 카펫마다 꽃잎을 남겨요.")),
        ]);

    /// <summary>
    /// The fastest of the four and the only one with evasion, paid for with the slowest mana
    /// recovery. Any stat left out of such a list stays at its default, as magic attack does here.
    /// </summary>
    public static readonly Hero Tavor = new(eTavor, "hero_duellist",
        new()
        {
            eStatClass = EHeroClassType.eAssault, hp = 2700, atk_p = 190,
            def_p = 0.12f, def_m = 0.05f, def_proj = 0.25f,
            critical_ratio = 0.15f, evasion = 0.2f, critical_damage = criticalDamage, mp_recovery = 5, moveSpeed = 360,
        },
        new() { hp = 105, atk_p = 10 },
        ("Tavor", "타보르"),
        ("Two blades, one opinion of himself, and it is high. Gets in, gets out, bows to nobody in particular.",
         "칼은 두 자루, 자신감은 산더미. 훅 들어갔다 쓱 빠져나와서 아무도 없는 곳에 인사를 해요."),
        ("Dash: cut straight through", "돌진: 베면서 가로지르기"),
        [
            new("hero_duellist", 0, ("Violet Manners", "보랏빛 예의"),
                ("He insists it is not purple.", "본인은 절대 보라색이 아니래요.")),
            new("hero_duellist_raven", 0.06f, ("Raven Letter", "까마귀 편지"),
                ("Sealed with wax and a little menace.", "밀랍과 약간의 위협으로 봉했어요.")),
            new("hero_duellist_kingfisher", 0.1f, ("Kingfisher Coat", "물총새 외투"),
                ("Dives first, asks how deep it was later.", "일단 뛰어들고, 깊이는 나중에 물어봐요.")),
        ]);

    /// <summary>
    /// This must stay below the heroes, since an array built before them would hold nulls. A new
    /// hero gets rows only when listed here, because Write and the other tables that go by hero
    /// read this array.
    /// </summary>
    public static readonly Hero[] All = [Ironveil, Quessa, Oluma, Tavor];

    const string Portraits = "ui/portraits/";

    /// <summary>What each level of an avatar adds to its gear bonus.</summary>
    const float GearBonusOfLevel = 0.001f;

    /// <summary>
    /// Writes one hero completely before the next. The rows refer to each other by computed ids and
    /// by names made from the enum member, so nothing has to be read back from the tables.
    /// </summary>
    public static void Write(Tables to)
    {
        foreach (var hero in All)
        {
            // The two rows are found by name: eQuessa holds the stats at the start, eQuessa_Lv
            // what a level adds. The suffix is the only thing that tells them apart.
            to.unitstat.Add(Stats.Named(hero.Start, $"{hero.Type}"));
            to.unitstat.Add(Stats.Named(hero.Level, $"{hero.Type}_Lv"));
            // The id is the enum's own value, not No, which counts from eIronveil. DefaultAvatar
            // is the id of the first look, whose row and item WriteAvatars adds below, so a hero
            // needs at least one avatar.
            to.UnitInfo.Add(new UnitInfo
            {
                ID = (long)hero.Type, HeroType = hero.Type, HeroPath = hero.Folder, PrefabName = "Hero",
                DefaultAvatar = hero.AvatarID(0), JobMarkPath = "Mark", ActionImagePath = Portraits + hero.Figure,
            });
            to.Say($"EHeroType.{hero.Type}.Name", hero.Name);
            to.Say($"EHeroType.{hero.Type}.Desc", hero.About);
            // The same description goes out under a second key, so a change to About reaches both.
            to.Say($"{hero.Type}:캐릭터설명", hero.About);
            to.Say($"{hero.Type}:스와이프설명", hero.Swipe);
            WriteAvatars(to, hero);
            WriteItems(to, hero);
        }
    }

    static void WriteAvatars(Tables to, Hero hero)
    {
        foreach (var (no, avatar) in hero.Avatars.Index())
        {
            // One id serves the avatar row, the item, its stats and its texts. That is what joins
            // the look to the thing a hero wears, so they must not be numbered separately.
            long id = hero.AvatarID(no);
            var portrait = Portraits + avatar.Picture;
            to.AvatarInfo.Add(new AvatarInfo
            {
                ID = id, HeroType = hero.Type, AvatarPath = avatar.Picture, IconPath = portrait,
            });
            // The lowest grade follows from the place in the list: 0, 2 and 4 for the three looks.
            // A fourth would get 6, which lies past eLegend, so a longer list needs another rule.
            Items.Add(to, new()
            {
                ID = id, Icon = portrait, ItemMinGrade = (EItemGrade)(no * 2),
                ItemType = EItemType.eEquip, EquipType = EEquipType.eAvatar, EquipCharacter = hero.Type,
                EquipTier = 1, CanEnchant = true,
            }, avatar.Name, avatar.About);
            // The bonus is a rate on other gear, not a stat of its own. A level adds 0.001, so ten
            // levels are worth 0.01 on top of a look's 0.06. The empty grade stats mean that a
            // higher grade adds nothing to this rate.
            Stats.OfItem(to, id,
                normal: new() { equipStatRate = avatar.GearBonus },
                level: new() { equipStatRate = GearBonusOfLevel },
                grade: new());
            // Items.Add has already said the name under the item's key; this one is for the avatar
            // itself.
            to.Say($"{id}_AvatarName", avatar.Name);
        }
    }

    /// <summary>
    /// The texts are built from the hero's name in both languages, so renaming a hero carries
    /// through to all three items.
    /// </summary>
    static void WriteItems(Tables to, Hero hero)
    {
        var en = hero.Name.EN;
        var ko = hero.Name.KO;

        Items.Add(to, Own(hero, hero.TokenID, EItemType.eHero, "token"),
            hero.Name,
            ($"{en} joins you for good.", $"{ko}, 이제부터 쭉 함께해요."));

        Items.Add(to, Own(hero, hero.PlayTicketID, EItemType.ePlayTicket, "ticket_play"),
            ($"{en}'s Ticket", $"{ko} 전용 입장권"),
            ($"Only {en} may use it. {en} checked.", $"{ko}만 쓸 수 있어요. 본인이 직접 확인했대요."));

        // The scroll is held back from Items.Add until it has its tag. The tag is shared by the
        // scrolls of all heroes, and it is the word by which drops ask for any skill scroll; the
        // id still names this hero's own.
        var scroll = Own(hero, hero.SkillScrollID, EItemType.eMaterial, "scroll_skill");
        scroll.RuleBaseTag = "skill_scroll";
        Items.Add(to, scroll,
            ($"{en}'s Notes", $"{ko}의 비법 쪽지"),
            ($"Raises the skills of {en}. Parts of it are doodles.", $"{ko}의 기술을 키워요. 절반은 낙서지만요."));
    }

    /// <summary>An item that only this hero has a use for.</summary>
    static ItemInfo Own(Hero hero, long id, EItemType type, string picture)
    {
        // Plain leaves the wearer unset and the slot at eNone, so the item is bound to the hero
        // but cannot be worn.
        var item = Items.Plain(id, type, $"itemicon/{picture}_{hero.Type.Word()}");
        item.EquipCharacter = hero.Type;
        return item;
    }
}
