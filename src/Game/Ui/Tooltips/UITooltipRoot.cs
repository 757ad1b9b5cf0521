namespace Velmora.Ui;

/// <summary>On the canvas of the tooltips: knows the template of each kind.</summary>
public sealed class UITooltipRoot : UISystem_CanvasRoot
{
    public enum ETooltipType { eSimpleText, eAbility, eItem, eReward }

    [ContentKind]
    public sealed class Tooltip
    {
        [Authored] public ETooltipType eType;
        [Authored] public SceneObject templateObject = null!;
    }

    /// <summary>The templates of the tooltips, one for each kind.</summary>
    [Authored] public List<Tooltip> listTooltip = [];

    public SceneObject? GetTooltipTemplate(ETooltipType type)
    {
        var template = listTooltip.Find(t => t.eType == type)?.templateObject;
        if (template is null) Debug.LogErrorFormat("There is no tooltip for {0}", type);
        return template;
    }
}
