using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Whom a skill or emitter gathers around a point, the nearest first.</summary>
[ContentKind]
public class TargetingInfo
{
    /// <summary>Searches among the objects that the user has spawned under this name; empty = among units.</summary>
    [Authored] public string alias = "";

    /// <summary>The most targets that are gathered; below 1 = all.</summary>
    [Authored] public int count = 1;

    /// <summary>How far from the point a target may be; 0 or less = anywhere.</summary>
    [Authored] public float radius = 3;

    /// <summary>Which units are gathered, as seen from the user. With eNone nobody is found.</summary>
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
