using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby: five pages side by side, each with a tab. Every visit begins on the battle page.</summary>
public sealed partial class Velmora_Lobby : Component, ILobby
{
    public const string GuideOfEventsTab = "Achieve";

    /// <summary>The tabs, in the order of their pages.</summary>
    [Authored] public Toggle shop = null!, inventory = null!, battle = null!, ablity = null!, eventDungeon = null!;

    [Authored] public Velmora_ShopTab shopTab = null!;

    /// <summary>The view that turns the pages.</summary>
    [Authored] public ScrollRectSnap snap = null!;

    /// <summary>The root of the lobby's interface, which is hidden while a scene window is open.</summary>
    [Authored] public SceneObject goLobbyRoot = null!;

    /// <summary>The visible area of the page view; pages outside it are not drawn.</summary>
    [Authored] public RectPlacement mainCanvas = null!;
    [Authored] public List<Canvas> listScrollLists = [];

    /// <summary>The path of the background music.</summary>
    [Authored] public string music = "Resources/Audio/BGM";

    static Velmora_Lobby? _instance;
    long culledAtVersion = -1;

    /// <summary>The lobby; none in other scenes.</summary>
    public static Velmora_Lobby? Instance => _instance.OrNone();

    protected override void OnCreated()
    {
        _instance = this;
        UISystem.Lobby = this;
        GameWindows.InitUISystem();
        // Scene windows survive a run, and would cover the lobby.
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Scene);
        UISystem.Instance.defaultScene = goLobbyRoot;
        if (!ClientSession.Instance.IsReadyForStart) SignInAlone();
    }

    /// <summary>Signs in when the game is started right in this scene, which skips the sign-in flow.</summary>
    static void SignInAlone()
    {
        GameInfoManager.Instance.LoadAll();
        var guest = new ExternalLoginID(Device.UniqueId, ELoginChannelCode.Guest, "");
        ClientSession.Instance.InitSession(guest);
        ClientSession.Instance.Send_LOGIN_REQ(guest);
    }

    protected override void OnStarted()
    {
        BattleScene.NoteLobby();
        UIGuideFocus.newGuideEnable = true;
        UIPopup_BattleResult.infiniteBattleData.StopPlay();
        AudioSystem.Instance?.PlayMusic(music, immediate: false);
        foreach (var tab in snap.toggleGroup)
            tab.Changed.Listen(on => { if (on) snap.ScrollTo(tab, immediate: false); });
        snap.ScrollTo(battle, immediate: true);
        SavedRun.Offer();
        Run(LobbyNews.AnnounceDungeons());
    }

    protected override void OnFrame()
    {
        ablity.Interactable = UIGuideFocus.IsSystemOpen("Talent", out _);
        eventDungeon.Interactable = UIGuideFocus.IsSystemOpen(GuideOfEventsTab, out _);
        HidePagesOutOfSight();
    }

    void HidePagesOutOfSight()
    {
        if (listScrollLists.Count == 0) return;
        var version = listScrollLists[0].Placement.Version;
        if (version == culledAtVersion) return;
        culledAtVersion = version;

        Span<Vector3> window = stackalloc Vector3[4], page = stackalloc Vector3[4];
        mainCanvas.WorldCorners(window);
        foreach (var canvas in listScrollLists)
        {
            canvas.Placement.WorldCorners(page);
            canvas.Enabled = page[0].X < window[2].X && page[2].X > window[0].X;
        }
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(UISystem.Lobby, this)) UISystem.Lobby = null;
        UIGuideFocus.newGuideEnable = true;
    }

    // ---- opening pages and windows ----

    public static void ShowStageSelect(DungeonType dungeon)
    {
        if (Instance) Velmora_StageSelect.Open(dungeon);
    }

    /// <summary>Opens the stage selection of the worlds. Like every scene window it closes the popups.</summary>
    public static void ShowWorldSelect() =>
        ShowStageSelect(GameInfoManager.Instance.stage.mainDungeonDef!.DungeonType);

    /// <param name="focusToBattle">Opens the battle page, whatever was open before.</param>
    public static void ShowLobby(bool focusToBattle)
    {
        if (Instance is not { } lobby) return;
        lobby.goLobbyRoot.Active = true;
        if (focusToBattle) lobby.snap.ScrollTo(lobby.battle, immediate: true);
    }

    public static void ShowPackageRecommend()
    {
        if (UISystem.Instance.IsOpen(nameof(UIPopup_PackageRecommend))) return;
        UISystem.Instance.Show<UIPopup_PackageRecommend>()?.SetData();
    }

    public void GotoInventory() => snap.ScrollTo(inventory, immediate: true);
    public void GotoEventDungeon() => snap.ScrollTo(eventDungeon, immediate: true);
    public void GotoRune() => OpenUI("UIPopup_RuneTab");

    /// <param name="category_">The category of the shop; "" = its default view.</param>
    public void GotoShop(string category_)
    {
        ShowLobby(focusToBattle: false);
        snap.ScrollTo(shop, immediate: true);
        shopTab.SetCategory(category_);
    }

    public bool IsLobbyBattle() => battle is { Value: true };

    /// <summary>Opens a window by its name. For buttons in templates.</summary>
    [Bindable] public void OpenUI(string name) => UISystem.Instance.Show(name);
}
