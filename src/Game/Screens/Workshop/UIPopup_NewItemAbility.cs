/*
 * Spends locks of a chosen grade to have the server roll a piece's ability of that grade again.
 * SetEquipData must come first; a lock is then chosen by a click in the grid or through
 * SetMaterialData, and Draw repaints slots, texts and grid from itemEquip, itemMaterial and
 * released. Run sends the request, and its answer reaches OnReleased, which reads the rows again,
 * redraws and starts the effects. When items change otherwise, the base class calls
 * OnItemsChanged, which does the same refresh or closes the window.
 */
using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Ability release: locks of one grade roll the piece's ability of that grade anew.</summary>
public sealed class UIPopup_NewItemAbility : WorkshopPopup
{
    /// <summary>Seconds from the effect on the lock to the one on the new ability.</summary>
    [Authored] public float fxTextDelay = 0.5f;

    [Authored] public Button btnRun = null!;

    /// <summary>The locks that fit the piece.</summary>
    [Authored] public ItemGrid grid = null!;

    [Authored] public UIComponent_ItemSlot slotEquip = null!, slotMaterial = null!;
    [Authored] public Text attrEquip = null!, text_matCount = null!, text_itemName = null!, text_itemGrade = null!;

    /// <summary>The text that tells what to do, which ability would go, or which one has come.</summary>
    [Authored] public Text textComment = null!;

    /// <summary>The effects on the lock and on the new ability. They switch themselves off.</summary>
    [Authored] public SceneObject fxMaterial = null!, fxText = null!;

    [Authored] public AudioInstance? audioNewAbility;

    public DB_Item? itemEquip { get; private set; }
    public DB_Item? itemMaterial { get; private set; }

    /// <summary>The grade whose ability has just been rolled; none once another lock is chosen.</summary>
    EItemGrade? released;

    Routine? effect;

    protected override void OnCreated()
    {
        base.OnCreated();
        grid.mark = Mark;
        grid.onClick = (item, _) => ItemClick(item);
    }

    public void SetEquipData(DB_Item equip)
    {
        itemEquip = equip;
        itemMaterial = null;
        released = null;
        Draw(equip);
    }

    /// <summary>
    /// Does nothing until a piece is set. It doesn't test whether the lock fits that piece:
    /// ItemClick does so before it calls, and other callers must see to it themselves.
    /// </summary>
    public void SetMaterialData(DB_Item material)
    {
        if (itemEquip is null) return;
        itemMaterial = material;
        released = null;
        Draw(itemEquip);
        slotMaterial.Object.Get<Tween>()?.Restart();
    }

    /// <summary>
    /// Tests only the grade, not the count, so a lock of which too few are held can still be
    /// chosen; Run checks the count before it sends.
    /// </summary>
    void ItemClick(DB_Item material)
    {
        if (CanRoll(itemEquip, material.ItemGrade)) SetMaterialData(material);
    }

    protected override void OnItemsChanged()
    {
        if (itemEquip is null) return;
        // Rows may have been replaced, so both are looked up anew by their UID. A lock that is
        // used up becomes null and so is no longer chosen, while a piece that is gone closes the
        // window. The field released stays, so the text about a new ability outlives this redraw.
        itemEquip = Inventory.GetItem(itemEquip.ItemUID);
        itemMaterial = itemMaterial is null ? null : Inventory.GetItem(itemMaterial.ItemUID);
        if (itemEquip is null) Close(); else Draw(itemEquip);
    }

    // ---- what fits ----

    static bool CanRoll(DB_Item? equip, EItemGrade grade) =>
        equip?.info is { } info
        && GameInfoManager.Instance.ability.HaveItemAbility(info.EquipCharacter, info.EquipType, grade);

    /// <summary>
    /// Each table row for the equipment type names a lock by ID and grade, which is then looked up
    /// in the inventory. OfType drops the lookups that gave null, and locks above the piece's own
    /// grade are left out.
    /// </summary>
    static IEnumerable<DB_Item> Candidates(DB_Item equip) =>
        (Items.table_ReleaseAbility.FindByOwner((long)(equip.info?.EquipType ?? EEquipType.eNone)) ?? [])
            .Select(row => Inventory.FindItemByID(row.MaterialID, row.MaterialGrade))
            .OfType<DB_Item>()
            .Where(material => material.ItemGrade <= equip.ItemGrade);

    /// <summary>
    /// Gives 0 without a piece, its info or a table row, and then IsShort finds no lack. With a
    /// need of 5, holding 4 is short and holding 5 is enough.
    /// </summary>
    long NeededOf(DB_Item material) =>
        itemEquip?.info is { } info
            ? Items.GetItemReleaseAbilityInfo(info.EquipType, material.ItemGrade)?.MaterialCount ?? 0
            : 0;

    bool IsShort(DB_Item material) => material.ItemCount < NeededOf(material);

    // ---- drawing ----

    void Draw(DB_Item equip)
    {
        slotEquip.showLevel = true;
        slotEquip.SetData(equip);
        text_itemName.SetKeyArgs(equip.GetName());
        text_itemGrade.SetKey(equip.ItemGrade);
        text_itemName.Colour = text_itemGrade.Colour = ItemInfoManager.GetGradeColorOnNight(equip.ItemGrade);
        SetAttrItem(attrEquip, equip);
        textComment.SetKeyArgs(Comment(equip));
        DrawMaterial();
        grid.Show(Candidates(equip), GameDataManager.Instance.SortEquip);
    }

    void DrawMaterial()
    {
        slotMaterial.showAmount = true;
        slotMaterial.SetData(itemMaterial);
        // Stays usable when the locks are too few, so that Run can tell the player what is
        // lacking.
        btnRun.Interactable = itemMaterial is not null;
        text_matCount.SetVisible(itemMaterial is not null);
        if (itemMaterial is null) return;
        text_matCount.SetKeyFormat("속성해방필요수량", NeededOf(itemMaterial));
        text_matCount.Colour = IsShort(itemMaterial) ? TextColours.LackOnNight : Colour.White;
    }

    void Mark(DB_Item material, UIComponent_ItemSlot slot)
    {
        slot.ShowDisableMask(IsShort(material));
        slot.ShowCheck(material.IsSameAs(itemMaterial));
    }

    static void SetAttrItem(Text text, DB_Item item) =>
        text.SetListKeyArgs([.. StatLines(item), .. AbilityLines(item)]);

    static IEnumerable<LocalizedKeyArgs> StatLines(DB_Item equip) =>
        StatChange.Of(equip.GetStats()).Select(stat => stat.ToLine());

    /// <summary>
    /// Goes through the grades in ascending order, so a piece two grades above the lowest one with
    /// abilities gets up to three lines. Grades for which AbilityOf gives null are skipped.
    /// </summary>
    static IEnumerable<LocalizedKeyArgs> AbilityLines(DB_Item equip)
    {
        for (var grade = ItemGradeAbilityInfo.eMinGrade; grade <= equip.ItemGrade; grade++)
            if (AbilityOf(equip, grade) is { } line) yield return line;
    }

    /// <summary>The ability that the piece has of that grade, or else the note that it can get one.</summary>
    static LocalizedKeyArgs? AbilityOf(DB_Item equip, EItemGrade grade)
    {
        if (equip.GetGradeAbility(grade) is { } rolled) return rolled.ToLocalizedKeyArgs();
        if (!CanRoll(equip, grade)) return null;
        return new("아이템속성해방가능", ItemInfoManager.GradeColourCode(grade), LocalizedKeyArgs.FromEnum(grade));
    }

    LocalizedKeyArgs Comment(DB_Item equip)
    {
        if (equip.ItemGrade < ItemGradeAbilityInfo.eMinGrade) return new("UI_RELEASE_TOO_PLAIN");
        // Must come before the test for a missing lock: OnReleased clears the lock as it sets the
        // grade, and the player would otherwise be asked to choose instead of seeing what came.
        if (released is { } grade) return new("UI_RELEASE_CAME", AbilityOf(equip, grade));
        if (itemMaterial is null) return new("UI_RELEASE_CHOOSE");
        return equip.GetGradeAbility(itemMaterial.ItemGrade) is { } old
            ? new("UI_RELEASE_GOES", old.ToLocalizedKeyArgs())
            : new("UI_RELEASE_FIRST");
    }

    // ---- releasing ----

    [Bindable]
    public void Run()
    {
        // The locals hold on to the piece and lock that are sent. The player may choose another
        // lock before the answer comes, and OnReleased still gets the grade that was rolled.
        if (itemEquip is not { } equip || itemMaterial is not { } material) return;
        if (IsShort(material))
        {
            MessageBoxes.Tell(new("속성해방재료부족"));
            return;
        }
        request.Send<NEW_ITEM_ABILITY_ACK>(
            (ok, fail) => Session.Send_NEW_ITEM_ABILITY_REQ(equip.ItemUID, material.ItemUID, ok, fail),
            _ => OnReleased(material.ItemGrade), onFail: null, btnRun);
    }

    void OnReleased(EItemGrade grade)
    {
        AudioSystem.PlayAudio(audioNewAbility);
        // The answer may come after the window has closed; then only the sound is played.
        if (!IsOpen) return;
        itemMaterial = null;
        // Both fields are set before OnItemsChanged, since its redraw picks the text from them.
        // That call also fetches the piece anew, so that the text is made from the current row.
        released = grade;
        OnItemsChanged();
        RoutineUtil.StartRoutine(ref effect, this, PlayEffects());
    }

    IEnumerator<Wait?> PlayEffects()
    {
        fxMaterial.Reactivate();
        yield return Wait.RealSeconds(fxTextDelay);
        fxText.Reactivate();
    }
}
