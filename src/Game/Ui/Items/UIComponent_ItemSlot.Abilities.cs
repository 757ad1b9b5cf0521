using Velmora.Data;

namespace Velmora.Ui;

// The icons of an item's grade abilities.
public sealed partial class UIComponent_ItemSlot
{
    /// <summary>Seconds between two abilities that are revealed.</summary>
    const float RevealStep = 0.1f;

    [Authored] public SceneObject? abilityContainer;
    [Authored] public List<ItemAbilityIcon> listAbilityIcon = [];

    /// <summary>The picture of an ability that is not revealed yet.</summary>
    [Authored] public Sprite? questionMark;

    Routine? crUpdateAbility;

    /// <summary>Shows the abilities of the item.</summary>
    /// <param name="immediate">All abilities appear at once, not one after the other.</param>
    /// <param name="showRealIcon">The abilities are revealed. If not, they stay question marks.</param>
    public void ShowItemAbility(bool immediate, bool showRealIcon)
    {
        if (data?.itemData is not { gradeAbility: { Count: > 0 } all }) return;
        var abilities = all.Select(rolled => rolled.abilityInfo).OfType<AbilityInfo>().ToList();
        abilityContainer.SetVisible(true);
        for (int i = 0; i < listAbilityIcon.Count; i++)
        {
            listAbilityIcon[i].container.SetVisible(i < abilities.Count);
            listAbilityIcon[i].icon.Sprite = questionMark;
        }
        if (showRealIcon) RoutineUtil.StartRoutine(ref crUpdateAbility, this, Reveal(abilities, immediate));
    }

    IEnumerator<Wait?> Reveal(List<AbilityInfo> abilities, bool immediate)
    {
        yield return null;
        foreach (var (ability, cell) in abilities.Zip(listAbilityIcon))
        {
            var picture = PictureOf(ability);
            cell.container.SetVisible(picture);
            if (!picture) continue;
            cell.icon.Sprite = picture;
            cell.bg.SetVisible(ability.IsDoubleTapSkill);
            cell.fx.SetVisible(true);
            yield return immediate ? null : Wait.RealSeconds(RevealStep);
        }
    }

    protected override void OnDisabled() => RoutineUtil.StopRoutine(ref crUpdateAbility, this);
}
