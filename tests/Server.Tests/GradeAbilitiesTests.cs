/*
 * Tests the random abilities that equipment gets, once when its grade is raised and once when an
 * ability is replaced. Raise does the first in bulk: it gives the player pieces and materials,
 * raises each piece and returns the abilities rolled, of which the test counts the good ones with
 * and without an assist item. The other test replaces one ability again and again. Both read the
 * results from the client's copy, which the answers keep current.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;

namespace Velmora.Server.Tests;

public sealed class GradeAbilitiesTests : IDisposable
{
    /// <summary>
    /// The number of raises that are tried. A second roll adds a quarter
    /// to the part of good ones; at this number, chance adds about 0.04.
    /// </summary>
    const int Raises = 300;

    readonly TestServer server = new(allowCheats: true);
    readonly TestClient player;

    public GradeAbilitiesTests()
    {
        player = new(server);
        player.SignIn();
    }

    public void Dispose() => server.Dispose();

    static ItemInfoManager Items => GameInfoManager.Instance.item;

    [Theory]
    [InlineData(eBoots, eMagic)]
    [InlineData(eSubWeapon, eUnique)]
    [InlineData(eWeapon, eLegend)]
    public void An_assist_item_brings_good_abilities_more_often(EEquipType slot, EItemGrade grade)
    {
        var info = Items.table.GetCurrent().Values
            .First(item => item.ItemType == EItemType.eEquip && item.EquipType == slot);
        var usual = GameInfoManager.Instance.ability.GetAbilityInfos(info.EquipCharacter, slot)!
            .FindAll(ability => ability.Grade == grade);

        int plain = Raise(info, grade, assisted: false).Count(IsGood);
        int assisted = Raise(info, grade, assisted: true).Count(IsGood);
        // The margin is 300 / 15 = 20. If half of the plain rolls are good, about 150, a second
        // roll makes it three quarters, about 225, well above the 170 that must be passed. The
        // rest is room for chance.
        Expect.Above(plain + Raises / 15, assisted);

        // What counts as good depends on the grade: for magic a value above the first row's
        // Param1, for unique a Param1 of exactly 2, and for legend any ability but the one whose
        // row has the highest Param1.
        bool IsGood(ItemGradeAbilityData roll) => grade switch
        {
            eMagic => roll.Param0 > usual[0].Param1,
            eUnique => roll.Param1 == 2,
            _ => roll.Param0 != usual.MaxBy(row => row.Param1)!.Param0,
        };
    }

    [Theory]
    [InlineData(eBoots, eMagic)]
    [InlineData(eSubWeapon, eUnique)]
    [InlineData(eWeapon, eLegend)]
    public void A_lock_never_brings_back_the_ability_that_leaves(EEquipType slot, EItemGrade grade)
    {
        const int Locks = 100;
        var release = Items.GetItemReleaseAbilityInfo(slot, grade)!;
        // Gives the material for all 100 rounds in advance, so that none of them fails for want of
        // it.
        player.GiveItem(release.MaterialID, Locks * release.MaterialCount, release.MaterialGrade);
        var info = Items.table.GetCurrent().Values
            .First(item => item.ItemType == EItemType.eEquip && item.EquipType == slot);
        player.GiveItem(info.ID, 1, grade);
        var bag = player.Copy.inventory;
        var piece = bag.FindItemByID(info.ID, grade)!;
        // The pick is random, so a single round could miss a repeat by luck; a hundred make that
        // unlikely.
        for (int i = 0; i < Locks; i++)
        {
            // The text is kept before asking, because the answer changes this same piece in the
            // client's copy.
            string old = piece.GetGradeAbility(grade)!.DB_String;
            var material = bag.FindItemByID(release.MaterialID, release.MaterialGrade)!;
            player.Ask<NEW_ITEM_ABILITY_ACK>(
                new NEW_ITEM_ABILITY_REQ { uidTarget = piece.ItemUID, uidMaterial = material.ItemUID }).Good();
            Assert.NotEqual(old, piece.GetGradeAbility(grade)!.DB_String);
        }
    }

    List<ItemGradeAbilityData> Raise(ItemInfo info, EItemGrade to, bool assisted)
    {
        player.GiveItem(info.ID, Raises, to - 1);
        // Takes the last 300 found, counting on new pieces being added at the end. With fewer than
        // 300 the range would throw.
        var pieces = player.Copy.inventory.FindItemsByID(info.ID, to - 1)[^Raises..];
        var recipe = Items.GetCraftInfo(pieces[0])!;
        foreach (var material in recipe.listMaterial!)
            player.GiveItem(material.Material_ItemID, Raises * material.Material_ItemCount);
        // Value throws if there is no assist item for this piece, so the test stops here rather
        // than comparing two plain series.
        var (assist, count) = Items.GetGradeUpAssist(pieces[0])!.Value;
        if (assisted) player.GiveItem(assist, Raises * count);

        foreach (var piece in pieces)
            player.Ask<ITEM_GRADE_UP_ACK>(new ITEM_GRADE_UP_REQ
            {
                equipItemUID = piece.ItemUID, craftID = recipe.ID, useAssistItem = assisted,
            }).Good();
        // The pieces are the same objects as before the raises, now with the ability of the new
        // grade.
        return pieces.ConvertAll(piece => piece.GetGradeAbility(to)!);
    }
}
