/*
 * Tests the paths that tell where a red dot is due, and the badge that shows one. The first test
 * fills an inventory from a short text, plays a frame and reads the paths that the manager then
 * holds. The second adds paths by hand to check how they are matched and removed. The third
 * follows a badge through a change of its tag and of the whole account data.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Data.Tests;

namespace Velmora.Ui.Tests;

public class RedDotTests
{
    /// <summary>
    /// The place in this list plus one is the item's ID in Tables, so the order must not change.
    /// "gold" is the exception and gets ID 10002 in Make.
    /// </summary>
    static readonly string[] things = ["bow", "bow2", "hat", "rune", "rune2", "relic", "ticket", "gold", "chick", "owl"];

    static TableSet Tables()
    {
        return new TableSet()
            .With("Item",
                Item(1, "eEquip", "eWeapon", "eQuessa", tier: 1),
                Item(2, "eEquip", "eWeapon", "eQuessa", tier: 2),
                Item(3, "eEquip", "eHelmet", tier: 1),
                Item(4, "eRune"), Item(5, "eRune"), Item(6, "eRelic"), Item(7, "eComsumption"),
                Item(9, "eEquip", "ePet", tier: 1), Item(10, "eEquip", "ePet", tier: 2),
                Item(10002, "eResource"))
            .With("PetInfo",
                new { ID = 9, BaseStatRatio = 0.1, LevelStatRatio = 0.01 },
                new { ID = 10, BaseStatRatio = 0.2, LevelStatRatio = 0.01 })
            .With("stat", [.. Stats(1, attack: 100), .. Stats(2, attack: 170), .. Stats(3, attack: 0)])
            .With("RuneInfo", new { ID = 4, RuneType = 1, Level = 1 }, new { ID = 5, RuneType = 1, Level = 2 })
            .Load();

        object Item(int id, string type, string slot = "eNone", string hero = "eCommon", int tier = 0) =>
            new { ID = id, ItemType = type, EquipType = slot, EquipCharacter = hero, EquipTier = tier };

        // Each item has a base value, a tenth of it per level and a quarter per grade: a bow has
        // 100, 10 and 25.
        object[] Stats(int id, int attack) =>
        [
            new { stringID = $"Item:{id}", atk_p = attack },
            new { stringID = $"Item:{id} Lv", atk_p = 0.1 * attack },
            new { stringID = $"Item:{id} Grade", atk_p = 0.25 * attack },
        ];
    }

    /// <summary>
    /// Makes an item from a text: "bow 3" for three of them, "bow+4"
    /// for the fourth level, "bow@0" for one in the hero's first slot.
    /// </summary>
    static DB_Item Make(string what, int uid)
    {
        // The marks are cut from the end, so a text must give count, level and slot in that order.
        // "bow+9@0" gives slot 0, then level 9, then the name bow; a missing mark leaves null and
        // thus level 1, count 1 or slot -1.
        var (name, slot) = Cut(what, '@');
        (name, var level) = Cut(name, '+');
        (name, var count) = Cut(name, 'x');
        // A bow with a slot goes to the first of Quessa's own slots, whatever number is written.
        // Other items use the number as it is.
        int ofQuessa = (int)EHeroType.eQuessa * DB_Item.SlotsOfHero;
        return new()
        {
            ItemUID = uid, ItemID = name == "gold" ? 10002 : Array.IndexOf(things, name) + 1,
            ItemLevel = int.Parse(level ?? "1"), ItemCount = int.Parse(count ?? "1"),
            EquipSlot = slot is null ? -1 : name.StartsWith("bow") ? ofQuessa : int.Parse(slot),
        };
    }

    static (string, string?) Cut(string text, char at) =>
        text.Split(at, 2) is [var before, var after] ? (before, after) : (text, null);

    // What lies in the bag, one item after the other, and the paths of one group.
    [Theory]
    [InlineData("bow", "Inventory", "eQuessa/EmptyEquipSlot EmptyEquipSlot/uid:1")]
    [InlineData("bow@0 bow2", "Inventory", "eQuessa/EquipChangeRecommand EmptyEquipSlot/uid:2")]
    [InlineData("bow@0 bow+3", "Inventory", "eQuessa/EquipChangeRecommand EmptyEquipSlot/uid:2")]
    [InlineData("bow2@0 bow+7", "Inventory", "")]
    [InlineData("bow+9@0 bow2", "Inventory", "")]
    [InlineData("bow bow2 bow+5", "Inventory", "eQuessa/EmptyEquipSlot EmptyEquipSlot/uid:2")]
    [InlineData("hat", "Inventory", "eCommon/EmptyEquipSlot EmptyEquipSlot/uid:1")]
    [InlineData("chick+9@6 owl", "Inventory", "eCommon/EquipChangeRecommand EmptyEquipSlot/uid:2")]
    [InlineData("chick+12@6 owl", "Inventory", "")]
    [InlineData("rune@100 rune2@101 rune@102 rune@103 rune@104", "Rune", "")]
    [InlineData("rune@100 rune@101 rune@102 rune@103 rune@104 rune2", "Rune", "EquipChangeRecommand/uid:6")]
    [InlineData("rune@100 rune2@101 rune2@102 rune2@103 rune rune rune", "Rune", "EmptyEquipSlot/104 Compose/uid:4")]
    [InlineData("relicx3 goldx200", "Relic", "Levelup/6")]
    [InlineData("relicx2 goldx200", "Relic", "")]
    [InlineData("relicx3 goldx199", "Relic", "")]
    public void Paths_tell_what_can_be_done(string bag, string group, string expected)
    {
        // A stronger item matters only if levels do not outweigh it. A bow at level 9 has 180
        // against 170 for a new bow2, or 190 against 187 if the first level counts too, so no
        // change is proposed. For pets, level 9 gives 0.18 against 0.2, and level 12 gives 0.21.
        using var tables = Tables();
        using var world = new World();
        var data = GameDataManager.Instance.data;
        var quessa = new DB_Character { CharacterUID = 1, HeroType = (int)EHeroType.eQuessa, IsOpen = true };
        data.account.character.characters.Add(quessa);
        data.account.accountEquip.SetInventory(data.inventory);
        // The uid is the place in the bag counted from 1, so "uid:2" in a case means the second
        // item. "Levelup/6" instead names the relic by its item ID, as its uid would be 1.
        foreach (var item in bag.Split(' ')) data.inventory.items.Add(Make(item, data.inventory.items.Count + 1));
        var paths = GuidePathManager.Instance;
        world.Step();
        // The slash keeps out groups whose names merely begin alike. It is cut off again with the
        // group name before comparing.
        var ofGroup = paths.activeGuides.Where(path => path.StartsWith(group + "/"));
        Assert.Equal(expected, string.Join(' ', ofGroup.Select(path => path[(group.Length + 1)..])));
    }

    [Theory]
    [InlineData("PostBox", 2)]
    [InlineData("PostBox/5", 1)]
    [InlineData("PostBox/56", 0)]
    [InlineData("PostBox/", 0)]
    [InlineData("Post", 0)]
    [InlineData("", 0)]
    public void A_path_stands_for_all_that_go_on_from_it(string asked, int found)
    {
        using var world = new World();
        var paths = GuidePathManager.Instance;
        foreach (var path in new[] { "PostBox/5", "PostBox/6", "PostBoxes" }) paths.AddPath(path);
        // A path matches itself and what follows after a slash, in whole parts: "PostBox" finds
        // the two below it but not "PostBoxes", and "PostBox/56" does not find "PostBox/5".
        Assert.Equal(found, paths.FindPathCount(asked));
        // Removing follows the same rule, so both paths below go and the similar name stays.
        paths.RemovePath("PostBox");
        Assert.Equal(["PostBoxes"], paths.activeGuides);
    }

    [Fact]
    public void A_dot_follows_its_tag_and_the_next_account()
    {
        using var tables = Tables();
        using var world = new World();
        var dot = new SceneObject("dot");
        var badge = new SceneObject("badge").Add<GuideRedDot>();
        badge.activeIf = ["PostBox/{uid}"];
        badge.activeObject = dot;
        var data = GameDataManager.Instance.data;
        // The post is due for deletion a day after the tables' own time, so it still counts as
        // present.
        data.account.postBox.accountPosts.Add(new() { PostUID = 5, DeltionDate = tables.Now.AddDays(1) });
        data.dfPostBoxChange.Dirty();
        world.Step(2);
        // The tag {uid} is not replaced yet, so the badge asks for a path that does not exist.
        // Once the tag stands for 5, it asks for PostBox/5.
        Assert.False(dot.Active);
        badge.SetReplacer("{uid}", "5");
        world.Step(2);
        Assert.True(dot.Active);
        // The new account has no post, and the change is signalled on the new data object. The dot
        // goes out only if the paths follow the manager's current data instead of the object they
        // began with.
        GameDataManager.Instance.data = new();
        GameDataManager.Instance.data.dfPostBoxChange.Dirty();
        world.Step(2);
        Assert.False(dot.Active);
    }
}
