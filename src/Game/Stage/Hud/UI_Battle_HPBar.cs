using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The bar above a unit's head: health, the hero's mana, and what marks the unit out.</summary>
public sealed class UI_Battle_HPBar : Component
{
    /// <summary>The last part of its time in which a bar that hides by itself fades.</summary>
    const float FadingShare = 0.2f;

    const float AbilityShowTime = 1, DimmedMana = 0.5f;
    const string EliteOrb = "정예몬스터";

    /// <summary>The group with all that is seen of the bar.</summary>
    [Authored] public FadeGroup alphaGroup = null!;

    /// <summary>
    /// Seconds that the bar stays after a change of health, if bars hide by themselves; 0 = it never hides.
    /// </summary>
    [Authored] public float showDuration;

    [Authored] public TrailingBar hpBar = null!;
    [Authored] public Text? hpBarNumber;

    /// <summary>The bar that shows the mana, for the player's hero; none for all others.</summary>
    [Authored] public Bar? mpBar;

    /// <summary>The filling of the mana bar, which is dimmed while the mana does not pay for the first skill.</summary>
    [Authored] public Image? mpBarFill;

    /// <summary>The picture that marks an elite.</summary>
    [Authored] public Image? eliteMonster;

    [Authored] public Text? unitName;

    /// <summary>The mark that is shown on the hero's target.</summary>
    [Authored] public SceneObject? targetMark;

    /// <summary>The slot that shows whether the skill that a hold readies can be used.</summary>
    [Authored] public UIComponent_SkillSlot? skillSlot;

    /// <summary>The object that shows an ability which has just been chosen.</summary>
    [Authored] public SceneObject? container_Ability;
    [Authored] public Image? abilityIcon;

    /// <summary>How the bar shudders at a loss of health, in units of the world; none = it stands still.</summary>
    [Authored] public ShakeBase? shake;

    UI_Battle_Canvas bars = null!;
    float remainShowTime, abilityRemainTime;
    int lastHP;
    long ownerID;
    bool hasBegun;

    public Unit owner { get; private set; } = null!;

    bool HidesByItself => bars.autoHide && showDuration > 0;

    public void SetUnit(Unit unit, UI_Battle_Canvas canvas)
    {
        owner = unit;
        ownerID = unit.uid;
        bars = canvas;
        remainShowTime = 0;
        hasBegun = false;
        shake?.lastShakeTime = 0;
        skillSlot.SetVisible(false);
        unitName.SetVisible(canvas.showName);
        if (canvas.showName) unitName?.SetKey($"{unit.GetRealtimeStatName()}_Name");
        mpBar.SetVisible(unit.HasController);
        container_Ability.SetVisible(false);
        ShowEliteMark();

        hpBar.Jump(unit.statManager.hpRate);
        ShowHealth();
        Refresh();
    }

    public void SetAbility(AbilityInfo info)
    {
        abilityRemainTime = AbilityShowTime;
        container_Ability.SetVisible(true);
        if (info.LoadAsset<SkillAssetRoot>() is { } asset) abilityIcon?.Sprite = asset.GetIcon();
    }

    protected override void OnLate()
    {
        // A pooled unit may have come back as another one while the bars were hidden.
        if (!owner.IsOn || owner.uid != ownerID)
        {
            bars.RemoveBar(ownerID);
            return;
        }
        if (!hasBegun) Begin();
        if (owner.statManager.hp != lastHP || owner.statManager.hpRate != hpBar.Value) OnHealthChanged();
        Refresh();
    }

    /// <summary>Fills the bar, late in its first frame: the hero gets his skills and wounds after his bar.</summary>
    void Begin()
    {
        hasBegun = true;
        hpBar.Jump(owner.statManager.hpRate);
        ShowHealth();
        BindChargeSkill();
    }

    void BindChargeSkill()
    {
        if (skillSlot is null || owner.Object.Get<EnityController_VorrinStyle>() is not { } controller) return;
        int index = controller.chargeSkillIndex;
        skillSlot.SetData(owner, index, owner.skillManager.GetSkill(index), true, null, onClick: null);
    }

    void OnHealthChanged()
    {
        if (owner.statManager.hpRate < hpBar.Value) shake?.lastShakeTime = Clock.GameTime;
        remainShowTime = showDuration;
        ShowHealth();
    }

    void ShowHealth()
    {
        var stats = owner.statManager;
        lastHP = stats.hp;
        hpBar.Value = stats.hpRate;
        // A fight counts whole points, but the maximum has a fraction: full health must read as in the menus.
        hpBarNumber?.ShowNumber((long)StatInfo.AsShown(EStatCategory.eHP, stats.hpRate * stats.MaxHP));
    }

    void Refresh()
    {
        if (!UpdateVisibility()) return;
        Place();
        if (owner.HasController) ShowMana();
        targetMark.SetVisible(ReferenceEquals(BattleScene.Instance?.myUnit?.target, owner));
        abilityRemainTime -= Clock.UnscaledFrameTime;
        if (abilityRemainTime < 0) container_Ability.SetVisible(false);
    }

    /// <summary>
    /// Decides whether the bar is shown. An elite's stays, or nothing would tell it from the others before it is hit.
    /// </summary>
    bool UpdateVisibility()
    {
        remainShowTime -= Clock.FrameTime;
        bool stays = !HidesByItself || owner.statManager.IsRandomEliteMonster;
        float alpha = stays ? 1 : (remainShowTime / showDuration / FadingShare).Held(0, 1);
        bool isShown = alpha > 0 && !owner.IsDead;
        alphaGroup.Alpha = alpha;
        alphaGroup.SetVisible(isShown);
        return isShown;
    }

    void Place()
    {
        var point = owner.Position + bars.offset with { Y = owner.HeadHeight } + (shake?.GetCurForce() ?? default);
        if (bars.canvas2D is not { } canvas)
        {
            Position = point;
            return;
        }
        var clip = Vector4.Transform(point, bars.WorldToClip);
        ((RectPlacement)Placement).AnchoredPosition = clip.AsVector2() / clip.W * canvas.Size / 2;
    }

    void ShowMana()
    {
        var stats = owner.statManager;
        mpBar?.Value = stats.mpRate;
        float alpha = stats.mp < UIComponent_HUD_CharMana.FirstSkillCost(owner) ? DimmedMana : 1;
        mpBarFill?.Colour = mpBarFill.Colour with { A = alpha };
    }

    void ShowEliteMark()
    {
        bool isElite = !owner.HasController && owner.statManager.IsRandomEliteMonster;
        eliteMonster.SetVisible(isElite);
        if (!isElite) return;

        // The mark promises the healing orb; an elite without one shows its ability.
        var passives = owner.skillManager.passiveSkills;
        var shown = passives.FirstOrDefault(passive => passive.displayName == EliteOrb) ?? passives.FirstOrDefault();
        if (shown is not null) eliteMonster?.Sprite = shown.GetIcon();
    }
}
