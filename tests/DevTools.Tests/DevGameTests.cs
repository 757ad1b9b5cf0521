/*
 * Plays the game from the developers' menu into the lobby, sends cheat commands to the server and
 * compares the account, the stage and the screen afterwards. The constructor ends in the lobby
 * with a guest's account, which is where the tests begin. Send waits until the session is at rest
 * and takes an open message box for a refusal, so a command's effect can be read as soon as it
 * returns.
 */
using Brindle.CheatSystem;
using static Velmora.DevTools.Tests.Developer;

namespace Velmora.DevTools.Tests;

/// <summary>The game with the console, against the real server.</summary>
public sealed class DevGameTests : IDisposable
{
    const long Gems = 10001, Gold = 10002, Tickets = 1000;

    readonly Developer developer;

    /// <summary>Comes from an example, whose table of windows must not stay.</summary>
    public DevGameTests()
    {
        developer = new("SceneFlowExample");
        developer.Press(Key.F1);
        developer.Press(DevGame.SceneName);
        developer.Until(() => Scenes.Active.Name == "Title");
        Assert.NotEqual("", "Title_Line".FromTable());
        developer.EnterLobby();
    }

    public void Dispose() => developer.Dispose();

    static long Owned(long item) => Developer.Account.inventory.GetItemCount(item);

    /// <summary>
    /// This is the number that charIndex takes; it would be -1 if the current hero weren't in the
    /// list.
    /// </summary>
    static int PlaceOfHero =>
        Developer.Account.account.character.characters.IndexOf(GameDataManager.Instance.currentChar);

    /// <returns>Whether the server has accepted it.</returns>
    bool Send(string line)
    {
        // A line that the command itself rejects throws here, before the wait. The boxes are
        // closed after the look at them, since one left open would make the next line count as
        // refused too.
        Main.DoCommand(line);
        developer.UntilAnswered();
        bool isRefused = MessageBoxes.IsAnyOpen;
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.MessageBox);
        return !isRefused;
    }

    void OpenConsole()
    {
        developer.Press(Key.Grave);
        developer.Until(() => Scenes.Find<CheatForm>() is { dropDown.Options.Count: > 0 });
    }

    [Fact]
    public void Commands_change_the_account()
    {
        long gold = Owned(Gold), gems = Owned(Gems), tickets = Owned(Tickets);
        OpenConsole();
        // Amount 5 raises the gold by 10000, so the parameter doesn't count single coins. The
        // answer takes some frames, hence the wait for the new balance.
        The<CheatForm>().OnInputSubmit("velmora_addgold amount 5");
        developer.Press("submit");
        developer.Until(() => Owned(Gold) == gold + 10000);
        developer.Press(Key.Grave);
        Assert.False(UISystem.Instance.IsOpen("UIPopup_Cheat"));

        // This id already fails while the line is read, with an exception and not with a message
        // box.
        Assert.Throws<CheatValueException>(() => Send("Velmora_AddItem itemid 2"));
        var items = GameInfoManager.Instance.item.table.GetCurrent().Values;
        long weapon = items.First(item => item.ItemType == EItemType.eEquip).ID;
        // These pass the reading of the line and are refused by the server. Their order matters,
        // since a command keeps the values of its previous line: the later lines for a stage first
        // mend the value that was wrong before, such as chpaterNum 1 after 99, so that just their
        // own mistake, here eEnd, can cause the refusal.
        string[] refused =
        [
            "Velmora_AddItem",
            $"Velmora_AddItem itemid {weapon} grade eEnd",
            "Velmora_AddItem amount 1001 grade eNormal",
            "Velmora_AddGold amount -5",
            $"Velmora_AddExp exp {long.MaxValue}",
            "Velmora_AddExp exp 5 eHeroType eMonster",
            "Velmora_GoToStage",
            $"Velmora_GoToStage charIndex {PlaceOfHero} stageNum 11",
            "Velmora_GoToStage stageNum 0",
            "Velmora_GoToStage stageNum 1 chpaterNum 99",
            "Velmora_GoToStage chpaterNum 1 world eEnd",
            "Velmora_GoToStage world eWorld1 charIndex -1",
        ];
        Assert.All(refused, line => Assert.False(Send(line)));
        Assert.False(Developer.Account.playData.IsValid());

        Assert.True(Send($"Velmora_AddItem itemid {Gems} amount 7"));
        Assert.True(Send("Velmora_AddTicket"));
        Assert.Equal(gems + 7, Owned(Gems));
        Assert.Equal(tickets + 10, Owned(Tickets));
        Assert.True(Send("Velmora_AddExp eHeroType eAccount"));
        Assert.True(Send("Reset_Bingo"));
        Assert.True(Send("AllOpen"));
        // The accepted line for AddExp names no exp: the 5 comes from the refused line above.
        Assert.Equal(5, Developer.Account.account.dbAccount.AccountExp);
        Assert.All(Developer.Account.account.character.characters, hero => Assert.True(hero.IsOpen));

        Main.DoCommand("Velmora_ResetAccount");
        developer.UntilScene(DevGame.SceneName);
        developer.EnterLobby();
        Assert.Equal(gold, Owned(Gold));
        Assert.Equal(gems, Owned(Gems));

        OpenConsole();
        Main.DoCommand("Velmora_Logout");
        Assert.True(Runtime.QuitAsked);
        Assert.Equal("eNone", Preferences.GetText("GameDef.ELoginChannelCode"));
    }

    [Fact]
    public void A_stage_is_entered_with_full_health_and_has_the_tools()
    {
        OpenConsole();
        Assert.True(Send("AllOpen"));
        Assert.True(Send($"Velmora_GoToStage charIndex {PlaceOfHero} stageNum 3"));
        // With newGame false the request goes on with the play that the command has set up, so it
        // starts on stage 3.
        ClientSession.Instance.Send_PLAY_GAME_REQ(false, newGame: false, default, default, default, 0, 0, 0);
        developer.UntilFighting();
        var hero = BattleScene.Instance!.myUnit!.statManager;
        Assert.Equal(3, Developer.Account.playData.stage);
        Assert.Equal(1, hero.hpRate);

        developer.Until(Entity.HasActiveMonsters);
        developer.Press("cheatKill");
        // The answer to a command in battle must not replace the object that holds the stage's
        // progress; hence the comparison by reference.
        var progress = Developer.Account.playData.stageData;
        Assert.True(Send("Velmora_AddGold"));
        Assert.Same(progress, Developer.Account.playData.stageData);

        Velmora_HUD.Instance!.OnClickPause();
        developer.Press("btnTest");
        developer.Press("monsterMove");
        developer.Press(Key.F1);
        developer.UntilScene(DevProgram.MenuScene);
        Assert.False(QASetting.Instance.settings.Monster.IsMoveEnable());
    }

    [Fact]
    public void The_house_covers_no_control_of_the_lobby_and_leaves_the_arrow_keys_alive()
    {
        ClientSession.Instance.Send_CHEAT_REQ(new AllOpen());
        developer.UntilAnswered();
        foreach (var tab in Velmora_Lobby.Instance!.snap!.toggleGroup.Where(tab => tab.Interactable))
        {
            developer.Press(tab);
            developer.Wait(1);
            Assert.Equal([], WhatTheHouseCovers());
        }
        developer.Press("Battle tab");
        developer.Wait(1);
        developer.Press("play");
        developer.Wait(1);
        Assert.Equal([], WhatTheHouseCovers());

        var selection = Velmora_StageSelect_World.Instance!;
        int chosen = selection.selectChapter;
        developer.Press(Key.Up);
        Assert.Equal(chosen - 1, selection.selectChapter);
    }

    static IEnumerable<string> WhatTheHouseCovers()
    {
        var house = Scenes.Find<MenuButton>()!.btnToMenu;
        return from widget in Scenes.FindAll<Widget>()
               where widget != house && KeyNavigation.IsReachable(widget) && PlaceOf(widget).Overlaps(PlaceOf(house))
               select widget.Name;
    }

    /// <summary>
    /// Both rectangles are expressed relative to the one placement of UIGuideFocus; in their own
    /// coordinates an overlap would mean nothing.
    /// </summary>
    static Rect PlaceOf(Widget widget) => GuideMask.PlaceOn(UIGuideFocus.Instance!.Placement, widget.Placement);
}
