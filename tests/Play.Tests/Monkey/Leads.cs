using Velmora.Data;
using Velmora.Screens;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>Gifts and short cuts that bring the monkey where chance alone would take days.</summary>
sealed class Leads(Runner player, Random dice, Diary diary)
{
    static readonly DungeonType[] dungeons = [DungeonType.WORLD, DungeonType.SURVIVAL, DungeonType.ELITE, DungeonType.RANKGAME];
    static readonly EHeroType[] heroes = [EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor];

    /// <summary>Everything is open, and the bag holds some of everything.</summary>
    public void MakeRich()
    {
        player.OpenAll();
        player.ReachLevel(20);
        player.Give(ItemInfoManager.ITEMID_GOLD, 5_000_000);
        player.Give(ItemInfoManager.ITEMID_CASH, 50_000);
        foreach (var item in GameInfoManager.Instance.item.table.GetCurrent().Values.ToList())
        {
            var grade = item.ItemMinGrade;
            if (item.ItemType == EItemType.eEquip) grade = (EItemGrade)Math.Max((int)grade, dice.Next(5));
            int amount = item.ItemType switch
            {
                EItemType.eMaterial or EItemType.eRelic => 500,
                EItemType.eComsumption or EItemType.eSelectBox => 2,
                EItemType.eEquip or EItemType.eRune when dice.Next(4) == 0 => 3,
                _ => 0,
            };
            if (amount > 0) player.Cheat("Velmora_AddItem", new { itemid = item.ID, amount, grade });
        }
    }

    /// <summary>A run of any kind, with any hero.</summary>
    public void IntoBattle()
    {
        var party = heroes.ToArray();
        dice.Shuffle(party);
        var dungeon = dice.Pick(dungeons);
        diary.Note($"led into {dungeon} with {party[0]}");
        player.Cheat("Velmora_AddTicket", new { amount = 10 });
        player.Begin(dungeon, chapter: dungeon == DungeonType.WORLD ? dice.Next(1, 4) : 1, party: party);
    }

    /// <summary>A win brings boxes, letters, done tasks, and in time a new world and a new hero.</summary>
    public void ToABoss()
    {
        diary.Note("led to a boss");
        int cleared = Game.data.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1);
        if (Game.currentChar.IsEnablePlay) player.BeginAtBoss(Math.Clamp(cleared + 1, 1, 5));
    }
}
