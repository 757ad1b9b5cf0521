using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

// The offer to continue an unfinished run.
public sealed partial class Velmora_Lobby
{
    static void OfferToContinue()
    {
        var run = GameDataManager.Instance.data.playData;
        if (!run.IsValid()) return;
        if (run.DungeonType == DungeonType.NONE) Debug.LogError("Continue Game Error.");
        else if (run.startData.bossInfiniteBattle) Abandon();
        else MessageBoxes.Ask(new("이어하기 메시지", NameOf(run.startData), run.stage), GoOn, Abandon);
    }

    /// <summary>As in "Corvane 1 - 2", or the name of the dungeon.</summary>
    static object NameOf(StagePlayData.StartData run)
    {
        var dungeon = GameInfoManager.Instance.stage.GetStageGroup(run.DungeonType)?.dungeonDef;
        if (dungeon is { DungeonType: not DungeonType.WORLD } other) return new LocalizedKeyArgs(other.nameKey);
        var world = LocalizedKeyArgs.FromEnum(run.eWorld);
        return LocalizedKeyArgs.FormatArgs("{0} {1} - {2}", world, (int)run.eWorld + 1, run.chapterNo);
    }

    /// <summary>The request names no stage: the server has the saved run.</summary>
    static void GoOn() => ClientSession.Instance.Send_PLAY_GAME_REQ(
        bBossOnly: false, newGame: false, DungeonType.NONE, EDifficulty.eEnd, EWorld.eEnd,
        chapterNo: -1, uidChar: 0, activeSkill: 0);

    static void Abandon() => ClientSession.Instance.Send_DELETE_GAME_PLAYDATA_REQ();
}
