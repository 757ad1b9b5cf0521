using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What stands at an arena's far edge: the gate, the devil, and the sign that a boss comes next.</summary>
/// <param name="wall">The wall that shuts the passage to the gate.</param>
public sealed class FarEdge(Stage stage, SceneObject wall)
{
    public const string GatePath = "GameCommon/NPC/StageGate";
    public const string DevilPath = "GameCommon/NPC/DevilShop";
    public const string BossSignPath = "Effect/Prefabs/Common/fx_BossStage_Gate";

    /// <summary>The factor by which the open gate makes the move area deeper.</summary>
    const float OpenedDepth = 1.3f;

    const float BossSignHeight = 3.5f;

    static readonly (string Word, Stage.EStageSize Size, float SignZ)[] sizes =
    [
        ("Big", Stage.EStageSize.eBig, 15),
        ("Middle", Stage.EStageSize.eMiddle, 12),
        ("Small", Stage.EStageSize.eSmall, 8.5f),
    ];

    SceneObject? bossSign;

    public Stage.EStageSize Size { get; private set; }
    public Velmora_StageGate? Gate { get; private set; }
    public Velmora_DevilShop? Devil { get; private set; }

    public void SpawnStageGate() => Gate = PlaceAsleep(GatePath, BeyondFarEdge(0.5f))?.Get<Velmora_StageGate>();

    /// <summary>Opens the gate. The move area grows through it, while its near edge stays where it is.</summary>
    public void OnShowNextStageGate(GameEventSystem.EventInfo? info)
    {
        if (!wall.Active) return;
        wall.Active = false;
        var area = stage.moveArea;
        float addedDepth = area.Bounds.Size.Z * (OpenedDepth - 1);
        area.Placement.LocalScale *= new Vector3(1, 1, OpenedDepth);
        area.Position += Vector3.UnitZ * (addedDepth / 2);
        Gate?.ShowGate();
    }

    public void SpawnDevilShop(GameEventSystem.EventInfo? info)
    {
        if (Devil || PlaceAsleep(DevilPath, BeyondFarEdge(0)) is not { } devil) return;
        // The devil takes the place of the boss's sign.
        bossSign?.Active = false;
        devil.Active = true;
        Devil = devil.Get<Velmora_DevilShop>();
        Devil?.Show();
    }

    /// <summary>In the stage before a boss: finds out the arena's size, and hangs up the boss's sign.</summary>
    public void _CalcStageSizeAndSpawnBossFx()
    {
        // Where every stage has a boss, the sign tells nothing, and would hang in front of his face.
        bool hasBoss = StageSpawnManager.listEntityBoss.Count > 0;
        if (hasBoss || !IsBeforeBoss(GameDataManager.Instance.data.playData)) return;
        string map = stage.Object.FindChildByName("Map_", bMatchAll: false)?.Name ?? "";
        (_, Size, float z) = Array.Find(sizes, size => map.Contains(size.Word));
        bossSign = PlaceAsleep(BossSignPath, new(0, BossSignHeight, z));
        bossSign?.Active = true;
    }

    static bool IsBeforeBoss(StagePlayData run)
    {
        var stages = GameInfoManager.Instance.stage.GetStageGroup(run.DungeonType);
        if (stages?.dungeonDef is not { } dungeon) return false;
        return dungeon.IsSpecial
            ? run.stage + 1 == stages.GetTotalStageCount(run.difficulty, run.world)
            : run.worldDisplayStageNo + 1 == Chapter.Length;
    }

    Vector3 BeyondFarEdge(float distance)
    {
        var area = stage.moveArea.Bounds;
        return area.Centre + Vector3.UnitZ * (area.Size.Z / 2 + distance);
    }

    SceneObject? PlaceAsleep(string path, Vector3 position)
    {
        var copy = ResourceManager.LoadOrCache<SceneObject>(path, true)?.CopyAsleep(stage.Object);
        copy?.Placement.Position = position;
        return copy;
    }
}
