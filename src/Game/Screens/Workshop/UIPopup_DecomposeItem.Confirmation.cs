/*
 * Confirms and sends the decomposition of the pieces in listTargetItems, which the collecting half
 * of the class shares. SetConfirmData fills that list with one piece, while OnClickDecomposeGroup
 * takes it as collected; both lead to ShowConfirmation. RunDecomposeEquip sends the UIDs, and
 * OnDecomposed lists what came back.
 */
using PacketDef;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The last question: what goes, and what comes back for it.
public sealed partial class UIPopup_DecomposeItem
{
    [Authored] public SceneObject decomposeConfirm = null!;
    [Authored] public Text text_Desc = null!;

    /// <summary>The layouts with the pieces, and with what they give.</summary>
    [Authored] public LayoutGroup gridTargetItem = null!, grid = null!;

    [Authored] public Button btnOK = null!;
    [Authored] public AudioInstance? audioDecompose;

    Action? onRun;

    /// <summary>Asks about one piece only.</summary>
    /// <param name="onRun_">Called when the request has been sent.</param>
    public void SetConfirmData(DB_Item item, Action? onRun_)
    {
        onRun = onRun_;
        // Hiding the group is what makes IsSingle true, and so lets cancelling or running close
        // the window.
        decomposeGroup.Active = false;
        listTargetItems.Clear();
        listTargetItems.Add(item);
        ShowConfirmation();
    }

    [Bindable]
    public void OnClickDecomposeGroup()
    {
        // ShowConfirmation reads the first piece, so the list must not be empty.
        if (listTargetItems.Count > 0) ShowConfirmation();
    }

    void ShowConfirmation()
    {
        decomposeConfirm.Active = true;
        text_Desc.SetKeyArgs(Question(listTargetItems[0], listTargetItems.Count));
        DrawSlots(gridTargetItem, listTargetItems, onClick: null);
        _UpdateRewardItemUI();
    }

    void _UpdateRewardItemUI() => DrawSlots(grid, Items.GetDecomposeReward(listTargetItems), onClick: null);

    static LocalizedKeyArgs Question(DB_Item first, int count)
    {
        string key = count > 1 ? "장비분해안내2" : "장비분해안내";
        var question = new LocalizedKeyArgs(key, first.GetLevel(), first.GetName(), count);
        return first.IsEquiped() ? new([question, new("UI_DECOMPOSE_WORN")]) : question;
    }

    /// <summary>Goes one step back: from the confirmation to the grinder, or out of the window.</summary>
    [Bindable]
    public void OnCancelConfirmUI()
    {
        // OnItemsChanged also comes here, when none of the pieces in question is left.
        if (IsSingle || !decomposeConfirm.Active) Close();
        else decomposeConfirm.Active = false;
    }

    public override void OnESC() => OnCancelConfirmUI();

    [Bindable]
    public void RunDecomposeEquip()
    {
        // A list of its own, so the count for the result text stays right when listTargetItems is
        // cleared before the answer.
        var uids = listTargetItems.ConvertAll(item => item.ItemUID);
        request.Send<DECOMPOSE_EQUIP_ACK>(
            (ok, fail) => Session.Send_DECOMPOSE_EQUIP_REQ(uids, ok, fail),
            answer => OnDecomposed(answer, uids.Count), onFail: null, btnOK);
        onRun?.Invoke();
        // This doesn't wait for the answer, which is why OnDecomposed checks IsOpen before it goes
        // back to an empty grinder.
        if (IsSingle) Close();
    }

    void OnDecomposed(DECOMPOSE_EQUIP_ACK answer, int count)
    {
        // An ID that the table lacks gives an empty name, and the result is still listed.
        string name = Items.table.Find(answer.equipItemID)?.nameKey.FromTable() ?? "";
        string text = (count > 1 ? "장비분해결과2" : "장비분해결과").FromTableFormat(answer.equipLevel, name, count);
        Rewards.List(answer.changes.listObtainedItem, text);
        if (IsOpen) ShowDecomposeGroup();
        AudioSystem.PlayAudio(audioDecompose);
    }
}
