using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What stands at the far edge: the gate, the devil, and the sign that a boss comes next.</summary>
public sealed partial class Stage
{
    public enum EStageSize { eNone, eSmall, eMiddle, eBig }

    public const string GatePath = "GameCommon/NPC/StageGate";
    public const string DevilPath = "GameCommon/NPC/DevilShop";
    public const string BossSignPath = "Effect/Prefabs/Common/fx_BossStage_Gate";

    /// <summary>The open gate makes the move area this much deeper.</summary>
    const float OpenedDepth = 1.3f;

    const float BossSignHeight = 3.5f;

    static readonly (string Word, EStageSize Size, float SignZ)[] sizes =
        [("Big", EStageSize.eBig, 15), ("Middle", EStageSize.eMiddle, 12), ("Small", EStageSize.eSmall, 8.5f)];

    /// <summary>Known only in the stage before a boss.</summary>
    public EStageSize eStageSize { get; private set; }

    /// <summary>Hidden until the stage is won.</summary>
    public Velmora_StageGate? gate { get; private set; }

    public Velmora_DevilShop? devilShop { get; private set; }

    SceneObject? bossSign;

    void SpawnStageGate() => gate = PlaceAsleep(GatePath, BeyondFarEdge(0.5f))?.Get<Velmora_StageGate>();

    /// <summary>The move area grows through the gate; its near edge stays where it is.</summary>
    void OnShowNextStageGate(GameEventSystem.EventInfo? info)
    {
        if (!topWall.Active) return;
        topWall.Active = false;
        float addedDepth = moveArea.Bounds.Size.Z * (OpenedDepth - 1);
        moveArea.Placement.LocalScale *= new Vector3(1, 1, OpenedDepth);
        moveArea.Position += Vector3.UnitZ * (addedDepth / 2);
        gate?.ShowGate();
    }

    void SpawnDevilShop(GameEventSystem.EventInfo? info)
    {
        if (devilShop || PlaceAsleep(DevilPath, BeyondFarEdge(0)) is not { } devil) return;
        // He stands where the sign hangs, and has more to say.
        bossSign?.Active = false;
        devil.Active = true;
        devilShop = devil.Get<Velmora_DevilShop>();
        devilShop?.Show();
    }

    void _CalcStageSizeAndSpawnBossFx()
    {
        // Where every stage has a boss, the sign tells nothing, and would hang in front of his face.
        bool hasBoss = StageSpawnManager.listEntityBoss.Count > 0;
        if (hasBoss || !IsBeforeBoss(GameDataManager.Instance.data.playData)) return;
        string map = Object.FindChildByName("Map_", bMatchAll: false)?.Name ?? "";
        (_, eStageSize, float z) = Array.Find(sizes, size => map.Contains(size.Word));
        bossSign = PlaceAsleep(BossSignPath, new(0, BossSignHeight, z));
        bossSign?.Active = true;
    }

    static bool IsBeforeBoss(StagePlayData run)
    {
        var stages = GameInfoManager.Instance.stage.GetStageGroup(run.DungeonType);
        if (stages?.dungeonDef is not { } dungeon) return false;
        return dungeon.IsSpecial
            ? run.stage + 1 == stages.GetTotalStageCount(run.difficulty, run.world)
            : run.worldDisplayStageNo + 1 == StageInfoManager.StagesOfChapter;
    }

    Vector3 BeyondFarEdge(float distance)
    {
        var area = moveArea.Bounds;
        return area.Centre + Vector3.UnitZ * (area.Size.Z / 2 + distance);
    }

    SceneObject? PlaceAsleep(string path, Vector3 position)
    {
        var copy = ResourceManager.LoadOrCache<SceneObject>(path, true)?.CopyAsleep(Object);
        copy?.Placement.Position = position;
        return copy;
    }
}
