namespace Velmora.Battle;

/// <summary>On a record's links: the members that it reads through them. A link to any other would do nothing.</summary>
public sealed class LinksAttribute(params string[] members) : FieldRuleAttribute
{
    public override IEnumerable<string> FindMistakes(object value) =>
        from link in ((EntityParameterLinkInfoList)value).lst
        where !members.Contains(link.referenceMember)
        select $"\"{link.referenceMember}\" can't be linked here. There are: {string.Join(", ", members)}";
}
