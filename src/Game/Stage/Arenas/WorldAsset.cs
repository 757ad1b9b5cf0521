namespace Velmora.Stage;

/// <summary>A world as a data asset. Its stages come from the stage table, so it makes none itself.</summary>
public sealed class WorldAsset : DataAsset
{
    /// <summary>How many stages the world has.</summary>
    [Authored] public int stageCount;

    public SceneObject? SpawnStage(int stageNo) => null;
}
