using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>An ability as a small round icon, for grids.</summary>
public sealed class UIComponent_Ability_Simple : UiComponent, IPressed
{
    [Authored] public Button btn = null!;
    [Authored] public Image img = null!;

    /// <summary>The ground that is shown for skills that a double tap uses.</summary>
    [Authored] public Image? bg;

    /// <summary>The cover over a grade ability that its item has not unlocked yet.</summary>
    [Authored] public SceneObject? disableMask;

    /// <summary>The text that tells how often the ability was taken; hidden below 2.</summary>
    [Authored] public Text? count;

    /// <summary>Seconds after which a press counts as a long touch.</summary>
    [Authored] public float longTouchTime = 0.7f;

    public Action<UIComponent_Ability_Simple>? onClick, onLongTouch;

    LongTouch touch;
    bool resetEventOnDisable = true;

    public AbilityInfo? resourceID { get; private set; }
    public SkillAssetRoot? asset { get; private set; }

    protected override void OnCreated() => btn.Click.Listen(OnClick);

    /// <param name="resetEventOnDisable_">The icon forgets both callbacks when it is hidden.</param>
    public void SetData(AbilityInfo? row, bool resetEventOnDisable_ = true)
    {
        Object.Active = row is not null;
        if (row is null) return;
        resourceID = row;
        asset = row.LoadAsset<SkillAssetRoot>();
        resetEventOnDisable = resetEventOnDisable_;
        img.Sprite = asset?.GetIcon();
        img.Enabled = img.Sprite;
        bg.SetVisible(row.IsDoubleTapSkill);
        SetCount(1);
    }

    public void SetCount(int times)
    {
        count.SetVisible(times > 1);
        if (count) count.Content = times.ToString();
    }

    public void SetEnable(DB_Item item, ItemGradeAbilityData ability) =>
        disableMask.SetVisible(!ability.IsEnable(item));

    public void OnPressed(PointerData data) => touch.Press();
    public void OnReleased(PointerData data) => touch.Release(data);
    public void OnCancelled(PointerData data) => touch = default;

    protected override void OnFrame()
    {
        if (onLongTouch is not null && touch.Reaches(longTouchTime)) onLongTouch(this);
    }

    void OnClick() => onClick?.Invoke(this);

    protected override void OnDisabled()
    {
        if (!resetEventOnDisable) return;
        onClick = null;
        onLongTouch = null;
    }
}
