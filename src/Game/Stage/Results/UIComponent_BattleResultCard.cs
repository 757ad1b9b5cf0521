using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>A face-down card after a boss, free or with a price. Its animator plays "Open" or "Hide".</summary>
public sealed class UIComponent_BattleResultCard : UiComponent
{
    [Authored] public Button myBtn = null!;
    [Authored] public Animator anim = null!;

    /// <summary>The two faces; the animation turns from one to the other.</summary>
    [Authored] public SceneObject goFront = null!, goBack = null!;

    [Authored] public RewardCell reward = null!;
    [Authored] public Text itemName = null!;

    /// <summary>The picture of the card's front, which tells the grade.</summary>
    [Authored] public Image frame = null!;
    [Authored] public List<Sprite> gradeFrames = [];

    [Authored] public SceneObject goPriceRoot = null!;
    [Authored] public Text gemPrice = null!;
    [Authored] public Image priceItemImage = null!;

    /// <summary>Where the card is: 0 = at its place, 1 = in the middle of its row. An animation sets it.</summary>
    [Authored] public float zeroPosition;

    /// <summary>Called with the card's number when it is pressed.</summary>
    public Action<int>? onClick;

    Vector2 localPosition;
    int index;
    bool block;

    public long priceItemID { get; private set; }
    public long price { get; private set; }

    public bool IsAffordable => GameDataManager.Instance.data.inventory.GetItemCount(priceItemID) >= price;

    protected override void OnCreated()
    {
        myBtn.Click.Listen(OnClick);
        goBack.Active = true;
        goFront.Active = false;
        localPosition = Placement.AnchoredPosition;
    }

    protected override void OnFrame() =>
        Placement.AnchoredPosition = Vector2.Lerp(localPosition, Vector2.Zero, zeroPosition);

    public void SetData(int index, long priceItemID, long price)
    {
        this.index = index;
        this.priceItemID = priceItemID;
        this.price = price;
        goFront.Active = false;
        goPriceRoot.Active = price != 0;
        if (GameInfoManager.Instance.item.table.Find(priceItemID) is not { } currency) return;
        priceItemImage.Sprite = ResourceManager.LoadOrCache<Sprite>(currency.IconPath, true);
        gemPrice.SetResourceText(LocalizedKeyArgs.FromString(price.ToString()), priceItemID, price, Colour.White);
    }

    /// <summary>Turns the card over and moves it to the middle, above its neighbours.</summary>
    public void ShowReward(DB_Item item)
    {
        reward.Show(item);
        itemName.SetKeyArgs(item.GetName());
        frame.Sprite = gradeFrames[Math.Clamp((int)item.ItemGrade, 0, gradeFrames.Count - 1)];
        Object.MoveToLast();
        Retire("Open");
    }

    public void Block() => Retire("Hide");

    /// <summary>Lets presses pass through to what lies behind the card, from now on.</summary>
    void Retire(string state)
    {
        block = true;
        myBtn.SetVisible(false);
        goPriceRoot.Active = false;
        anim.Play(state);
    }

    public void OnClick()
    {
        if (!block) onClick?.Invoke(index);
    }
}
