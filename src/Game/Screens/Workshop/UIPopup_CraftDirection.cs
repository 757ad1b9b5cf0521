using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Asks for a fusion as soon as it is open, then plays it and lists what has changed, line by line.</summary>
public sealed class UIPopup_CraftDirection : UIPopup
{
    /// <summary>Seconds before the first line appears, and between two lines.</summary>
    [Authored] public float firstLineDelay = 1, lineDelay = 0.15f;

    /// <summary>
    /// The button that closes the window. It is hidden until the result has been told, or the request has failed.
    /// </summary>
    [Authored] public Button btnClose = null!;

    /// <summary>The slots of the target and the two materials, before they fall into the pot.</summary>
    [Authored] public UIComponent_ItemSlot mainItem = null!, subItem1 = null!, subItem2 = null!;

    /// <summary>The slots of what rises from the pot, and of the piece before and after on the sheet.</summary>
    [Authored] public UIComponent_ItemSlot resultItem = null!, oldItem = null!, newItem = null!;

    /// <summary>The animator that plays the fusion. It is disabled until the request has succeeded.</summary>
    [Authored] public Animator uiAnimator = null!;

    [Authored] public Text textName = null!, textGrade = null!;

    /// <summary>The parent of the lines. Each is a copy of a template.</summary>
    [Authored] public SceneObject parentStatChange = null!;
    [Authored] public UIComponent_StatUpgrade statTemplate = null!, abilityTemplate = null!, refundTemplate = null!;

    readonly WindowRequest request = new();

    /// <summary>Copies of the three pieces, the target first: the account's rows change with the answer.</summary>
    DB_Item[] pieces = [];

    public void SetData(DB_Item target, DB_Item material0, DB_Item material1)
    {
        pieces = [target.Copy(), material0.Copy(), material1.Copy()];
        foreach (var (slot, piece) in new[] { mainItem, subItem1, subItem2 }.Zip(pieces)) Fill(slot, piece);
        ShowName(target);
    }

    static void Fill(UIComponent_ItemSlot slot, DB_Item item)
    {
        slot.showLevel = true;
        slot.SetData(item);
    }

    void ShowName(DB_Item item)
    {
        textName.SetKeyArgs(item.GetName());
        textGrade.SetKey(item.ItemGrade);
        textGrade.Colour = ItemInfoManager.GetGradeColorOnNight(item.ItemGrade);
    }

    protected override void OnStarted()
    {
        if (pieces is not [var target, var first, var second]) return;
        var session = ClientSession.Instance;
        request.Send<CRAFT_ITEM_ACK>(
            (ok, fail) => session.Send_CRAFT_ITEM_REQ(target.ItemUID, first.ItemUID, second.ItemUID, ok, fail),
            OnAnswer, onFail: ShowCloseButton);
    }

    void OnAnswer(CRAFT_ITEM_ACK answer)
    {
        var obtained = answer.changes.listObtainedItem;
        if (answer.success && GameDataManager.Instance.data.inventory.GetItem(pieces[0].ItemUID) is { } result)
        {
            Velmora_Analytics.LogEvent(Velmora_Analytics.fusion);
            if (!IsDestroyed && !nowClose) ShowResult(pieces[0], result.Copy(), obtained);
            return;
        }
        Rewards.Announce(obtained, "융합_실패".FromTable());
        ShowCloseButton();
    }

    void ShowCloseButton() => btnClose.OrNone().SetVisible(true);

    /// <param name="refund">What was paid for the levels of the two pieces that are gone.</param>
    public void ShowResult(DB_Item before, DB_Item after, List<DB_Item> refund)
    {
        Fill(oldItem, before);
        Fill(newItem, after);
        Fill(resultItem, after);
        uiAnimator.Enabled = true;
        Run(_UpdateStatChange(before, after, refund));
    }

    IEnumerator<Wait?> _UpdateStatChange(DB_Item before, DB_Item after, List<DB_Item> refund)
    {
        var pause = Wait.RealSeconds(lineDelay);
        yield return Wait.RealSeconds(firstLineDelay);
        ShowName(after);
        var levels = AddLine(statTemplate);
        levels.SetData("최대강화레벨", $"{before.maxLevel}", $"{after.maxLevel}");
        levels.textNew.Colour = TextColours.OfDifference(after.maxLevel - before.maxLevel);
        yield return pause;

        foreach (var stat in StatChange.Between(before.GetStats(), after.GetStats()).Where(stat => stat.IsChanged))
        {
            AddLine(statTemplate).SetData(stat.Kind.EnumKey(), stat.NowText, stat.ThenText);
            yield return pause;
        }
        if (after.GetGradeAbility(after.ItemGrade) is { } ability)
            AddLine(abilityTemplate).SetData("신규능력", $"{ability.ToLocalizedKeyArgs()}");
        if (refund.Count > 0)
            AddLine(refundTemplate).SetData("UI_FUSION_REFUND", string.Join('\n', refund.Select(Describe)));
        ShowCloseButton();
    }

    UIComponent_StatUpgrade AddLine(UIComponent_StatUpgrade template) => template.Copy(parentStatChange);

    static string Describe(DB_Item stack) => $"{stack.GetName()} +{stack.ItemCount:N0}";
}
