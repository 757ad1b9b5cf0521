/*
 * Checks dungeons, their stages and the levels of the rank game. CheckStages first holds the
 * dungeon definitions to their rules, then goes through them again to reach the stage table of
 * each. OfStage and OfSideDungeon return arrays with null for each rule that holds; the extra
 * rules for world stages and special dungeons are spread into the array of the row.
 */
using Velmora.Data;
using Velmora.Engine;
using Velmora.Stage;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckStages()
    {
        var stages = tables.stage;
        Each("SpecialDungeonDef", stages.table_SpeicalDungeonDef, dungeon =>
        [
            names.Text(dungeon.nameKey, Title),
            names.Text(dungeon.descKey, Note),
            names.Picture(dungeon.ImagePath),
            names.Item(dungeon.TicketID),
            names.Item(dungeon.RewardID1), names.Item(dungeon.RewardID2), names.Item(dungeon.RewardID3),
            Unless(Assets.Load<DungeonRuleAsset>(dungeon.RuleAssetPath) is not null, "RuleAssetPath: there is no rule"),
            .. dungeon.IsSpecial ? OfSideDungeon(dungeon) : [],
        ]);
        // DataFileName is the table name under which mistakes are told, and TableCheck.Tell opens
        // the JSON file of that name to find the row. A dungeon without a stage group or table is
        // passed over.
        foreach (var dungeon in stages.table_SpeicalDungeonDef.GetCurrent().Values)
            if (stages.GetStageGroup(dungeon.DungeonType)?.table is { } table)
                Each(dungeon.DataFileName, table, stage => OfStage(stage, dungeon.DungeonType));
        Each("RankGameLevel", stages.table_RankGameLevel, level => [names.Reward(level.Reward)]);
    }

    string?[] OfStage(StageInfo stage, DungeonType dungeon) =>
    [
        names.Picture(stage.WorldImage),
        names.Picture(stage.BossImage),
        Unless(stage is { HP_Multiple: > 0, ATK_Multiple: > 0 }, "HP_Multiple, ATK_Multiple: foes need both"),
        Unless(stage.Prefab != "" && stage.GetPrefabPath(999, null) is not null, "Prefab: there is no arena"),
        .. dungeon == DungeonType.WORLD ? OfWorldStage(stage) : [],
    ];

    /// <summary>Checks a side dungeon: it has tickets of its own, and more of them can be bought.</summary>
    string?[] OfSideDungeon(DungeonDef dungeon) =>
    [
        names.Refilled(dungeon.TicketID),
        names.Refilled(dungeon.CashPlayLimit_ItemID),
        Unless(tables.shop.table.Find(dungeon.ShopInfoID) is not null,
            $"ShopInfoID: there is no offer {dungeon.ShopInfoID}"),
    ];

    /// <summary>
    /// The boss rule works both ways: stage 20 must be a boss, since 20 % 10 is 0, and stage 13
    /// must not be one.
    /// </summary>
    string?[] OfWorldStage(StageInfo stage)
    {
        // The count covers the whole world at this difficulty, so a world of 25 stages is told at
        // each of its rows: 25 % 10 leaves 5.
        int ofWorld = tables.stage.GetTotalStageCount(DungeonType.WORLD, stage.Difficulty, stage.World);
        return
        [
            Unless((stage.StageNo % Chapter.Length == 0) == (stage.StageType == EStageType.eBoss),
                "StageType: every tenth stage is a boss, no other"),
            Unless(ofWorld % Chapter.Length == 0, "StageNo: a world has whole chapters of ten stages"),
            Unless(stage.StageNo <= FurthestStage.MostChapters * Chapter.Length,
                $"StageNo: leaderboards have room for {FurthestStage.MostChapters} chapters in a world"),
        ];
    }
}
