using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

// A run that was broken off waits to be gone on with.
public sealed partial class Velmora_Lobby
{
    static void OfferToContinue()
    {
        var run = GameDataManager.Instance.data.playData;
        if (!run.IsValid()) return;
        if (run.DungeonType == DungeonType.NONE) Debug.LogError("Continue Game Error.");
        else if (run.startData.bossInfiniteBattle) Abandon();
        else UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo")?.SetData(new("이어하기 메시지", NameOf(run.startData), run.stage), GoOn, Abandon);
    }

    /// <summary>As in "Corvane 1 - 2", or the name of the dungeon.</summary>
    static object NameOf(StagePlayData.StartData run)
    {
        var dungeon = GameInfoManager.Instance.stage.GetStageGroup(run.DungeonType)?.dungeonDef;
        return dungeon is { DungeonType: not DungeonType.WORLD } other ? new LocalizedKeyArgs(other.nameKey)
            : LocalizedKeyArgs.FormatArgs("{0} {1} - {2}", LocalizedKeyArgs.FromEnum(run.eWorld), (int)run.eWorld + 1, run.chapterNo);
    }

    /// <summary>The server knows where.</summary>
    static void GoOn() => ClientSession.Instance.Send_PLAY_GAME_REQ(
        bBossOnly: false, newGame: false, DungeonType.NONE, EDifficulty.eEnd, EWorld.eEnd, chapterNo: -1, uidChar: 0, activeSkill: 0);

    static void Abandon() => ClientSession.Instance.Send_DELETE_GAME_PLAYDATA_REQ();
}
