namespace Velmora.Play.Tests;

/// <summary>The Bag page from empty to full of legends, and the table of sets.</summary>
static class BagVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Bag empty", () => Show(items => items.RemoveAll(item => item.info!.ItemType == EItemType.eEquip))),
        ("Bag legends", () => Show(WearLegends)),
        ("Bag ability", ShowAbility),
        ("Bag sets", () => Show(WearLegends) is null ? null : UISystem.Instance.Show("UIPopup_EquipSetEffect")),
        ("Bag items", () => Show(_ => { }, materials: true)),      // the last one leaves the account as it was
    ];

    static Velmora_Inventory Page => Scenes.Find<Velmora_Inventory>()!;

    static SceneObject Show(Action<List<DB_Item>> change, bool materials = false)
    {
        RichAccount.SignIn();
        change(GameDataManager.Instance.data.inventory.items);
        Velmora_Lobby.Instance!.GotoInventory();
        (materials ? Page.tabMaterial : Page.tabEquip).Value = true;
        return Page.Object;
    }

    /// <summary>
    /// Dresses the hero in legends, with a costume, an ability on each piece, and some levels too low for it.
    /// </summary>
    static void WearLegends(List<DB_Item> items)
    {
        var game = GameDataManager.Instance;
        var hero = game.currentHeroType;
        var costume = items.FindAll(item => item.info!.EquipType == EEquipType.eAvatar)
            .Find(item => item.info!.EquipCharacter == hero)!;
        costume.EquipSlot = (int)hero * DB_Item.SlotsOfHero + (int)EEquipType.eAvatar;
        var abilities = GameInfoManager.Instance.ability.table.GetCurrent().Values
            .Where(row => row.AssetType == "ItemGradeAbility")
            .ToList();
        foreach (var (index, item) in game.curCharacterEquipItems.Index())
        {
            item.ItemGrade = EItemGrade.eLegend;
            item.ItemLevel = 12 + 4 * index;
            item.ItemGradeAbility = $"eLegend:eAbility:{abilities[index].ID}";
        }
    }

    static SceneObject? ShowAbility()
    {
        Show(WearLegends);
        Runtime.Step(0.1f);
        Page.abilityGrid.Object.GetBelow<UIComponent_Ability_Simple>()!.btn.Click.Raise();
        return Scenes.Find<UITooltip_GearAbility>()?.Object;
    }
}
