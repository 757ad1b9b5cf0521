namespace Velmora.Battle;

/// <summary>Sets down named points. It does not ask its condition.</summary>
[ContentKind]
public sealed class TimeScript_SpawnAnchor : TimeScriptBase
{
    [Authored] public AnchorInfo anchor = new();

    /// <summary>One anchor at each of these places.</summary>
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
