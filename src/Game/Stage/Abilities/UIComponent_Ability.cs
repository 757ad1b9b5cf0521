using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>An ability as a card: icon, name and price.</summary>
public sealed partial class UIComponent_Ability : UiComponent, IPressed
{
    /// <summary>
    /// Canvas units that a finger may travel for its press to count as a click. One that goes farther was steering.
    /// </summary>
    const float LongestClick = 48;

    static readonly Colour grey = new(0.6f, 0.6f, 0.6f), red = Colour.FromBytes(255, 96, 112);

    [Authored] public Button btn = null!;
    [Authored] public Text abilityName = null!;

    /// <summary>The badge with the price; a card that is never sold needs none.</summary>
    [Authored] public SceneObject? objPoint;
    [Authored] public Text? abilityPoint;

    /// <summary>The ground that is shown for skills that a double tap uses.</summary>
    [Authored] public Image? bg;

    /// <summary>The image of the icon, and below it those of the rest of the reel.</summary>
    [Authored] public List<Image> imageList = [];

    /// <summary>The look and motion of a card that is dealt in an offer.</summary>
    [Authored] public CardFace? face;

    /// <summary>Seconds after which a press counts as a long touch.</summary>
    [Authored] public float longTouchTime = 0.7f;

    public bool showPoint = true, showName = true;

    /// <summary>The card forgets its callbacks and options when it is hidden.</summary>
    public bool resetOnDisable = true;

    public Action<UIComponent_Ability>? onClick, onLongTouch;

    LongTouch touch;

    public AbilityInfo? resourceID { get; private set; }
    public bool SoldOut { get; private set; }

    public bool IsAffordable =>
        !showPoint || GameDataManager.Instance.data.playData.instantAbilityPoint >= resourceID?.AbilityPoint;

    protected override void OnCreated() => btn.Click.Listen(OnClick);

    /// <summary>Shows the ability without its price; none hides the card.</summary>
    public void SetData(AbilityInfo? row)
    {
        showPoint = false;
        SoldOut = false;
        Object.Active = row is not null;
        if (row is null) return;
        resourceID = row;
        abilityName.SetKey(row.prefixKey);
        abilityPoint?.Content = row.AbilityPoint.ToString();
        objPoint.SetVisible(false);
        bg.SetVisible(row.IsDoubleTapSkill);
        ShowIcon(imageList[0], row);
        StartReel(row);
    }

    static void ShowIcon(Image image, AbilityInfo row)
    {
        image.Sprite = row.LoadAsset<SkillAssetRoot>()?.GetIcon();
        image.Enabled = image.Sprite;
    }

    /// <summary>Takes the card out of the offer. A dealt card hides itself after it has played its exit.</summary>
    public void SetSoldOut()
    {
        SoldOut = true;
        if (face) face.Choose(); else Object.Active = false;
    }

    /// <summary>Hides a card whose exit was cut short by a pause.</summary>
    protected override void OnEnabled()
    {
        if (SoldOut) Object.Active = false;
    }

    protected override void OnFrame()
    {
        ShowPrice();
        TurnReel();
        if (onLongTouch is not null && btn.Interactable && touch.Reaches(longTouchTime)) onLongTouch(this);
    }

    void ShowPrice()
    {
        objPoint.SetVisible(showPoint);
        if (!abilityPoint || SoldOut) return;
        (abilityName.Colour, abilityPoint.Colour) = IsAffordable ? (Colour.White, Colour.White) : (grey, red);
    }

    // ---- touches ----

    public void OnPressed(PointerData data) => touch.Press();

    public void OnReleased(PointerData data)
    {
        touch.Release(data);
        float way = Vector2.Distance(data.PressPosition, data.Position) * Canvas.AuthoredSize.X / Screen.Width;
        if (way > LongestClick) data.Pressed = null;
    }

    public void OnCancelled(PointerData data) => touch = default;

    void OnClick()
    {
        if (btn.Interactable) onClick?.Invoke(this);
    }

    protected override void OnDisabled()
    {
        if (!resetOnDisable) return;
        onClick = null;
        onLongTouch = null;
        showPoint = false;
        showName = true;
    }
}
