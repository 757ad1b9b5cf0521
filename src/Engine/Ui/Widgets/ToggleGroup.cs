namespace Velmora.Engine;

/// <summary>Toggles of which one is on at a time. Inactive ones stay members.</summary>
public class ToggleGroup : Component
{
    /// <summary>The toggle that is on can be switched off again, so that none is on.</summary>
    [Authored] public bool allOffAllowed;

    readonly List<Toggle> members = [];

    /// <summary>The toggles in the order in which they joined.</summary>
    public IReadOnlyList<Toggle> Members => members;

    /// <summary>The toggle that is on; none if all are off.</summary>
    public Toggle? Chosen => members.Find(static t => t && t.Value);

    public void SetAllOff()
    {
        (bool allowed, allOffAllowed) = (allOffAllowed, true);
        foreach (var member in members.ToArray()) member.Value = false;
        allOffAllowed = allowed;
    }

    internal void Join(Toggle toggle)
    {
        if (members.Contains(toggle)) return;
        members.RemoveAll(static t => !t);
        members.Add(toggle);
    }

    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal bool MayGoOff(Toggle toggle) => allOffAllowed || members.Exists(t => t && t != toggle && t.Value);

    internal void SwitchOthersOff(Toggle chosen)
    {
        foreach (var member in members.ToArray())
            if (member && member != chosen) member.Value = false;
    }
}
