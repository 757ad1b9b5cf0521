using Velmora.Account;

namespace Velmora.Ui;

/// <summary>
/// A cost with its icon: the price alone for gold and gems, "held/needed" for all else. It follows the inventory, and
/// is red on ink while the account is short.
/// </summary>
public sealed class CostLine : UiComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Text amount = null!;

    /// <summary>The dark ground that makes red letters readable on any button.</summary>
    [Authored] public Image ink = null!;

    /// <summary>From this number on, a sufficient stock is written in thousands, to leave room for the price.</summary>
    const long LargeStock = 1000;

    readonly ZDataFlagChecker dcItems = new(-1);

    public Cost? Cost { get; private set; }

    public void Show(Cost cost)
    {
        Cost = cost;
        Object.Active = true;
        icon.Sprite = cost.Item is { } item ? ResourceManager.LoadOrCache<Sprite>(item.IconPath, true) : null;
        Draw(cost);
    }

    protected override void OnFrame()
    {
        if (Cost is { } cost && dcItems.Check(GameDataManager.Instance.data.inventory.dfItem)) Draw(cost);
    }

    void Draw(Cost cost)
    {
        string held = cost.Held < LargeStock || cost.IsShort ? $"{cost.Held:N0}" : $"{cost.Held / 1000:N0}k";
        string text = cost.IsCurrency ? $"{cost.Count:N0}" : $"{held}/{cost.Count:N0}";
        amount.SetResourceText(LocalizedKeyArgs.FromString(text), cost.ItemID, cost.Count, Colour.White);
        ink.Enabled = cost.IsShort;
    }
}
