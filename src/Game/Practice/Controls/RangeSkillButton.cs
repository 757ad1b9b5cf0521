using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>Shows one of the hero's skill slots: icon, cooldown, price and key. A click readies the skill.</summary>
public sealed class RangeSkillButton : Component
{
    /// <summary>All that shows; hidden while the slot is empty.</summary>
    [Authored] public Button button = null!;

    [Authored] public Image icon = null!;

    /// <summary>Covers as much of the icon as is left of the cooldown.</summary>
    [Authored] public Image cover = null!;

    /// <summary>Lights up while the skill can be used.</summary>
    [Authored] public SceneObject ready = null!;

    /// <summary>Shows while the skill is aimed.</summary>
    [Authored] public SceneObject selected = null!;

    [Authored] public SceneObject priceTag = null!;
    [Authored] public Text price = null!, seconds = null!, key = null!;

    /// <summary>Tint of the icon while mana is lacking.</summary>
    [Authored] public Colour unaffordable = new(0.55f, 0.55f, 0.7f);

    Unit? hero;
    int slot;
    EnityController_VorrinStyle? controller;
    SkyreachInputManager? formation;

    BattleSkillAsset? Skill => hero.OrNone()?.skillManager.GetSkill(slot);

    public void Bind(Unit hero, int slot, EnityController_VorrinStyle controller, SkyreachInputManager? formation)
    {
        (this.hero, this.slot, this.controller, this.formation) = (hero, slot, controller, formation);
        key.Content = Input.Settings.KeysOf(KeyInput.SlotButtons[slot])[0].ToString().Replace("Digit", "");
    }

    [Bindable]
    public void OnClickSkill()
    {
        if (hero is null || Skill is not { } skill) return;
        if (formation is not null) formation.Command(hero, skill);
        else if (controller is { IsOn: true }) controller.ReadyChargeSkillByBtn(skill);
    }

    [Bindable]
    public void OnDragSkill()
    {
        if (hero is not null && Skill is { } skill) formation?.CommandByDrag(hero, skill);
    }

    protected override void OnLate()
    {
        button.SetVisible(Skill is not null);
        if (hero is null || Skill is not { } asset) return;
        float wait = hero.skillManager.GetCoolingTime(slot);
        bool isAffordable = hero.skillManager.IsEnoughCost(slot);

        icon.Sprite = cover.Sprite = asset.icon;
        icon.Colour = isAffordable ? Colour.White : unaffordable;
        cover.FillAmount = hero.skillManager.GetCoolingTimeRatio(slot);
        seconds.SetVisible(wait > 0);
        seconds.ShowNumber((int)MathF.Ceiling(wait));
        ready.Active = isAffordable && wait <= 0;
        selected.Active = controller?.IsSelectedSkill(asset) == true;
        priceTag.Active = asset.skill.mana > 0;
        price.ShowNumber(asset.skill.mana);
    }
}
