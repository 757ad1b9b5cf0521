using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>A skill as a button: its icon, cooldown, mana price and key, or what unlocks it.</summary>
public sealed class UIComponent_SkillSlot : Component
{
    [Authored] public Button btnSkill = null!;

    /// <summary>The picture that takes the button's clicks.</summary>
    [Authored] public Image image_BG = null!;

    [Authored] public Image image_SkillIcon = null!;

    /// <summary>The ring that closes as the cooldown passes. It is hidden while mana is lacking.</summary>
    [Authored] public Image image_Cooltime = null!;

    /// <summary>The cover that darkens the icon: as much as is left of the cooldown, and all of a locked one.</summary>
    [Authored] public Image cover = null!;

    /// <summary>The light that is shown while the skill can be used.</summary>
    [Authored] public Image image_SkillActive = null!;

    /// <summary>The ground behind the dimmed icon. It is not drawn while the icon is ready and covers it.</summary>
    [Authored] public SceneObject back = null!;

    /// <summary>The frame that is shown while the skill is aimed.</summary>
    [Authored] public SceneObject objSelected = null!;

    /// <summary>The text that says what unlocks the skill, with the lock as its child.</summary>
    [Authored] public Text textLearnLevel = null!;

    [Authored] public SceneObject priceTag = null!, keyTag = null!;
    [Authored] public Text price = null!, seconds = null!, key = null!;

    /// <summary>
    /// The animator of the button. Its bool "Enable" tells whether the skill is ready; none = the button does not move.
    /// </summary>
    [Authored] public Animator? anim;

    /// <summary>The opacity of the icon while the skill is not ready; 1 = solid.</summary>
    [Authored] public float dimmed = 0.7f;

    /// <summary>The colour of the price while mana is lacking.</summary>
    [Authored] public Colour unaffordable = new(1, 0.45f, 0.45f);

    Unit? owner;
    int skillIndex;
    Action<BattleSkillAsset?>? onClickAction;
    EnityController_VorrinStyle? controller;

    /// <summary>Whether the hero's level has opened the skill. It need not be learnt.</summary>
    public bool IsEnableUse { get; private set; }

    public void SetController(EnityController_VorrinStyle? controller) => this.controller = controller;

    /// <param name="unlock">The text that is shown while the skill is locked.</param>
    /// <param name="onClick">Called at a click; none = the button only shows the skill.</param>
    public void SetData(
        Unit owner, int skillIndex, BattleSkillAsset? asset, bool IsEnableUse, LocalizedKeyArgs? unlock,
        Action<BattleSkillAsset?>? onClick)
    {
        this.owner = owner;
        this.skillIndex = skillIndex;
        this.IsEnableUse = IsEnableUse;
        onClickAction = onClick;
        Object.Active = asset is not null && owner.HasController;
        image_BG.TakesHits = btnSkill.Interactable = onClick is not null && IsEnableUse;
        image_SkillIcon.Sprite = cover.Sprite = asset?.GetIcon();

        textLearnLevel.SetVisible(!IsEnableUse);
        if (unlock is not null) textLearnLevel.SetKeyArgs(unlock);
        keyTag.Active = IsEnableUse && skillIndex < KeyInput.SlotButtons.Length;
        if (keyTag.Active) key.Content = KeyInput.KeyNameOf(skillIndex);
        Refresh();
    }

    public BattleSkillAsset? GetSkillAsset() => owner.OrNone()?.skillManager.GetSkill(skillIndex);

    [Bindable] public void OnClickSkill() => onClickAction?.Invoke(GetSkillAsset());

    protected override void OnLate() => Refresh();

    void Refresh()
    {
        if (!IsEnableUse) ShowLocked();
        else if (owner.OrNone() is { bInit: true } hero && GetSkillAsset() is { } asset) Show(hero.skillManager, asset);
    }

    void ShowLocked()
    {
        ShowReady(false);
        cover.FillAmount = 1;
        image_Cooltime.SetVisible(false);
        seconds.SetVisible(false);
        priceTag.Active = objSelected.Active = false;
    }

    void Show(EntitySkillManager skills, BattleSkillAsset asset)
    {
        float ratio = skills.GetCoolingTimeRatio(skillIndex);
        bool isAffordable = skills.IsEnoughCost(skillIndex);
        ShowReady(ratio == 0 && isAffordable);
        objSelected.Active = controller.OrNone()?.IsSelectedSkill(asset) == true;

        cover.FillAmount = ratio;
        image_Cooltime.SetVisible(isAffordable);
        image_Cooltime.FillAmount = 1 - ratio;
        seconds.SetVisible(ratio > 0);
        seconds.ShowNumber((int)MathF.Ceiling(skills.GetCoolingTime(skillIndex)));

        priceTag.Active = asset.skill.mana > 0;
        price.ShowNumber(asset.skill.mana);
        price.Colour = isAffordable ? Colour.White : unaffordable;
    }

    void ShowReady(bool isReady)
    {
        image_SkillActive.SetVisible(isReady);
        back.Active = !isReady;
        image_SkillIcon.Colour = image_SkillIcon.Colour with { A = isReady ? 1 : dimmed };
        if (anim is { IsOn: true }) anim.SetBool("Enable", isReady);
    }
}
