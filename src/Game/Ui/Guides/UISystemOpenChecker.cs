using Velmora.Account;

namespace Velmora.Ui;

/// <summary>Shows parts of a screen only once a feature is open, see <see cref="UIGuideFocus.IsSystemOpen"/>.</summary>
public sealed class UISystemOpenChecker : UiComponent
{
    /// <summary>The guide that opens the feature.</summary>
    [Authored] public string guideName = "";

    /// <summary>Shown while the feature is open.</summary>
    [Authored] public List<SceneObject> activeObjects = [];

    /// <summary>Shown while it is closed.</summary>
    [Authored] public List<SceneObject> deactiveObjects = [];

    /// <summary>Tells from which level on it is open.</summary>
    [Authored] public Text? disableText;

    readonly ZDataFlagChecker dcAccount = new(-1);
    bool bComplete;

    protected override void OnCreated() => Check();

    protected override void OnFrame()
    {
        if (!bComplete) Check();
    }

    /// <summary>For a click on the locked feature: a tooltip above it says when it opens.</summary>
    /// <param name="nameKey">Key of the feature's name.</param>
    [Bindable] public void TellWhenItOpens(string nameKey) => TellWhenItOpens(guideName, nameKey, Placement);

    /// <summary>The same for any other control that leads to a locked feature.</summary>
    public static void TellWhenItOpens(string guideName, string nameKey, RectPlacement control)
    {
        if (UIGuideFocus.IsSystemOpen(guideName, out var guide) || guide is null) return;
        Explain(new(nameKey), Words(guide, "SystemOpensAt", "SystemOpensAfterRun"), control);
    }

    /// <summary>A tooltip above a locked control.</summary>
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
    /// There is one guide a visit. Who has the level already must not read that he lacks it, while the guide waits.
    /// </summary>
    static LocalizedKeyArgs Words(GuideActiveDataBase guide, string atLevel, string soon) =>
        guide.IsEarned ? new(soon) : new(atLevel, guide.accLevel);
}
