namespace Velmora.Ui;

/// <summary>A button that shows what a press costs. It stays pressable while the account is short.</summary>
public sealed class PriceButton : UiComponent
{
    [Authored] public Button button = null!;
    [Authored] public Text label = null!;
    [Authored] public List<CostLine> lines = [];

    Cost[] costs = [];

    /// <summary>Shows up to two costs; without any, the label stands alone on the button.</summary>
    public void Show(params Cost[] price)
    {
        costs = price;
        for (int i = 0; i < lines.Count; i++)
        {
            if (i < price.Length) lines[i].Show(price[i]);
            else lines[i].Object.Active = false;
        }
    }

    /// <inheritdoc cref="Cost.CheckFunds"/>
    public bool CheckFunds() => Cost.CheckFunds(costs);
}
