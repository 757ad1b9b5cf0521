using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>Gifts and short cuts that bring the monkey where chance alone would take days.</summary>
sealed class Leads(Runner player, Random dice, Diary diary)
{
    static readonly DungeonType[] dungeons =
        [DungeonType.WORLD, DungeonType.SURVIVAL, DungeonType.ELITE, DungeonType.RANKGAME];
    static readonly EHeroType[] heroes =
        [EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor];

    static readonly string[] windows =
    [
        "RankScoreQuest", "RankScoreQuest", "Friend", "DailyQuest", "Event_Bingo", "Event_Bingo",
        "BattlePass", "PostBox", "Achieve", "Attendance", "BuyTicket", "AccountLink", "Option", "RuneTab",
        "RelicTab", "SpecialDungeon", "Craft",
    ];

    static List<ItemInfo> Items => [.. GameInfoManager.Instance.item.table.GetCurrent().Values];

    static List<Chapter> Chapters => [.. Chapter.AllAt(EDifficulty.eNormal)];

    /// <summary>Opens everything, and fills the bag with some of everything.</summary>
    public void MakeRich()
    {
        player.OpenAll();
        player.ReachLevel(20);
        player.Give(ItemInfoManager.ITEMID_GOLD, 5_000_000);
        player.Give(ItemInfoManager.ITEMID_CASH, 50_000);
        foreach (var item in Items)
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

    /// <summary>Leads from the lobby to another place. Now and then it leaves the monkey where it is.</summary>
    public void Somewhere(bool isRich)
    {
        switch (dice.Next(16))
        {
            case 0 when isRich: IntoBattle(); break;
            case 1 when isRich: IntoAChapter(); break;
            case 2 or 3 when !isRich: ToTheNextBoss(); break;
            case > 5 when isRich: ToAWindow(); break;
        }
    }

    /// <summary>Opens a window whose door lies deep, with what it needs to be worth a visit.</summary>
    void ToAWindow()
    {
        string window = "UIPopup_" + dice.Pick(windows);
        diary.Note($"led to {window}");
        if (Game.data.account.dbAccount.NickName is null or "")
            ClientSession.Instance.Send_REGISTER_NICKNAME_REQ("Monkey");
        if (window == "UIPopup_RankScoreQuest" && Game.data.inventory.FindEmptySlot_TimeRewardBox())
            player.Give(dice.Pick(Items.FindAll(item => item.ItemType == EItemType.eTimeRewardBox)).ID, 1);
        player.UntilAnswered();
        UISystem.Instance.Show(window);
    }

    /// <summary>Begins a run of any kind, with any hero.</summary>
    public void IntoBattle()
    {
        var party = heroes.ToArray();
        dice.Shuffle(party);
        var dungeon = dice.Pick(dungeons);
        diary.Note($"led into {dungeon} with {party[0]}");
        player.Cheat("Velmora_AddTicket", new { amount = 10 });
        player.Begin(dungeon, party: party);
    }

    void IntoAChapter() => Into(dice.Pick(Chapters), dice.Next(Chapter.Length) + 1);

    /// <summary>
    /// Leads to the next boss. Wins open guides, pages, worlds and heroes, in the order in which a player meets them.
    /// </summary>
    void ToTheNextBoss() =>
        Into(Chapters.FirstOrDefault(chapter => !Game.data.HasCleared(chapter), Chapters[^1]), Chapter.Length);

    void Into(Chapter chapter, int stage)
    {
        diary.Note($"led to stage {stage} of chapter {chapter.Label}");
        if (Game.currentChar.IsEnablePlay) player.BeginAt(chapter.World, chapter.No, stage);
    }
}
