/*
 * Checks the lobby itself: that it comes back uncovered after a run, that a covered button refuses
 * a press, and that time away is paid out. The constructor signs a Visitor in, waits for the
 * lobby, stops its automatic presses and skips the guide, so each test starts from a quiet lobby.
 */
using EType = Velmora.Ui.UISystem.UIDef.EType;

namespace Velmora.Play.Tests;

public sealed class LobbyTests : IDisposable
{
    readonly Visitor visitor = new();

    public LobbyTests()
    {
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        visitor.Presses = [];
        visitor.SkipGuide();
    }

    public void Dispose() => visitor.Dispose();

    [Fact]
    public void After_a_run_nothing_covers_the_lobby()
    {
        var scenes = UISystem.Instance.GetRootTransform(EType.Scene);
        // Puts a window on the scene layer and hides the default scene. The window survives the
        // loading of the stage, so it is the way back to the lobby that must remove it and show
        // the default scene again.
        RectPlacement.Create("UIScene_PackageShop", scenes).Object.Add<UIScene>();
        UISystem.Instance.defaultScene!.Active = false;
        Scenes.Load("Stage_TutorialEmptyScene");
        visitor.Until(() => Scenes.Active.Name == "Stage_TutorialEmptyScene");
        Assert.Equal(1, UISystem.Instance.GetChildCount(EType.Scene));

        LobbyScene.ChangeToLobbyScene();
        visitor.Until(() => visitor.IsInLobby);
        Assert.Equal(0, UISystem.Instance.GetChildCount(EType.Scene));
        Assert.True(UISystem.Instance.defaultScene!.IsActive);
    }

    [Fact]
    public void A_covered_button_can_not_be_pressed()
    {
        UISystem.Instance.ShowQuitMsgBox();
        // The press is meant to fail, and a short patience keeps the test from waiting long for a
        // button that stays covered.
        visitor.Patience = TimeSpan.FromSeconds(0.2);
        var failure = Assert.ThrowsAny<Exception>(() => visitor.Press("btnReqReward"));
        Assert.Matches("btnReqReward can't be pressed: .*m_uiMsgBoxRoot.* lies in the way", failure.Message);
    }

    [Fact]
    public void Time_away_is_worth_something_after_half_an_hour()
    {
        visitor.Press("btnReqReward");
        visitor.Press("btnOK");

        var bag = GameDataManager.Instance.data.inventory;
        var time = bag.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID)!;
        // With a count of 45, the first slot must offer 45 * 45 = 2025.
        time.LastCount = 45;
        visitor.Press("btnReqReward");
        var box = Assert.Single(Scenes.FindAll<UIMessageBox_TimeReward>());
        Assert.Equal(45 * 45, box.grid!.Object.GetAllBelow<UIComponent_ItemSlot>()[0].Amount);

        // A video is offered once, however often it is asked for.
        int shown = 0;
        box.onAds = () => shown++;
        box.OnAds();
        box.OnAds();
        Assert.Equal(1, shown);

        // What the server answers counts, and is shown.
        visitor.Press("btnYes");
        // LastCount is left at 0 and the charge starts now, so GetCount must give 0 once the
        // answer is handled. The answer is handed to the session directly.
        var spent = new DB_AutoRechargeItem
        {
            AccountUID = time.AccountUID, ReChargeID = time.ReChargeID, LastChargeDate = LocalDateTime.UtcNow,
        };
        var changes = new AssetChangeData { autoRecharge = [new() { autoRechargeItemData = spent }] };
        ClientSession.Instance.HandlePacket(nameof(TIME_REWARD_ACK), new TIME_REWARD_ACK { changes = changes });
        Assert.Equal(0, time.GetCount());
        Assert.Single(Scenes.FindAll<UIMessageBox_ItemSlotGrid_YesNo>(), b => b != box);
    }
}
