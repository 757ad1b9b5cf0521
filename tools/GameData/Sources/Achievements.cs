/*
 * Turns a list of achievement rows into table entries, one for each target, with texts and a gift
 * of gems. The outer Write numbers the rows as groups and walks through their targets; the inner
 * one builds the id, the reward and the texts of a single step. Ids follow from positions in the
 * list, so the order of the rows is part of the data.
 */
using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.GameData;

/// <summary>Achievements: a row of steps for everything that is counted.</summary>
static class Achievements
{
    /// <summary>Gems for each step of a row.</summary>
    static readonly int[] gems = [10, 15, 20, 30, 40, 60, 80, 120];

    /// <param name="Once">The English text for a target of 1.</param>
    sealed record Row(
        AchieveInfo.AchieveActionType Action, int[] Targets, Localized Name, Localized About, string? Once = null)
    {
        /// <summary>
        /// For a target of 1, the English text is replaced as a whole to avoid a plural, while the
        /// Korean one only gets its number filled in. That looks for exactly "{0}", so a row with
        /// Once can't use "{0:N0}" in Korean. Other targets keep their placeholder.
        /// </summary>
        public Localized AboutFor(int target) =>
            target == 1 && Once is not null ? new(Once, About.KO.Replace("{0}", "1")) : About;
    }

    /// <summary>
    /// Add new rows at the end: one put in between shifts the group and ids of all that follow. A
    /// row can have at most as many targets as there are entries in gems, or Write fails on the
    /// index.
    /// </summary>
    static readonly Row[] all =
    [
        new(eKillMonster, [100, 500, 2000, 5000, 12000, 30000, 80000, 200000], ("Bad Neighbour", "못된 이웃"),
            ("Beat {0:N0} foes", "적 {0:N0}마리 물리치기")),
        new(eDungeonClear, [1, 5, 15, 40, 100, 200, 400, 800], ("Home for Dinner", "저녁 전에 귀가"),
            ("Win {0} adventures", "모험에서 {0}번 이기기"), "Win an adventure"),
        new(eAccountLevel, [5, 10, 15, 20, 30, 40, 55, 70], ("Growing Up", "어른이 된다는 것"),
            ("Reach account level {0}", "계정 레벨 {0} 달성하기")),
        new(eCharacterLevel, [5, 10, 15, 20, 25, 30, 40, 50], ("Big Shoes", "커다란 신발"),
            ("Raise a hero to level {0}", "영웅 한 명을 레벨 {0}까지 키우기")),
        new(eAccountAbility, [3, 10, 20, 35, 50, 75, 100, 150], ("Green Thumb", "초록 엄지"),
            ("Learn {0} levels of talents", "재능 레벨 합계 {0} 달성하기")),
        new(eEnchant, [5, 25, 75, 150, 300, 600, 1000, 2000], ("Hit It Again", "한 번 더 두드려"),
            ("Level up gear {0:N0} times", "장비 레벨 {0:N0}번 올리기")),
        new(eSellItem, [5, 25, 75, 200, 400, 800, 1500, 3000], ("Spring Cleaning", "봄맞이 대청소"),
            ("Take {0:N0} things apart", "물건 {0:N0}개 분해하기")),
        new(eRuneCompose, [1, 5, 15, 30, 60, 120, 200, 350], ("Three Become One", "셋이 하나로"),
            ("Join runes {0} times", "룬 {0}번 합치기"), "Join runes once"),
        new(eBuyRune, [1, 5, 15, 30, 60, 120, 200, 350], ("Rattle, Rattle", "달그락달그락"),
            ("Buy {0} pouches of runes", "룬 주머니 {0}개 사기"), "Buy a pouch of runes"),
        new(eGacha, [1, 5, 15, 30, 60, 120, 200, 350], ("Rummager", "뒤적뒤적 전문가"),
            ("Rummage {0} times", "{0}번 뒤적거리기"), "Rummage once"),
        new(eBuyAvatar, [1, 2, 3, 4, 5, 6, 7, 8], ("Nothing to Wear", "입을 게 없어"),
            ("Buy {0} costumes", "의상 {0}벌 사기"), "Buy a costume"),
        new(eSurvivalPlay, [1, 5, 15, 30, 60, 100, 150, 250], ("Night Owl", "올빼미족"),
            ("Spend {0} Long Nights", "긴 밤 {0}번 보내기"), "Spend a Long Night"),
        new(eElitePlay, [1, 5, 15, 30, 60, 100, 150, 250], ("Unwelcome Guest", "불청객"),
            ("Visit the champions {0} times", "챔피언을 {0}번 찾아가기"), "Visit the champions"),
    ];

    public static void Write(Tables to)
    {
        foreach (var (no, row) in all.Index())
            foreach (var (step, target) in row.Targets.Index())
                Write(to, row, group: no + 1, step, target);
    }

    static void Write(Tables to, Row row, long group, int step, int target)
    {
        // The third target of the second row, 15 adventures won, gets 2 * 100 + 2 + 1 = 203. That
        // leaves room for 99 steps in a group before ids run into the next.
        long id = group * 100 + step + 1;
        to.Achieve.Add(new AchieveInfo
        {
            ID = id, GroupID = group, Order = step + 1, ActionType = row.Action, Param0 = target,
            RewardStringKey = Rewards.Gift(to, Money.Gems, gems[step]),
        });
        // The steps of a row share one name, but each needs its own key because the keys are built
        // from the id.
        to.Say($"{id}_AchieveName", row.Name);
        to.Say($"{id}_AchieveDesc", row.AboutFor(target));
    }
}
