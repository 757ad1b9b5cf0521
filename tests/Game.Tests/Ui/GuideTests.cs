/*
 * Tests the overlay that leads a player through guide steps: what it masks, which control it lets
 * through, where it puts hand and speech, and which guide opens next. The constructor builds the
 * overlay and an account with one hero. Each test then adds controls with Control, whose step text
 * links them into a guide, plays frames so that the overlay finds them, and taps or waits. Results
 * are read from the overlay's pieces and from the guides that the account has completed. The
 * account data is reached through a global manager, so Dispose has to end the world after each
 * test.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Data.Tests;
using static Velmora.Ui.UIGuideFocusTarget;

namespace Velmora.Ui.Tests;

/// <summary>An overlay on a canvas of 720 × 1280, an account, and controls that guides lead to.</summary>
public sealed class GuideTests : IDisposable
{
    /// <summary>
    /// Level n starts at 100 × (n - 1) experience, so tests reach a level by setting that number:
    /// 600 for level 7.
    /// </summary>
    readonly TableSet tables = new TableSet()
        .With("AccountExp",
            from level in Enumerable.Range(1, 20)
            select new { ID = level, LevelupEXP = 100, TotalEXP = 100 * (level - 1) })
        .With("Item", new { ID = 1, ItemType = "eEquip", EquipType = "eWeapon", EquipCharacter = "eQuessa" })
        .Load();

    readonly World world = new(new InputPart(), new PointerPart(), new UiPart());
    readonly Canvas canvas;
    readonly UIGuideFocus guides;

    public GuideTests()
    {
        Screen.SetWidth(720);
        canvas = RectPlacement.Create("canvas").Object.Add<Canvas>();
        canvas.Order = 1;
        var overlay = RectPlacement.Create("guides", canvas.Object);
        overlay.Fill();
        // The overlay stays inactive until its guard, mask and focus pieces are assigned, so that
        // it does not start up half wired.
        overlay.Object.Active = false;
        guides = overlay.Object.Add<UIGuideFocus>();
        guides.guard = overlay.Object.Add<HasteGuard>();
        var mask = guides.maskRoot = Piece("mask").Object;
        guides.goFocus = Piece("hole");
        guides.mask = new()
        {
            left = Piece("left", mask), right = Piece("right", mask),
            top = Piece("top", mask), bottom = Piece("bottom", mask),
        };
        overlay.Object.Active = true;
        var quessa = new DB_Character { CharacterUID = 1, HeroType = (int)EHeroType.eQuessa, IsOpen = true };
        Data.account.character.characters.Add(quessa);
    }

    /// <summary>
    /// Without a parent the piece goes below the overlay, so guides must be assigned before the
    /// first call. The piece named "mask" is stretched over the overlay and gets no image of its
    /// own.
    /// </summary>
    RectPlacement Piece(string name, SceneObject? below = null)
    {
        var piece = RectPlacement.Create(name, below ?? guides.Object);
        if (name == "mask") piece.Fill(); else piece.Object.Add<Image>();
        return piece;
    }

    /// <summary>
    /// Fetched anew on each use, so it follows the manager if the data object is replaced.
    /// </summary>
    static TotalGameData Data => GameDataManager.Instance.data;

    /// <summary>A button of 50 × 40, placed from the lower left, with steps as in "Play Start Next".</summary>
    Button Control(
        float x, float y, string step, EEndType end = EEndType.Click, string? key = null, string nextKey = "")
    {
        var place = RectPlacement.Create("control", RectPlacement.Create("page").Object);
        place.Object.Parent!.Add<Canvas>();
        place.AnchorLow = place.AnchorHigh = place.Pivot = default;
        place.SizeDelta = new(50, 40);
        place.AnchoredPosition = new(x, y);
        place.Object.Add<Image>();

        // "Play Start Chapter" gives group Play, step Start and next step Chapter. With only two
        // words the next name is empty, and the guide ends with this step.
        var words = step.Split(' ');
        var target = place.Object.Add<UIGuideFocusTarget>();
        target.lstGuideData.Add(new()
        {
            guideGroup = words[0], name = words[1], endType = end,
            nextName = words.ElementAtOrDefault(2) ?? "", nextKey = nextKey,
        });
        // A key tells apart controls that share a group and step name; nextKey of the step before
        // chooses among them.
        target.needDynamicKey = key is not null;
        if (key is not null) target.SetDynamicKey(key);
        return place.Object.Add<Button>();
    }

    /// <summary>
    /// Press and release fall into different frames, so both are seen. The frames afterwards give a
    /// guide time to move on to its next step; a small number makes two taps follow each other
    /// quickly.
    /// </summary>
    void Tap(float x, float y, int framesAfter = 20)
    {
        InputFeed.Press(0, new(x, y));
        world.Step();
        InputFeed.Release(0);
        world.Step(framesAfter);
    }

    [Fact]
    public void Only_the_shown_control_can_be_pressed_until_the_guide_is_over()
    {
        int first = 0, other = 0, last = 0;
        Control(100, 200, "Play Start Chapter", nextKey: "1-2").Click.Listen(() => first++);
        Control(300, 200, "Play Chapter", key: "1-1").Click.Listen(() => other++);
        Control(500, 200, "Play Chapter", key: "1-2").Click.Listen(() => last++);
        world.Step(20);
        var mask = guides.mask!;
        // The control covers 100 to 150 by 200 to 240 on a canvas of 720 × 1280. The top piece
        // therefore starts at 240 and is 1280 - 240 = 1040 high, and the right one starts at 150
        // and is 720 - 150 = 570 wide.
        Assert.Equal(new Rect(0, 240, 720, 1040), Area(mask.top!));
        Assert.Equal(new Rect(0, 0, 720, 200), Area(mask.bottom!));
        Assert.Equal(new Rect(0, 200, 100, 40), Area(mask.left!));
        Assert.Equal(new Rect(150, 200, 570, 40), Area(mask.right!));

        // While the first step is shown, a tap on another control must reach neither that control
        // nor the guided one.
        Tap(310, 210);
        Assert.Equal(0, first);
        Assert.Equal(0, other);
        Assert.Equal(0, last);
        // This tap ends the first step. Its nextKey "1-2" picks the control at 500 although the
        // one at 300 has the same step name, so the tap at 310 is still held back.
        Tap(110, 210);
        Tap(310, 210);
        Assert.Equal(1, first);
        Assert.Equal(0, other);
        Assert.Equal(0, last);
        // The last step has no next name, so this tap completes the guide and the control at 300
        // can be pressed again.
        Tap(510, 210);
        Tap(310, 210);
        Assert.Equal(1, first);
        Assert.Equal(1, other);
        Assert.Equal(1, last);
        Assert.True(Data.account.serverData.IsGuideComplete(0));
        Assert.False(UIGuideFocus.newGuideEnable);
    }

    [Fact]
    public void A_control_that_waits_for_a_pause_also_waits_behind_a_guide()
    {
        int clicks = 0;
        var control = Control(100, 200, "Play Start");
        control.Click.Listen(() => clicks++);
        world.Step(20);
        // The guard is added with the guide already on screen. The first tap falls into its pause
        // and is swallowed; the frames that Tap plays afterwards let the pause run out, so the
        // second tap counts.
        control.Object.Add<HasteGuard>();
        Tap(110, 210);
        Assert.Equal(0, clicks);
        Tap(110, 210);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_control_rises_although_its_guide_was_skipped_under_the_finger()
    {
        var control = Control(100, 200, "Play Start");
        world.Step(20);
        InputFeed.Press(0, new(110, 210));
        world.Step();
        Assert.Equal(WidgetState.Pressed, control.State);
        // Ending the guide between press and release could lose the release on its way to the
        // control, which would then stay pressed.
        guides.ForceEnd();
        InputFeed.Release(0);
        world.Step(2);
        Assert.NotEqual(WidgetState.Pressed, control.State);
    }

    static Rect Area(RectPlacement piece)
    {
        // Rounded to whole units, so that small float errors of the layout do not break an exact
        // comparison.
        var at = piece.AnchoredPosition;
        var size = piece.Size;
        return new(MathF.Round(at.X), MathF.Round(at.Y), MathF.Round(size.X), MathF.Round(size.Y));
    }

    [Theory]
    [InlineData(300, 600)]
    [InlineData(300, 0)]
    [InlineData(670, 600)]
    [InlineData(670, 0)]
    public void The_hand_points_from_where_it_has_room(float x, float y)
    {
        var hand = Piece("hand");
        guides.goFocusEffFinger = hand.Object;
        Control(x, y, "Play Start");
        world.Step(20);
        var overlay = guides.Placement;
        // The point (60, -80) in the hand's own space is carried over to the overlay and measured
        // from its lower left corner, so it can be held against the canvas size. At x = 670 the
        // control touches the right edge, as 670 + 50 = 720, and at y = 0 the lower one.
        var palm = overlay.FromBelow(hand, new(60, -80)) - overlay.Rect.Low;
        Assert.InRange(palm.X, 0, 720);
        Assert.InRange(palm.Y, 0, 1280);
    }

    // The side that a step asks for, and where its control stands: also where there is no room on that side.
    [Theory]
    [InlineData(EStringPosition.Top, 300, 0)]
    [InlineData(EStringPosition.Top, 300, 1200)]
    [InlineData(EStringPosition.Bottom, 300, 600)]
    [InlineData(EStringPosition.Bottom, 300, 100)]
    [InlineData(EStringPosition.CanvasCenter, 300, 700)]
    public void Nothing_that_is_said_lies_over_the_control(EStringPosition asked, float x, float y)
    {
        // The step is changed before the first frame is played, so the overlay meets it with its
        // text and position already set.
        var step = Control(x, y, "Play Start", EEndType.TextComplete).Object.Get<UIGuideFocusTarget>()!.lstGuideData[0];
        step.guideStringKey = "Hint";
        step.stringPosition = asked;
        var box = Piece("box");
        box.SizeDelta = new(640, 190);
        var text = RectPlacement.Create("text", box.Object).Object.Add<Text>();
        var portrait = RectPlacement.Create("portrait", box.Object);
        portrait.SizeDelta = new(128);
        portrait.AnchoredPosition = new(-230, 80);      // 49 above the box
        var hint = Piece("hint");
        hint.SizeDelta = new(360, 44);
        // The hint's anchor lies at 5% of 1280, which is 64, so with a height of 44 it covers
        // about 42 to 86.
        hint.AnchorLow = new(0.5f, 0.05f);
        hint.AnchorHigh = new(0.5f, 0.05f);
        guides.speech.goOnHint = hint.Object;
        // The box is 190 high. Above a control at 1200 only 1280 - 1240 = 40 are left, and below
        // one at 100 only 100, so it cannot stay on the side asked for. In the centre it would
        // cover 545 to 735 and hit the control at 700.
        guides.speech.guideTextBoxs.Add(new()
        {
            position = asked, guideTextBox = box, guideText = text.Object.Add<TextTyper>(), portrait = portrait,
        });
        world.Step(20);
        Assert.True(box.Object.IsActive);
        Assert.True(hint.Object.IsActive);
        var shown = PlaceOf(guides.goFocus);
        Assert.All([box, portrait, hint], part => Assert.False(PlaceOf(part).Overlaps(shown)));
        Assert.False(PlaceOf(hint).Overlaps(PlaceOf(box)));

        // Brings each part into the overlay's space, since rectangles of different parents cannot
        // be compared directly.
        Rect PlaceOf(RectPlacement part) => GuideMask.PlaceOn(guides.Placement, part);
    }

    [Fact]
    public void A_guide_waits_for_a_control_that_has_gone()
    {
        var control = Control(100, 200, "Play Start", EEndType.Time);
        world.Step(20);
        // With its control gone the step is not completed: the mask hides, and the guide stays
        // pending until a control with the same group and step appears.
        control.Object.DestroyNow();
        world.Step(20);
        Assert.False(guides.maskRoot!.Active);
        Control(100, 600, "Play Start", EEndType.Time);
        world.Step(20);
        // The focus has moved to the new control at 600, not back to the old place at 200.
        Assert.Equal(600, guides.goFocus!.AnchoredPosition.Y);
        world.Step(50);
        Assert.True(Data.account.serverData.IsGuideComplete(0));
    }

    [Fact]
    public void The_double_click_that_ends_a_text_presses_nothing_below()
    {
        int pressed = 0;
        var explained = Control(100, 200, "Play Start", EEndType.TextComplete).Object.Get<UIGuideFocusTarget>()!;
        explained.lstGuideData[0].guideStringKey = "Hint";
        Control(500, 200, "Other Start").Click.Listen(() => pressed++);

        var box = Piece("box");
        var text = RectPlacement.Create("text", box.Object).Object.Add<Text>();
        guides.speech.guideTextBoxs.Add(new() { guideTextBox = box, guideText = text.Object.Add<TextTyper>() });
        guides.shield = Piece("shield").Object;
        (guides.shield.Placement as RectPlacement)!.Fill();
        guides.shield.Active = false;
        world.Step(20);

        // The tap lies outside the explained control, yet it ends the text and completes the
        // guide. Only five frames follow, so the next tap arrives like the second half of a double
        // click.
        Tap(510, 210, framesAfter: 5);
        Assert.True(Data.account.serverData.IsGuideComplete(0));
        // This tap must not reach the control although the guide is over. The 20 frames after it
        // are enough for the third tap to get through.
        Tap(510, 210);
        Assert.Equal(0, pressed);
        Tap(510, 210);
        Assert.Equal(1, pressed);
    }

    [Theory]
    [InlineData(7, "SystemDisableLevelOrClear")]
    [InlineData(8, "SystemOpensSoon")]
    public void A_feature_that_waits_for_its_guide_asks_for_no_level_that_is_reached(int level, string expected)
    {
        // Level 8 gives 700 experience, the start of that level in the table. At 7 the label may
        // still ask for a level; at 8 that is met, and since no guide is done it only says that
        // the feature opens soon.
        Data.account.dbAccount.AccountExp = 100 * (level - 1);
        var label = RectPlacement.Create("label").Object.Add<Text>();
        var tab = RectPlacement.Create("tab").Object;
        // Kept inactive until guideName and disableText are set, so that the checker wakes up with
        // both in place.
        tab.Active = false;
        var checker = tab.Add<UISystemOpenChecker>();
        checker.guideName = "Achieve";
        checker.disableText = label;
        tab.Active = true;
        world.Step();
        Assert.Equal(expected, label.Object.Get<LocalizedText>()!.keyArgs!.key);
    }

    // What the account has done: guides by number, its level, the best chapter of the first world; then which features
    // are open while their controls wait.
    [Theory]
    [InlineData("", 1, 0, "Play")]
    [InlineData("0", 1, 0, "")]
    [InlineData("0 4", 3, 0, "")]
    [InlineData("0 4", 4, 0, "Talent")]
    [InlineData("0 4", 1, 2, "Talent")]
    [InlineData("0", 7, 0, "ShopMailBox")]
    [InlineData("0 7", 1, 5, "Achieve")]
    [InlineData("0 4 5 7 8", 16, 0, "")]
    [InlineData("0 4 5 7 8", 17, 0, "RankMode")]
    public void Guides_come_one_after_the_other(string done, int level, int chapter, string expected)
    {
        var account = Data.account;
        foreach (var id in done.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            account.serverData.GuideComplete(int.Parse(id));
        account.dbAccount.AccountExp = 100 * (level - 1);
        // Clearing the last stage records the whole chapter as done; chapter 0 in a case means
        // that no clear is recorded.
        const int LastStage = Chapter.Length;
        if (chapter > 0)
            Data.UpdateClearStageNo(1, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, chapter, 1, LastStage);

        string[] all =
        [
            "Play", "ItemAbility", "World1_2Play", "Talent", "ShopMailBox",
            "Achieve", "InfiniteBattle", "NickName", "RankMode",
        ];
        // Each feature gets a waiting control, so that what opens depends only on the account.
        // With guides 0 and 4 done, Talent stays shut at level 3 but opens at level 4, or at level
        // 1 with chapter 2 cleared.
        foreach (var (i, name) in all.Index()) Control(10, 60 * i, name + " Start", EEndType.SearchTarget);
        world.Step(20);
        Assert.Equal(expected, string.Join(' ', all.Where(IsOpen)));

        // A completed guide also leaves its feature open, so completed ones are left out and only
        // the guide whose turn it is remains.
        bool IsOpen(string name) =>
            UIGuideFocus.IsSystemOpen(name, out var row) && !account.serverData.IsGuideComplete(row!.ID);
    }

    public void Dispose()
    {
        world.Dispose();
        tables.Dispose();
    }
}
