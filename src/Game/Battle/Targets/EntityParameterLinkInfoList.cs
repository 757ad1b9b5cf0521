namespace Velmora.Battle;

/// <summary>Adds a unit's parameter to one number of a record.</summary>
[ContentKind]
public sealed class EntityParameterLinkInfo
{
    /// <summary>Switches the link off without deleting it.</summary>
    [Authored] public bool enable = true;

    /// <summary>The number that grows, such as "range". Each record lists its own in [Links].</summary>
    [Authored] public string referenceMember = "";

    /// <summary>The name of the unit's parameter that is read.</summary>
    [Authored] public string prameterName = "unknown";

    /// <summary>What each point of the parameter adds to the number.</summary>
    [Authored] public float numberMultiplier = 1;
}

/// <summary>The links of a record. With them an ability lengthens a reach or adds a bounce.</summary>
[ContentKind]
public sealed class EntityParameterLinkInfoList
{
    /// <summary>
    /// The parameter's name with which a link reads the skill's level, on units that hold a parameter of that name.
    /// </summary>
    const string SkillLevel = "SkillLevel";

    [Authored] public List<EntityParameterLinkInfo> lst = [];

    public EntityParameterLinkInfo? Find(string member)
    {
        foreach (var link in lst)
            if (link.enable && link.referenceMember == member) return link;
        return null;
    }

    /// <summary>What the unit's parameters add to this member of the record; 0 without a link or parameter.</summary>
    public float GetNumber(Entity unit, string member, SkillUseData? use = null)
    {
        if (Find(member) is not { } link || !unit.GetParam(link.prameterName, out var parameter)) return 0;
        float number = use is not null && link.prameterName == SkillLevel ? use.skillLv : parameter.GetNumber();
        return number * link.numberMultiplier;
    }

    public EngineObject? GetObject(Entity unit, string member) =>
        Find(member) is { } link && unit.GetParam(link.prameterName, out var parameter) ? parameter.GetObject() : null;
}
