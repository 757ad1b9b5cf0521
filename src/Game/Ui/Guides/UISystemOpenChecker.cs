using Velmora.Account;

namespace Velmora.Ui;

/// <summary>Shows parts of a screen only once a feature is open, see <see cref="UIGuideFocus.IsSystemOpen"/>.</summary>
public sealed class UISystemOpenChecker : UiComponent
{
    /// <summary>The name of the guide that opens the feature.</summary>
    [Authored] public string guideName = "";

    /// <summary>Objects that are shown while the feature is open.</summary>
    [Authored] public List<SceneObject> activeObjects = [];

    /// <summary>Objects that are shown while the feature is locked.</summary>
    [Authored] public List<SceneObject> deactiveObjects = [];

    /// <summary>The text that tells from which level on the feature is open; none = nothing tells.</summary>
    [Authored] public Text? disableText;

    readonly ZDataFlagChecker dcAccount = new(-1);
    bool bComplete;

    protected override void OnCreated() => Check();

    protected override void OnFrame()
    {
        if (!bComplete) Check();
    }

    /// <summary>Shows a tooltip above the locked feature that says when it opens. For its click.</summary>
    /// <param name="nameKey">Key of the feature's name.</param>
    [Bindable] public void TellWhenItOpens(string nameKey) => TellWhenItOpens(guideName, nameKey, Placement);

    /// <summary>Shows that tooltip above any other control that leads to the locked feature.</summary>
    public static void TellWhenItOpens(string guideName, string nameKey, RectPlacement control)
    {
        if (UIGuideFocus.IsSystemOpen(guideName, out var guide) || guide is null) return;
        Explain(new(nameKey), Words(guide, "SystemOpensAt", "SystemOpensAfterRun"), control);
    }

    /// <summary>Shows a tooltip above a locked control.</summary>
    public static void Explain(LocalizedKeyArgs heading, LocalizedKeyArgs why, RectPlacement control)
    {
        var kind = UITooltipRoot.ETooltipType.eSimpleText;
        var tooltip = UISystem.Instance.ShowTooltip<UITooltipBase>(kind, new TextTooltip(heading, why), control);
        tooltip?.SetEdgePosition(control, Edge.Top, 0);
    }

    void Check()
    {
        bComplete = UIGuideFocus.IsSystemOpen(guideName, out var guide);
        foreach (var o in activeObjects) o.Active = bComplete;
        foreach (var o in deactiveObjects) o.Active = !bComplete;
        if (bComplete || guide is null || !disableText) return;
        if (!dcAccount.Check(GameDataManager.Instance.data.dfAccountChange)) return;
        disableText.SetKeyArgs(Words(guide, "SystemDisableLevelOrClear", "SystemOpensSoon"));
    }

    /// <summary>
    /// What the tooltip says. There is one guide a visit: a player who has the
    /// level already must not read that he lacks it, while the guide waits.
    /// </summary>
    static LocalizedKeyArgs Words(GuideActiveDataBase guide, string atLevel, string soon) =>
        guide.IsEarned ? new(soon) : new(atLevel, guide.accLevel);
}
