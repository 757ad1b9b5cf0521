using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// What the item does: its stats and abilities, how it compares, and what a costume or a pet looks like.
public sealed partial class UIPopup_Item
{
    /// <summary>The groups of the sheet: the stats, the abilities of the grades, and the figure.</summary>
    [Authored] public SceneObject goAttrs = null!, goSpecialAttrs = null!, goAvatar = null!;

    [Authored] public StatLines attrs = null!;

    /// <summary>The text that tells the strength of a pet.</summary>
    [Authored] public Text petAttr = null!;

    /// <summary>The layout with a card for each grade that has an ability.</summary>
    [Authored] public LayoutGroup specialAttrs = null!;
    [Authored] public GradeAbilityCard abilityCard = null!;

    /// <summary>The object that shows the abilities of what is worn in the item's place.</summary>
    [Authored] public SceneObject goEquipedSpecialAttrs = null!;
    [Authored] public Text equipedSpecialAttrs = null!;

    [Authored] public ComparisonCard comparison = null!;
    [Authored] public Button btnShowAbilityDesc = null!;
    [Authored] public AbilityDescPanel abilityDesc = null!;
    [Authored] public LobbyEntity lobbyEntity = null!;

    /// <summary>Canvas units for each unit of the figure; pets are smaller, and are shown closer.</summary>
    [Authored] public float heroZoom = 84, petZoom = 150;

    /// <summary>The item's stats as lines of text.</summary>
    /// <param name="levelupEnable">The lines also tell the gain of the next level.</param>
    /// <param name="broken">A last line says that the item cannot be improved.</param>
    public static List<LocalizedKeyArgs> GetStatValues(bool levelupEnable, bool broken, DB_Item item)
    {
        var lines = StatsOf(item, levelupEnable).ConvertAll(stat => stat.ToLine());
        if (broken) lines.Add(new("아이템강화불가"));
        if (ItemInfoManager.PetLine(item) is { } pet) lines.Add(pet);
        return lines;
    }

    static List<StatChange> StatsOf(DB_Item item, bool levelupEnable) =>
        levelupEnable ? StatChange.ToNextLevel(item) : StatChange.Of(item.GetStats());

    /// <param name="counts">Stats that have risen since the last drawing count up.</param>
    void SetAttr(DB_Item item, bool counts)
    {
        ShowStats(item, counts);
        ShowAbilities(item);
        ShowComparison(item);
    }

    void ShowStats(DB_Item item, bool counts)
    {
        goAttrs.Active = item.info?.ItemType is EItemType.eEquip or EItemType.eRune;
        if (!goAttrs.Active) return;
        attrs.Show(StatsOf(item, CanLevelUp(item)), counts);
        var pet = ItemInfoManager.PetLine(item);
        petAttr.Object.Active = pet is not null;
        if (pet is not null) petAttr.SetKeyArgs(pet);
    }

    void ShowAbilities(DB_Item item)
    {
        var grades = GradeAbilityCard.GradesOf(item);
        goSpecialAttrs.Active = grades.Count > 0;
        specialAttrs.Rebuild(abilityCard.Object, grades, (card, of) => card.Get<GradeAbilityCard>()!.Show(item, of));
        btnShowAbilityDesc.Object.Active = AbilityDescPanel.NamedAbilities(item).Count > 0;
        abilityDesc.Hide();
    }

    void ShowComparison(DB_Item item)
    {
        var worn = ItemComparison.WornInPlaceOf(item);
        comparison.Show(worn is null ? null : ItemComparison.Of(item, worn));

        var lines = new List<LocalizedKeyArgs>();
        if (worn is { gradeAbility.Count: > 0 }) ItemInfoManager.GetSpecialAttrs(worn, lines);
        goEquipedSpecialAttrs.Active = lines.Count > 0;
        equipedSpecialAttrs.SetListKeyArgs(lines);
    }

    void ShowFigure(ItemInfo info)
    {
        var units = GameInfoManager.Instance.unit;
        var avatar = info.EquipType == EEquipType.eAvatar ? units.table_Avatar.Find(info.ID) : null;
        var pet = info.EquipType == EEquipType.ePet ? units.table_Pet.Find(info.ID) : null;
        goAvatar.Active = avatar is not null || pet is not null;
        lobbyEntity.unit = pet is null ? heroZoom : petZoom;
        if (avatar is not null) lobbyEntity.LoadAvatar(avatar);
        if (pet is null) return;
        lobbyEntity.LoadPet(pet);
        lobbyEntity.Object.ChangeLayerAll(lobbyEntity.Object.Layer);
        lobbyEntity.PlayAnim();
    }

    [Bindable]
    public void OnClickAbilityDesc()
    {
        if (itemData is { } item) abilityDesc.Show(item, ItemComparison.WornInPlaceOf(item));
    }
}
