using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Whom a skill or emitter gathers around a point, the nearest first.</summary>
[ContentKind]
public class TargetingInfo
{
    /// <summary>Searches among the user's objects of this name instead of among units.</summary>
    [Authored] public string alias = "";

    /// <summary>How many; below 1 = all.</summary>
    [Authored] public int count = 1;

    /// <summary>How far from the point; 0 or less = anywhere.</summary>
    [Authored] public float radius = 3;

    /// <summary>Whom, as seen from the user. eNone finds nobody.</summary>
    [Authored] public TargetTeam targetTeam;

    [Authored, Links("targetCount")]
    public EntityParameterLinkInfoList parameters = new();

    public int GetCount(Entity entity) => count + (int)parameters.GetNumber(entity, "targetCount");

    /// <summary>Fills the list with the user's targets around that point.</summary>
    public void Search(
        Entity user, Vector3 around, List<TargetData> into, List<Entity>? except = null, string buffMark = "")
    {
        var processor = new EntityAITargetProcessor(user, around);
        var filter = new TargetFilter(targetTeam, radius, GetCount(user)) { lstEcept = except, buffMark = buffMark };
        if (alias == "") processor.FindMultiTarget(filter, into);
        else processor.FindMultiTargetWithAlias(alias, filter, into);
    }
}
