/*
 * Writes the item rows and texts for craft materials, enchant scrolls, release stones and the two
 * assist items. Write walks the private tables one after the other, and its rows end in Add, which
 * makes a plain item, sets grade and family tag and hands it to Items with its texts. Ids are a
 * base number plus a tier, slot or grade. The shop and the merchant take ids from the same
 * members, so what they sell matches what is written here.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>A material of craftsmen, with a kind for each tier.</summary>
sealed record Material(long FirstID, string Picture, string Family, Localized About, Localized[] Names)
{
    /// <summary>
    /// Tiers count from 1, so the five names of Ore belong to 28001 to 28005 and 28000 stays
    /// unused. Bases in a family lie only ten apart: tier 11 of Ore would get 28011, which is tier
    /// 1 of Ingot.
    /// </summary>
    public long ID(int tier) => FirstID + tier;
}

/// <summary>What items are made and improved with.</summary>
static class Materials
{
    /// <summary>
    /// Names is read at tier - 1, so each array needs at least Equipment.Tiers entries, or Write
    /// fails with an index out of range. Entries beyond that are ignored.
    /// </summary>
    public static readonly Material
        Ore = new(28000, "material_weapon_ore", "weapon_material",
            ("Weapons get better with it. It disagrees.", "무기가 좋아져요. 돌멩이 생각은 다르지만요."),
            [
                ("Grumbling Ore", "투덜 광석"), ("Sunbaked Ore", "햇볕 광석"), ("Thunder Ore", "천둥 광석"),
                ("Singing Crystal", "노래하는 수정"), ("Ember Heart", "불씨 심장"),
            ]),
        Ingot = new(28010, "material_weapon_ingot", "weapon_material",
            ("For better weapons. Already melted once, so it knows what is coming.",
             "무기가 좋아져요. 한 번 녹아 봐서 다음 일을 알고 있어요."),
            [
                ("Honest Ingot", "정직한 주괴"), ("Copper Loaf", "구리 식빵"), ("River Ingot", "강물 주괴"),
                ("Glass Ingot", "유리 주괴"), ("Gold Brick", "금벽돌"),
            ]),
        Roll = new(28100, "material_armor_roll", "armor_material",
            ("For better armour, which begins as cloth and good intentions.",
             "방어구가 좋아져요. 시작은 천 조각과 좋은 마음이에요."),
            [
                ("Scratchy Leather", "까슬 가죽"), ("Meadow Felt", "들판 펠트"), ("Seafarer's Canvas", "뱃사람 돛천"),
                ("Dusk Velvet", "땅거미 벨벳"), ("Dragon Flannel", "용 플란넬"),
            ]),
        Buckle = new(28110, "material_armor_buckle", "armor_material",
            ("For better armour. Holds it shut, mostly.", "방어구가 좋아져요. 웬만하면 잘 잠겨요."),
            [
                ("Squeaky Buckle", "삐걱 버클"), ("Harvest Buckle", "가을걷이 버클"), ("Anchor Clasp", "닻 고리"),
                ("Star Clasp", "별 고리"), ("Sun Clasp", "해님 고리"),
            ]),
        Biscuit = new(28200, "material_pet_biscuit", "pet_material",
            ("For better pets. They would do anything for one.", "펫이 좋아져요. 이거 하나면 뭐든지 하거든요."),
            [
                ("Crumbly Biscuit", "바삭 비스킷"), ("Honey Biscuit", "꿀 비스킷"), ("Milk Biscuit", "우유 비스킷"),
                ("Berry Biscuit", "산딸기 비스킷"), ("Birthday Biscuit", "생일 비스킷"),
            ]),
        Feather = new(28210, "material_pet_feather", "pet_material",
            ("For better pets. The tickling is purely scientific.", "펫이 좋아져요. 순전히 과학적인 간지럼이에요."),
            [
                ("Pillow Feather", "베개 깃털"), ("Parrot Feather", "앵무 깃털"), ("Heron Feather", "왜가리 깃털"),
                ("Lilac Feather", "라일락 깃털"), ("Phoenix Feather", "불새 깃털"),
            ]);

    /// <summary>
    /// Must stay below the materials: static fields are initialised in the order of the text, so
    /// further up this array would hold nulls. A material missing here gets no row, even if an
    /// offer names it.
    /// </summary>
    static readonly Material[] craft = [Ore, Ingot, Roll, Buckle, Biscuit, Feather];

    /// <summary>
    /// Two materials that are taken in addition when a grade is raised:
    /// then the new ability is rolled twice, and the better one stays.
    /// </summary>
    public const long Anvil = 28901, Needle = 28902;

    /// <summary>How many of them a grade takes, for the shop, which sells them one by one.</summary>
    public static Localized AssistsInShort => (
        $"Grade-ups take {Crafting.Assists(eMagic)}-{Crafting.Assists(eUnique)}.",
        $"승급에 {Crafting.Assists(eMagic)}~{Crafting.Assists(eUnique)}개 들어요.");

    /// <summary>The scroll that raises the level of what is worn in a slot.</summary>
    public static long EnchantScroll(EEquipType slot) => 27000 + (long)slot;

    /// <summary>
    /// The slot also makes the id through EnchantScroll, so new numbers in EEquipType would move
    /// the ids of scrolls. Picture is only the end of the file name, after "scroll_enchant_".
    /// </summary>
    static readonly (EEquipType Slot, string Picture, Localized Name)[] scrolls =
    [
        (eWeapon, "weapon", ("Weapon Scroll", "무기 강화서")),
        (eSubWeapon, "subweapon", ("Off-Hand Scroll", "보조 무기 강화서")),
        (eArmor, "armor", ("Armour Scroll", "갑옷 강화서")),
        (eLowArmor, "lowarmor", ("Legwear Scroll", "하의 강화서")),
        (eBoots, "boots", ("Boot Scroll", "신발 강화서")),
        (eGloves, "gloves", ("Glove Scroll", "장갑 강화서")),
        (eHelmet, "helmet", ("Helmet Scroll", "투구 강화서")),
        (ePet, "pet", ("Treat Recipe", "펫 간식 비법")),
        (eAvatar, "avatar", ("Costume Pattern", "의상 옷본")),
    ];

    /// <summary>The stone that gives a piece of equipment a new ability of this grade.</summary>
    public static long ReleaseStone(EItemGrade grade) => 28910 + (long)grade;

    /// <summary>
    /// There is no entry for eNormal. ReleaseStone would still compute an id for it, but no item
    /// stands behind that number.
    /// </summary>
    static readonly (EItemGrade Grade, Localized Name)[] stones =
    [
        (eMagic, ("Green Lock", "초록 자물쇠")),
        (eRare, ("Blue Lock", "파란 자물쇠")),
        (eUnique, ("Violet Lock", "보라 자물쇠")),
        (eLegend, ("Golden Lock", "황금 자물쇠")),
    ];

    /// <summary>
    /// Ids come from tier, slot and grade and not from a running count, so reordering the steps or
    /// the tables changes no id.
    /// </summary>
    public static void Write(Tables to)
    {
        foreach (var material in craft)
            for (int tier = 1; tier <= Equipment.Tiers; tier++)
            {
                // Tier 1 takes the grade with value 0, tier 5 the one with value 4. The cast is
                // unchecked: a tier beyond the last grade would give an undefined value instead of
                // an error.
                var grade = (EItemGrade)(tier - 1);
                // Picture and family both end in the tier. Ore and Ingot of tier 3 have pictures
                // of their own but share the tag "weapon_material_t3".
                Add(to, material.ID(tier), $"{material.Picture}_t{tier}", grade,
                    material.Names[tier - 1], material.About, $"{material.Family}_t{tier}");
                // The key is the id with "_Source", such as 28003_Source, the same form that Money
                // uses for thread and buttons.
                to.Say($"{material.ID(tier)}_Source", SourceOf(material, tier));
            }

        // Seven scrolls share the tag "enchant_scroll"; those for pets and costumes are kept out
        // of it.
        foreach (var (slot, picture, name) in scrolls)
            Add(to, EnchantScroll(slot), $"scroll_enchant_{picture}", eNormal, name,
                ("Raises a level. Read it aloud, with feeling.", "레벨을 올려요. 감정을 담아 소리 내어 읽으세요."),
                family: slot is ePet or eAvatar ? "" : "enchant_scroll");

        WriteAssists(to);

        // The picture is named by grade.Word(), so a change of those words needs renamed pictures
        // too.
        foreach (var (grade, name) in stones)
            Add(to, ReleaseStone(grade), $"release_stone_{grade.Word()}", grade, name,
                ("Opens a new ability in gear. The old one leaves by the back door.",
                 "장비에 새 능력을 열어 줘요. 옛 능력은 뒷문으로 나가고요."));
    }

    /// <summary>Says where a material comes from. Those for pets of high tiers are left by no foe.</summary>
    static Localized SourceOf(Material material, int tier)
    {
        // Runs for pet materials as well, though their text names no world, so Drops must have an
        // answer for each tier up to Equipment.Tiers.
        var world = Drops.FirstWorldWithMaterials(tier).Name;
        Localized bosses = ($"Bosses in {world.EN} drop some too.", $"{world.KO}의 보스도 떨어뜨려요.");
        // Compares the family without its tier. Whatever is neither weapon nor armour gets the
        // text about pets, so a new family needs a branch of its own.
        return material.Family switch
        {
            "weapon_material" => (
                $"Take tier {tier} weapons apart to get more. {bosses.EN}",
                $"{tier}단계 무기를 분해하면 나와요. {bosses.KO}"),
            "armor_material" => (
                $"Take tier {tier} armour apart to get more. {bosses.EN}",
                $"{tier}단계 방어구를 분해하면 나와요. {bosses.KO}"),
            _ => (
                $"Take tier {tier} pets apart to get more. Heroes find some while you are away.",
                $"{tier}단계 펫을 분해하면 나와요. 자리를 비운 사이 영웅들이 찾아오기도 해요."),
        };
    }

    static void WriteAssists(Tables to)
    {
        // Read from Crafting, so the texts follow when the recipes change. The wording expects the
        // counts to rise with the grade.
        int few = Crafting.Assists(eMagic), more = Crafting.Assists(eRare), most = Crafting.Assists(eUnique);
        Localized takes = (
            $"Takes {few}, for rare gear {more}, for unique gear {most}.",
            $"{few}개가 들고, 희귀 장비는 {more}개, 고유 장비는 {most}개예요.");
        Add(to, Anvil, "assist_weapon_anvil", eRare,
            ("Second-Chance Anvil", "두 번째 기회의 모루"),
            ($"Grading up a weapon rolls its new ability twice. You keep the better one. {takes.EN}",
             $"무기 승급 때 새 능력을 두 번 뽑아 더 좋은 쪽을 가져요. {takes.KO}"));
        Add(to, Needle, "assist_armor_needle", eRare,
            ("Second-Chance Needle", "두 번째 기회의 바늘"),
            ($"Grading up armour rolls its new ability twice. You keep the better one. {takes.EN}",
             $"방어구 승급 때 새 능력을 두 번 뽑아 더 좋은 쪽을 가져요. {takes.KO}"));
    }

    /// <summary>
    /// The id must not be in use by another item. Without a family the tag is set to the empty
    /// default.
    /// </summary>
    static void Add(
        Tables to, long id, string picture, EItemGrade grade, Localized name, Localized about, string family = "")
    {
        var item = Items.Plain(id, EItemType.eMaterial, $"itemicon/{picture}");
        // Grade and tag are set before Items.Add, so the item is complete when it is handed over.
        item.ItemMinGrade = grade;
        item.RuleBaseTag = family;
        Items.Add(to, item, name, about);
    }
}
