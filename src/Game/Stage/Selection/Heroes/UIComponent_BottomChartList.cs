using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The card of the current hero, and a card for each of the account's heroes to change to.</summary>
public sealed class UIComponent_BottomChartList : UiComponent
{
    [Authored] public UIComponent_BottomChartList_CharDisplay current = null!;

    /// <summary>The template of a hero's card, which is hidden itself.</summary>
    [Authored] public UIComponent_BottomChartList_CharDisplay cardTemplate = null!;
    [Authored] public LayoutGroup otherCharRoot = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);

    public DB_Character? currentChar { get; private set; }

    static GameDataManager Game => GameDataManager.Instance;

    protected override void OnStarted() => cardTemplate.SetVisible(false);

    protected override void OnFrame()
    {
        if (dcInventory.Check(Game.data.inventory.dfItem) || currentChar != Game.currentChar) UpdateUIs();
    }

    public void UpdateUIs()
    {
        currentChar = Game.currentChar;
        if (currentChar is null) return;
        current.SetData(currentChar);
        otherCharRoot.Rebuild(cardTemplate.Object, Game.data.account.character.characters, (item, hero) =>
        {
            var card = item.Get<UIComponent_BottomChartList_CharDisplay>()!;
            card.SetData(hero);
            card.onClick = ChangeChar;
        });
    }

    public void ChangeChar(DB_Character hero) => UIComponent_CharToggle.MakeCurrent(hero);
}
