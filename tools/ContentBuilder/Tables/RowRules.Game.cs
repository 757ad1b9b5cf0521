/*
 * Checks that the tables hold the rows, rewards and texts listed here, and that each hero can be
 * played. CheckGame runs the fixed lists through the lookups and passes the results to Demand,
 * which tells of those that are not null. It then calls CheckHero for each row of the unit table.
 * When the game asks for another fixed id or key, add it to the matching list.
 */
using Velmora.Data;
using static Velmora.Data.ItemInfoManager;

namespace Velmora.ContentBuilder.Tables;

// These rules are about what the game's own code asks for by name.
sealed partial class RowRules
{
    static readonly long[] items =
    [
        ITEMID_TICKET, ITEMID_CASH, ITEMID_GOLD, ITEMID_PLAYTICK_PAYBACK, ITEMID_INFINITEBATTLE_TICKET,
        ITEMID_DAILY_MISSION_TICKET, ITEMID_ATTENDANCE_TICKET, ITEMID_ATTENDANCE_SUM,
        ITEMID_BATTLEPASS_CASH_TICKET, TIME_REWARD_TICKET_ID,
        ITEMID_ADS_ROULETTE_TICKET, CARD_SELECT_AD_TICKET_ITEMID, ITEMID_ADS_MERCHANT_TICKET,
    ];

    static readonly long[] counters = [AUTO_RECHARGE_ID_DAILY_QUEST, AUTO_RECHARGE_ID_BINGO_RESET_ENABLE];

    static readonly string[] abilities =
        ["CommonRedHeart", "CommonBlueHeart", "EliteRedRing", "DevilCost", "ForceRevival", "StartSkill"];

    /// <summary>
    /// Beginnings of keys only: RewardsOfWorlds puts the world's number behind each.
    /// </summary>
    static readonly string[] rewardsOfWorld = ["보스드롭_장비_월드", "월드던전_기타_월드", "몬스터드롭_월드"];

    static readonly string[] rewards =
    [
        "몬스터드랍_서바이벌_주문서", "몬스터드랍_서바이벌_룬", "몬스터드랍_서바이벌_펫",
        "몬스터드랍_정예던전_스킬강화주문서", "몬스터드랍_정예던전_장비주문서",
        "시간보상:스크롤", "시간보상:승급재료",
        "Bingo3x3_Cell_0", "Bingo3x3_Bingo_1",
    ];

    void CheckGame()
    {
        const string Rules = "the game's rules";
        // The text is passed as the field's name; otherwise the message would begin with the name
        // of the lambda's argument, which tells the reader nothing.
        Demand("Item", items.Select(id => names.Item(id, Rules)));
        Demand("AutoRechargeItem", counters.Select(id =>
            Unless(tables.autoRechargeItem.table.Find(id) is not null, $"there is no row {id}")));
        // These are looked up by asset type, not by id, and one row of the type is enough.
        Demand("Ability", abilities.Select(type =>
            Unless(tables.ability.table.GetCurrent().Values.Any(a => a.AssetType == type), $"there is no {type}")));
        Demand("reward", rewards.Concat(RewardsOfWorlds()).Select(key => names.Reward(key, Rules)));
        Demand("stat", [names.Stat("악마와의 거래")]);
        // Both enumerations name the value that closes them, and NamesOf stops short of it.
        Demand("Item", NamesOf(EStatCategory.eEnd).Concat(NamesOf(EItemGrade.eEnd)));

        foreach (var hero in tables.unit.table.GetCurrent().Values) CheckHero(hero.HeroType);
    }

    /// <summary>
    /// A hero needs an active skill that is open at level 1, at least one skill each for swipe and
    /// double tap, a play ticket, and a mission that brings him.
    /// </summary>
    void CheckHero(EHeroType hero)
    {
        var abilities = tables.ability;
        var missions = tables.quest.GetRewardHeroMission();
        Demand("Ability",
        [
            Unless(abilities.GetActiveSkill(hero).Exists(skill => skill.openLevel == 1),
                $"{hero} has no skill from the start"),
            Unless(abilities.GetSwipeSkill(hero).Count > 0 && abilities.GetDoubleTapSkill(hero).Count > 0,
                $"{hero} has no skill for a swipe or a double tap"),
        ]);
        // An id of 0 means that no ticket was found.
        Demand("Item", [Unless(tables.item.GetHeroPlayTicketID(hero) != 0, $"{hero} has no play ticket")]);
        // eQuessa is exempt: this hero needs no mission as a source.
        Demand("worldclearmission",
        [
            Unless(hero == EHeroType.eQuessa || missions.Exists(mission => mission.rewardHero == hero),
                $"nothing brings {hero}"),
        ]);
    }

    /// <summary>
    /// Range takes a count, so the worlds run from 1 to one past the last normal one: if that is 5,
    /// keys are built for worlds 1 to 6, three for each.
    /// </summary>
    IEnumerable<string> RewardsOfWorlds() =>
        from world in Enumerable.Range(1, (int)tables.stage.GetLastWorld(DungeonType.WORLD, EDifficulty.eNormal) + 1)
        from key in rewardsOfWorld
        select key + world;

    /// <summary>Checks that each value of an enumeration has a text by which players know it.</summary>
    IEnumerable<string?> NamesOf<T>(T end) where T : struct, Enum =>
        from value in Enum.GetValues<T>()
        where value.CompareTo(end) < 0
        select names.Text($"{typeof(T).Name}.{value}.Name", Title);

    /// <summary>Tells of something that a table lacks, at its first row.</summary>
    void Demand(string file, IEnumerable<string?> mistakes)
    {
        // Queries are lazy, so their lookups run as this loop reads them. Row 0 is told because
        // something missing has no row of its own.
        foreach (var mistake in mistakes)
            if (mistake is not null) tell(file, 0, mistake);
    }
}
