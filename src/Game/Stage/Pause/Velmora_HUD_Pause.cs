using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The pause panel: explains the run's abilities, and leads to the options, the fight or home.</summary>
public sealed class Velmora_HUD_Pause : UIScene
{
    [Authored] public Button btnHome = null!, btnContinue = null!, btnSetting = null!;
    [Authored] public LobbyEntity hero = null!, pet = null!;

    [Authored] public GridGroup gridAbility = null!;
    [Authored] public UIComponent_Ability_Simple gridAbilityTemplate = null!;

    /// <summary>The mark that moves to the icon which is explained.</summary>
    [Authored] public RectPlacement chosenMark = null!;

    [Authored] public SceneObject tooltipRoot = null!;
    [Authored] public Image tooltipIcon = null!;
    [Authored] public Text tooltipText = null!;

    /// <summary>The hint that stands in the explanation's place until an icon is touched.</summary>
    [Authored] public Text hint = null!;

    /// <summary>The button for the developers' panel, see <see cref="Velmora_HUD.ShowsDeveloperTools"/>.</summary>
    [Authored] public Button btnTest = null!;
    [Authored] public SceneObject testPanel = null!;

    int lastActiveSkillOption;

    /// <summary>The run's end has been reported: there is no way back into the fight unless that fails.</summary>
    bool isLeaving;

    static GameDataManager Player => GameDataManager.Instance;

    protected override void OnStarted()
    {
        hero.Init(Player.currentChar);
        ShowPet();
        btnTest.SetVisible(Velmora_HUD.ShowsDeveloperTools);
        if (Velmora_HUD.ShowsDeveloperTools) btnTest.Click.Listen(OnClickTest);
    }

    void ShowPet()
    {
        var pets = GameInfoManager.Instance.unit.table_Pet;
        var worn = Player.curCharacterEquipItems.Select(item => pets.Find(item.ItemID)).OfType<PetInfo>();
        if (worn.FirstOrDefault() is not { } row) return;
        pet.LoadPet(row);
        pet.PlayAnim();
    }

    /// <summary>Lets the sounds of the fight stand still with it. Music and buttons are heard.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        AudioSystem.Instance?.GamePaused(this, bool.TrueString);
    }

    protected override void OnDisabled()
    {
        AudioSystem.Instance?.GamePaused(this, bool.FalseString);
        base.OnDisabled();
    }

    void OnClickTest() => testPanel.Active = !testPanel.Active;

    public override void Close()
    {
        if (!isLeaving) base.Close();
    }

    // ---- abilities ----

    public override void OnShow()
    {
        tooltipRoot.Active = false;
        chosenMark.SetVisible(false);
        chosenMark.Object.SetParent(Object);
        _RebuildAbilityGrid();
    }

    void _RebuildAbilityGrid()
    {
        var ids = Player.data.playData.GetAbilityID(includeItemAbility: true);
        var rows = ids.Select(id => GameInfoManager.Instance.ability.table.Find(id)).OfType<AbilityInfo>()
            .Where(row => row.AssetType is not ("DevilCost" or "ForceRevival"))
            .ToList();

        gridAbility.RemoveAll();
        foreach (var row in rows)
        {
            if (gridAbility.SpawnLayoutGroupItem(gridAbilityTemplate, row) is not { } icon) continue;
            icon.SetData(row, resetEventOnDisable_: true);
            icon.onClick = icon.onLongTouch = OnLongTouch;
        }
        hint.SetVisible(true);
        hint.SetKey(rows.Count > 0 ? "Pause_Hint" : "Pause_NoAbilities");
    }

    void OnLongTouch(UIComponent_Ability_Simple compAbility)
    {
        if (compAbility.asset is not { } asset) return;
        chosenMark.Object.SetParent(compAbility.Object, keepWorldPlace: false);
        chosenMark.AnchoredPosition = default;
        chosenMark.SetVisible(true);

        hint.SetVisible(false);
        tooltipRoot.Active = true;
        tooltipIcon.Sprite = asset.GetIcon();
        tooltipText.SetKeyArgs(asset.GetDesc());
    }

    // ---- options ----

    [Bindable]
    public void OnClickSetting()
    {
        if (isLeaving || UISystem.Instance.IsOpen("UIPopup_Option")) return;
        lastActiveSkillOption = Velmora_Options.data.activeSkill;
        UISystem.Instance.Show<UIPopup>("UIPopup_Option")?.onDestory = OnApplyActiveSkillOption;
    }

    public void OnApplyActiveSkillOption()
    {
        if (Velmora_Options.data.activeSkill == lastActiveSkillOption) return;
        if (Velmora_BattleScene.Instance is { myUnit: { } unit } scene)
            scene.SetPlayerActiveSkill(Player.currentChar, unit);
    }

    // ---- leaving ----

    [Bindable]
    public void OnClickLobby()
    {
        if (!isLeaving) MessageBoxes.Ask(LeaveQuestion(), OnLeaveGame);
    }

    /// <summary>The question before leaving. It tells what that costs now.</summary>
    static LocalizedKeyArgs LeaveQuestion()
    {
        if (Player.data.playData.DungeonType == DungeonType.RANKGAME) return new("UI_GAME_LEAVE_Rank");
        var question = new LocalizedKeyArgs(IsInFight ? "UI_GAME_LEAVE_Fight" : "UI_GAME_LEAVE");
        return HasOwnTicket ? new([question, new("UI_GAME_LEAVE_Ticket")]) : question;
    }

    /// <summary>Whether the run took a ticket of its own, and not those that all chapters share.</summary>
    static bool HasOwnTicket =>
        Player.data.playData is { bossInfiniteBattle: true } or { DungeonType: not DungeonType.WORLD };

    /// <summary>Whether the stage is not won yet. Until then its coins only lie there.</summary>
    static bool IsInFight =>
        Velmora_BattleScene.Instance is { battleState: Velmora_BattleScene.BattleState.ePlayGame };

    public void OnLeaveGame()
    {
        if (isLeaving) return;
        isLeaving = true;
        var run = Player.data.playData;
        Velmora_Analytics.EndGameResult(EGameEndReason.Leave, run);
        ClientSession.Instance.Send_END_GAME_REQ(run, EGameEndReason.Leave, OnLeft, onFail: () => isLeaving = false);
    }

    /// <summary>
    /// Goes to the lobby. The panel is destroyed with the scene, so that the fight cannot go on while the lobby loads.
    /// </summary>
    static void OnLeft(BaseACK answer) => Velmora_BattleScene.Instance?.OnRunLeft(answer);
}
