namespace Velmora.Battle;

/// <summary>Sets down named points. This step always acts, whatever its condition.</summary>
[ContentKind]
public sealed class TimeScript_SpawnAnchor : TimeScriptBase
{
    [Authored] public AnchorInfo anchor = new();

    /// <summary>The places of the anchors: one is set down at each.</summary>
    [Authored] public List<RelativeTransform> createTransforms = [];

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        if (string.IsNullOrWhiteSpace(anchor.aliasInfo.alias))
        {
            Debug.LogError("Anchor 에 별칭을 넣어주세요.");
            return true;
        }

        foreach (var place in createTransforms)
            BattleAnchor.CreateInstance(script.transform, anchor, place, script.skillUseData);
        return true;
    }
}
