using Velmora.Server.Tests;

namespace Velmora.Play.Tests;

/// <summary>
/// A sensible player, from his first start on. He has only pointer and keys, does what guides tell him, and follows
/// red dots until they go out. Each of his errands begins and ends on the battle page, with no window open.
/// </summary>
/// <inheritdoc cref="Runner(int, DateTime)"/>
sealed partial class Traveller(int seed, DateTime firstStart) : Runner(seed, firstStart)
{
    /// <summary>Seconds between two of his presses: longer than a double click and a window's entrance.</summary>
    const float Glance = 0.35f;

    /// <summary>The most presses that may be needed to get out of any window, or to the end of any list.</summary>
    const int MostPresses = 200;

    /// <summary>How often he has looked since he last went home.</summary>
    int looksAway;

    /// <summary>The guides that he has followed, in their order.</summary>
    public List<string> Guides { get; } = [];

    /// <summary>The kinds of all windows that he has seen.</summary>
    public HashSet<Type> Seen { get; } = [];

    public static AccountData My => Game.data.account;
    public static InventoryBase Bag => Game.data.inventory;
    static GameInfoManager Tables => GameInfoManager.Instance;
    static UIGuideFocus Guide => UIGuideFocus.Instance!;
    static List<UIBase> Windows => Scenes.FindAll<UIBase>().FindAll(window => window.IsOn && !window.nowClose);

    public static bool HasDot(string path) => GuidePathManager.Instance.FindPath(path);

    // ---- finding his way ----

    /// <summary>Follows guides, plays the runs that they lead into and closes windows, until all is quiet.</summary>
    public void GoHome()
    {
        looksAway = 0;
        for (int presses = 0; presses < MostPresses; presses++)
        {
            Look();
            if (!IsInLobby || Run.IsValid()) PlayRun();
            else if (Guide.goFocus.Object.IsActive) FollowGuideStep();
            else if (Windows.OfType<UIPopup_CreateNickName>().Any()) TypeName();
            else if (UIGuideFocus.Running is not null) continue;
            else if (Windows.Count > 0) Press(Key.Escape);
            else if (!Velmora_Lobby.Instance!.IsLobbyBattle()) Press("Battle tab");
            else return;
        }
        Assert.Fail($"No way home from {string.Join(", ", Windows.Select(w => w.Name))}, guide {UIGuideFocus.Running}");
    }

    void FollowGuideStep()
    {
        if (UIGuideFocus.Running is { } guide && !Guides.Contains(guide)) Guides.Add(guide);
        Assert.Equal([], WhatCovers(Guide.goFocus));
        Click(Guide.goFocus.PointToWorld(new(Guide.goFocus.Rect.Centre, 0)).AsVector2());
    }

    /// <summary>The parts of the guide that lie over the control which it explains. Its hand may.</summary>
    static IEnumerable<string> WhatCovers(RectPlacement control) =>
        from whole in Guide.speech.guideTextBoxs.Select(box => box.guideTextBox.Object).Append(Guide.speech.goOnHint!)
        from part in whole.GetAllBelow<Graphic>()
        where part.IsOn && PlaceOf(part.Placement).Overlaps(PlaceOf(control))
        select $"{part.Name} of {UIGuideFocus.Running}";

    static Rect PlaceOf(RectPlacement widget) => GuideMask.PlaceOn(Guide.Placement, widget);

    void TypeName()
    {
        Type("Wanderer");
        Press(Key.Enter);
    }

    /// <summary>Lets the server answer and the screen come to rest.</summary>
    void Look()
    {
        Assert.True(looksAway++ < 10 * MostPresses, "He goes round in circles");
        UntilAnswered();
        Wait(Glance);
        UntilAnswered();
        Seen.UnionWith(Windows.Select(window => window.GetType()));
    }

    void Tap(string name)
    {
        Press(name);
        Look();
    }

    void Tap(UiComponent target) => Tap(target, () => target);

    /// <summary>Turns the wheel over a list until the wanted thing can be pressed, and presses it.</summary>
    /// <param name="inList">The list, or anything in it.</param>
    void Tap(Component inList, Func<UiComponent?> find)
    {
        var list = inList.Object.GetBelow<ScrollView>() ?? inList.Object.GetAbove<ScrollView>();
        for (int turns = 0; list is { vertical: true } && !IsInReach() && turns < MostPresses; turns++)
        {
            InputFeed.Move(0, MiddleOf(list));
            InputFeed.TurnWheel(turns == 0 ? MostPresses : -1);
            Wait(Glance);
        }
        Press(find() ?? throw new InvalidOperationException($"{inList.Object.Path} does not list what he looks for"));
        Look();

        bool IsInReach() => find() is { IsOn: true } target && CanReach(target);
    }

    void Tap(ItemGrid grid, DB_Item item) => Tap(grid, () => grid.SlotOf(item));

    /// <param name="door">The name of a button, or the key of its label.</param>
    T Open<T>(string door) where T : UIBase
    {
        var label = Scenes.FindAll<LocalizedText>().Find(text => text.IsOn && (text.keyArgs?.key ?? text.key) == door);
        if (label is null) Press(door); else Press(label.Object.GetAbove<Button>()!);
        return Opened<T>();
    }

    T Opened<T>() where T : UIBase
    {
        var window = this.UntilOpen<T>();
        Look();
        return window;
    }

    /// <summary>Says yes to questions and closes reveals, until only the windows of before are left.</summary>
    void Accept(Action press)
    {
        var before = Windows;
        press();
        for (int presses = 0; Windows.Except(before).ToList() is [_, ..] opened; presses++)
        {
            Assert.True(presses < MostPresses, $"{opened[0].Name} does not close");
            if (opened.Exists(window => window is UIMessageBox_YesNo)) Press("btnYes");
            else Press(opened.Exists(window => window is UIMessageBox) ? Key.Enter : Key.Escape);
            Look();
        }
    }

    void Accept(UiComponent target) => Accept(() => Tap(target));

    /// <summary>Does the errand again and again while the dot is on. Each time it must change the account.</summary>
    /// <returns>How often.</returns>
    int Follow(Func<bool> hasDot, Action errand)
    {
        int times = 0;
        for (; hasDot(); times++)
        {
            var before = AccountRows.Of(Game.data);
            errand();
            GoHome();
            Assert.False(before.SequenceEqual(AccountRows.Of(Game.data)), "The dot leads to nothing");
        }
        return times;
    }

    int Follow(string dot, Action errand) => Follow(() => HasDot(dot), errand);

    public void Choose(EHeroType hero)
    {
        if (Game.currentHeroType == hero) return;
        var faces = BattlePage.Object.GetAllBelow<UIComponent_CharToggle>();
        Tap(faces.Last(face => face.charData?.characterType == hero && face.Object.Path.Contains("Heroes")).toggle);
        Assert.Equal(hero, Game.currentHeroType);
    }

    static Velmora_LobbyBattle BattlePage => Scenes.Find<Velmora_LobbyBattle>()!;

    /// <summary>Opens a window only to look at it.</summary>
    /// <param name="way">What he presses on his way to the door.</param>
    public void Visit<T>(string door, string way = "Battle tab") where T : UIBase
    {
        Tap(way);
        Open<T>(door);
        GoHome();
    }

    /// <summary>Ends the game, and starts it again at that time.</summary>
    public void ComeBackAt(DateTime utc)
    {
        Restart(utc);
        GoHome();
    }
}
