using Velmora.Data;

namespace Velmora.Ui;

/// <summary>A question or a notice about items, which it shows.</summary>
public class UIMessageBox_ItemSlotGrid_YesNo : UIMessageBox
{
    [Authored] public Button btnYes = null!;

    /// <summary>The button for No; none = Yes is the only answer.</summary>
    [Authored] public Button? btnNo;

    [Authored] public Text textDesc = null!;

    /// <summary>The grid with a slot for each item.</summary>
    [Authored] public GridGroup grid = null!;

    [Authored] public UIComponent_ItemSlot itemslot = null!;

    Action? onYes, onNo;

    protected override IEnumerable<Button?> Answers => [btnNo, btnYes];

    /// <summary>Fills the box. Without an action for either answer it is a notice, with one button.</summary>
    /// <param name="desc">The text, which is shown as it is.</param>
    public void SetData(string desc, Action? onYes_, Action? onNo_, IReadOnlyList<DB_Item> items_)
    {
        onYes = onYes_;
        onNo = onNo_;
        textDesc.SetKeyArgs(LocalizedKeyArgs.FromString(desc));
        btnYes.Click.Listen(OnYes);
        btnNo?.Click.Listen(OnNo);
        btnNo.SetVisible(onYes_ is not null || onNo_ is not null);
        grid.Object.DestoryAllChildren(recycle: false);
        foreach (var item in items_)
        {
            var slot = itemslot.Spawn(grid.Object);
            slot.showAmount = true;
            slot.SetData(item);
        }
        RebuildLayout();
    }

    /// <summary>Makes the box a notice with one button, whose action runs however the player closes it.</summary>
    public void SetNotice(string desc, IReadOnlyList<DB_Item> items, Action? onClosed)
    {
        SetData(desc, null, null, items);
        onYes = onDismissed = onClosed;
    }

    public void OnYes() => Answer(onYes);
    public void OnNo() => Answer(onNo);
}
