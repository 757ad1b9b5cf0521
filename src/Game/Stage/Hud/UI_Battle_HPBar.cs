using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The bar above a unit's head: health, the hero's mana, and what marks the unit out.</summary>
public sealed class UI_Battle_HPBar : Component
{
    /// <summary>An auto-hide bar fades during this last share of its time.</summary>
    const float FadingShare = 0.2f;

    const float AbilityShowTime = 1, DimmedMana = 0.5f;

    /// <summary>All that is seen of it.</summary>
    [Authored] public FadeGroup alphaGroup = null!;

    /// <summary>Seconds that an auto-hide bar stays after a change of health; 0 = it never hides.</summary>
    [Authored] public float showDuration;

    [Authored] public TrailingBar hpBar = null!;
    [Authored] public Text? hpBarNumber;

    /// <summary>Only on the player's hero.</summary>
    [Authored] public Bar? mpBar;

    /// <summary>Dimmed while the mana does not pay for the first skill.</summary>
    [Authored] public Image? mpBarFill;

    /// <summary>Shows the icon of an elite's ability.</summary>
    [Authored] public Image? eliteMonster;

    [Authored] public Text? unitName;

    /// <summary>Shown on the hero's target.</summary>
    [Authored] public SceneObject? targetMark;

    /// <summary>Shows an ability that has just been chosen.</summary>
    [Authored] public SceneObject? container_Ability;
    [Authored] public Image? abilityIcon;

    /// <summary>Its shudder at a loss of health, in units of the world.</summary>
    [Authored] public ShakeBase? shake;

    UI_Battle_Canvas bars = null!;
    float remainShowTime, abilityRemainTime;
    int lastHP;

    public Unit owner { get; private set; } = null!;

    bool HidesByItself => bars.autoHide && showDuration > 0;

    public void SetUnit(Unit unit, UI_Battle_Canvas canvas)
    {
        (owner, bars, remainShowTime) = (unit, canvas, 0);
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
        if (owner is not { IsOn: true })
        {
            Object.Recycle();
            return;
        }
        if (owner.statManager.hp != lastHP || owner.statManager.hpRate != hpBar.Value) OnHealthChanged();
        Refresh();
    }

    void OnHealthChanged()
    {
        if (owner.statManager.hpRate < hpBar.Value) shake?.lastShakeTime = Clock.GameTime;
        remainShowTime = showDuration;
        ShowHealth();
    }

    void ShowHealth()
    {
        lastHP = owner.statManager.hp;
        hpBar.Value = owner.statManager.hpRate;
        hpBarNumber?.ShowNumber(lastHP);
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

    /// <summary>An elite's bar stays, or nothing would tell it from the others before it is hit.</summary>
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
        if (isElite && owner.skillManager.passiveSkills is [.., var ability]) eliteMonster?.Sprite = ability.GetIcon();
    }
}
