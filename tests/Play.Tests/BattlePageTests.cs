/*
 * Plays the lobby with a rich account and checks what the battle page shows and how the hero
 * reacts to touch. The constructor enters the lobby anew before each test, and the visitor lets
 * time pass, finds and presses things, and is disposed afterwards. Most tests change the game data
 * or the input directly, wait a moment for the page to follow, and then read the scene.
 */
namespace Velmora.Play.Tests;

/// <summary>The lobby's battle page and the hero on it.</summary>
public sealed class BattlePageTests : IDisposable
{
    readonly Visitor visitor = new() { Presses = [] };

    public BattlePageTests()
    {
        RichAccount.EnterLobby(Parts.Headless());
        visitor.Wait(0.2f);
    }

    public void Dispose() => visitor.Dispose();

    /// <summary>
    /// Single makes this fail when no lobby figure is on, or more than one.
    /// </summary>
    static LobbyEntity Hero => Scenes.FindAll<LobbyEntity>().Single(e => e.IsOn);
    static List<DB_Character> Heroes => GameDataManager.Instance.data.account.character.characters;

    [Fact]
    public void A_hero_chosen_while_the_page_is_hidden_is_shown_with_it()
    {
        var page = Scenes.Find<Velmora_LobbyBattle>()!;
        // The account must have exactly one hero who cannot be played, or Single throws.
        var locked = Heroes.Single(hero => !hero.IsEnablePlay);
        Velmora_Lobby.Instance!.goLobbyRoot.Active = false;
        Velmora_LobbySelectChar.ChangeChar(locked.characterType);
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        visitor.Wait(0.1f);

        Assert.Contains(LocalizedKeyArgs.FromEnum(locked.characterType).ToString(), page.textCharName.Content);
        // A locked hero cannot go to battle, so there must be no play button to find.
        Assert.Null(visitor.Find("play"));
    }

    /// <summary>
    /// Five tickets pay for a run and four do not. The first pattern wants a 5 that stands alone,
    /// so the 5 in "5h 10m" or in "15" does not match; the second wants a time such as "3h 20m".
    /// </summary>
    [Theory]
    [InlineData(5, @"\b5\b(?!h|m)")]
    [InlineData(4, @"\d+h \d+m")]
    public void The_ticket_line_counts_tickets_while_they_pay_for_a_run_and_else_the_time(int tickets, string shown)
    {
        var game = GameDataManager.Instance;
        long ticket = GameInfoManager.Instance.item.GetHeroPlayTicketID(game.currentHeroType);
        game.data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.LastCount = tickets;
        // The count was written straight into the item, so the inventory has to be marked as
        // changed for the line to follow.
        game.data.inventory.dfItem.Dirty();
        visitor.Wait(0.1f);
        Assert.Matches(shown, Scenes.Find<Velmora_LobbySelectChar>()!.charTicketCount!.Content);
    }

    [Fact]
    public void A_figure_that_stood_in_the_lobby_does_not_reach_a_battle()
    {
        var worn = Hero.avatarInfo!;
        var avatars = GameInfoManager.Instance.unit.table_Avatar.GetCurrent().Values;
        // Putting on another costume takes the worn figure off the hero. A figure spawned from the
        // same template afterwards must have its collider on and the template's layer, whatever
        // the lobby had done to the earlier one.
        Hero.LoadAvatar(avatars.First(other => other.ID != worn.ID));

        var template = worn.LoadAsset()!;
        var fighter = template.Spawn();
        Assert.True(fighter.Get<CapsuleCollider>()!.Enabled);
        Assert.Equal(template.Layer, fighter.Layer);
    }

    [Fact]
    public void No_lobby_pose_puts_a_hand_into_the_head()
    {
        // The least distance allowed between a hand bone and the middle of the head, which lies
        // 0.37 above the head bone in that bone's own space.
        const float HeadRadiusAndFist = 0.62f;
        var middleOfHead = new Vector3(0, 0.37f, 0);
        foreach (var hero in Heroes)
        {
            var costume = GameDataManager.Instance.data.inventory.GetAvatar(hero)!.LoadAsset()!;
            var animator = costume.Spawn().Get<Animator>()!;
            int layer = animator.LayerIndex("Lobby Layer");
            // At full weight the lobby layer shows the pose itself and no blend with the layers
            // below.
            animator.SetWeight(layer, 1);
            var head = animator.Bone("head")!;
            var hands = new[] { animator.Bone("hand_l")!, animator.Bone("hand_r")! };
            foreach (var pose in Hero.listLobbyAnimation)
            {
                animator.Play(pose, layer);
                // 40 waits of 0.05 follow each pose for two seconds, so a hand that only passes
                // through the head is caught as well.
                for (int frame = 0; frame < 40; frame++)
                {
                    visitor.Wait(0.05f);
                    float nearest = hands.Min(hand => Vector3.Distance(hand.Position, head.PointToWorld(middleOfHead)));
                    Expect.Above(HeadRadiusAndFist, nearest, $"{hero.characterType}, {pose}, frame {frame}");
                }
            }
        }
    }

    /// <summary>
    /// One pixel to the right turns the hero by -1 degree: 3 frames of 20 pixels give -60. Four
    /// pixels are too short a way to count as a drag, yet a longer drag loses nothing of its
    /// beginning, as 100 pixels give the full -100.
    /// </summary>
    [Theory]
    [InlineData(1, 100, -100)]
    [InlineData(20, 3, -60)]
    [InlineData(1, 4, 0)]
    public void A_drag_turns_the_hero_by_its_way_at_any_speed(int pixelsAFrame, int frames, float degrees)
    {
        float Yaw() => Hero.stand!.Placement.LocalAngles.Y;
        float before = Yaw();
        var start = Screen.Size / 2;
        InputFeed.Press(0, start);
        visitor.Wait(0.05f);
        for (int i = 1; i <= frames; i++)
        {
            InputFeed.Move(0, start + new Vector2(i * pixelsAFrame, 0));
            visitor.Wait(0.05f);
        }
        InputFeed.Release(0);
        // The remainder brings the difference into -180 to 180, so a turn from 10 to 270 degrees
        // counts as -100 and not as 260.
        Assert.Equal(degrees, MathF.IEEERemainder(Yaw() - before, 360), 0.1f);
    }

    [Fact]
    public void A_hero_hidden_while_he_is_turned_does_not_jump_at_the_next_touch()
    {
        static float Yaw() => Hero.stand!.Placement.LocalAngles.Y;
        // Turn leaves the finger down, so the hero is hidden in the middle of a drag and the
        // release comes while he cannot see it. The next touch must turn him by its own 20 pixels
        // only.
        Turn(100);
        Velmora_Lobby.Instance!.goLobbyRoot.Active = false;
        InputFeed.Release(0);
        visitor.Wait(0.1f);
        Velmora_Lobby.Instance.goLobbyRoot.Active = true;
        visitor.Wait(0.1f);

        float before = Yaw();
        Turn(-20);
        Assert.Equal(20, MathF.IEEERemainder(Yaw() - before, 360), 0.1f);
    }

    /// <summary>Pulls the hero sideways and holds him there.</summary>
    void Turn(float pixels)
    {
        var start = Screen.Size / 2;
        InputFeed.Press(0, start);
        visitor.Wait(0.05f);
        InputFeed.Move(0, start + new Vector2(pixels, 0));
        visitor.Wait(0.05f);
    }

    [Fact]
    public void Locked_tabs_skills_and_stats_answer_a_click()
    {
        // A new account, whose tabs are still locked.
        Runtime.End();
        // The constructor has already entered the lobby with the rich account, so that run had to
        // end before this one starts.
        Launcher.Start.Scene("Velmora_Lobby", Parts.Headless());
        visitor.Until(() => Net.ClientSession.Instance.IsReadyForStart);
        visitor.SkipGuide();
        static string Tooltip() => Scenes.FindAll<UITooltipBase>().Single(t => t.IsOn).tooltipDesc!.Content;

        visitor.Press("Locked");
        Assert.Contains("level 8", Tooltip());
        visitor.Press("Swipe");
        Assert.NotEmpty(Tooltip());
        visitor.Press("Stats");
        Assert.True(UISystem.Instance.IsOpen("UIPopup_CharacterStat"));
    }
}
