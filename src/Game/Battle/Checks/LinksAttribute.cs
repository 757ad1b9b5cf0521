namespace Velmora.Battle;

/// <summary>
/// Names the members of a record that may be linked to parameters. The record reads no other member through its links,
/// so a link to another one is a mistake.
/// </summary>
public sealed class LinksAttribute(params string[] members) : FieldRuleAttribute
{
    public override IEnumerable<string> FindMistakes(object value) =>
        from link in ((EntityParameterLinkInfoList)value).lst
        where !members.Contains(link.referenceMember)
        select $"\"{link.referenceMember}\" can't be linked here. There are: {string.Join(", ", members)}";
}
