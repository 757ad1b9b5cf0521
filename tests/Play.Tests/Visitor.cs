using Velmora.Launcher;
using Velmora.Startup;

namespace Velmora.Play.Tests;

/// <summary>
/// A player for tests: starts the game without a window, as often as needed on the same machine, and uses pointer and
/// keys. Presses go through the game's own hit test, so a widget that is covered or off the screen can't be pressed.
/// </summary>
class Visitor : IDisposable
{
    public const float UsualFrameTime = 0.05f;

    /// <summary>The frames that a click takes: one for the press and one for the release.</summary>
    const int ClickFrames = 2;

    readonly string folder = NewFolder();

    /// <summary>Frames until the last click has been played.</summary>
    int busyFrames;

    /// <summary>Why the last wanted press was not possible; told when the wait runs out.</summary>
    string? obstacle;

    /// <summary>
    /// Buttons that are pressed whenever they can be reached during a wait, in the order of preference.
    /// </summary>
    public string[] Presses { get; set; } = ["btnAgree", "btnGuest"];

    /// <summary>Real time for which a covered widget may stay covered before its press fails.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(15);

    protected float FrameTime { get; set; } = UsualFrameTime;

    /// <summary>The player's data folder, the same for every start.</summary>
    public string Folder => folder;

    public bool IsInLobby => Scenes.Active.Name == "Velmora_Lobby";

    /// <summary>
    /// Makes a folder for the player's data. A first start copies
    /// all bundles into it. Visitors share those copies, by a link.
    /// </summary>
    static string NewFolder()
    {
        string own = Directory.CreateTempSubdirectory("velmora-").FullName;
        if (!OperatingSystem.IsWindows())
            Directory.CreateSymbolicLink(Path.Combine(own, "ContentBundles"), SharedCopies.Folder);
        return own;
    }

    public void Start()
    {
        Folders.Persistent = folder;
        Launcher.Start.Game(Parts.Headless());
    }

    public virtual void Dispose()
    {
        Runtime.End();
        Directory.Delete(folder, recursive: true);
    }

    // ---- waiting ----

    /// <summary>Plays on, as fast as the server and the disk allow.</summary>
    public void Until(Func<bool> isDone) => Until(isDone, TimeSpan.FromSeconds(60));

    void Until(Func<bool> isDone, TimeSpan limit)
    {
        long end = Environment.TickCount64 + (long)limit.TotalMilliseconds;
        obstacle = null;
        while (true)
        {
            if (IsWaitingForOtherThreads) Thread.Sleep(1);
            Step();
            if (isDone()) return;
            Assert.True(Environment.TickCount64 < end, obstacle ?? "Nothing more happens");
            if (busyFrames == 0) PressWhatIsOffered();
        }
    }

    /// <summary>
    /// Whether another thread has to do something first. Frames must not race
    /// then, or the game's timeouts would run out before the server can answer.
    /// </summary>
    static bool IsWaitingForOtherThreads =>
        Background.IsBusy || !ClientSession.HasInstance() || !ClientSession.Instance.IsAtRest;

    /// <summary>Lets game time pass without pressing anything.</summary>
    public void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += FrameTime) Step();
    }

    protected virtual void Step()
    {
        Runtime.Step(FrameTime);
        busyFrames = Math.Max(0, busyFrames - 1);
    }

    void PressWhatIsOffered()
    {
        foreach (var widget in UntickedTerms().Concat(Presses.Select(Find)))
        {
            if (widget is not { IsOn: true, Interactable: true } || !CanReach(widget)) continue;
            BeginClick(MiddleOf(widget));
            return;
        }
    }

    static IEnumerable<Widget?> UntickedTerms() =>
        from terms in Scenes.FindAll<Velmora_AgreementUI>()
        from term in terms.listAgreementData
        where term.toggle is { Value: false }
        select term.toggle;

    // ---- the pointer ----

    /// <summary>Finds the active button of that name; of several, that of the upper window.</summary>
    public Button? Find(string name) => Find<Button>(name);

    public T? Find<T>(string name) where T : Widget => Scenes.FindAll<T>().FindLast(w => w.Name == name && w.IsOn);

    /// <summary>Clicks a button, switch or field as soon as it is there and uncovered.</summary>
    public void Press(string name)
    {
        Until(() => Find<Widget>(name) is not null);
        Press(() => Find<Widget>(name));
    }

    /// <summary>Clicks a widget as soon as it is uncovered. Fails with the name of what lies in the way.</summary>
    public void Press(UiComponent target) => Press(() => target);

    void Press(Func<UiComponent?> find)
    {
        Until(() => busyFrames == 0 && find() is { } target && CanReach(target), Patience);
        Click(MiddleOf(find()!));
    }

    /// <summary>Clicks at a point of the picture, whatever is there.</summary>
    public void Click(Vector2 point)
    {
        BeginClick(point);
        while (busyFrames > 0) Step();
    }

    void BeginClick(Vector2 point)
    {
        InputFeed.Press(0, point);
        InputFeed.Release(0);
        busyFrames = ClickFrames;
    }

    public static Vector2 MiddleOf(UiComponent target)
    {
        var middle = target.Placement.PointToWorld(new(target.Placement.Rect.Centre, 0));
        return new(middle.X, middle.Y);
    }

    public bool CanReach(UiComponent target)
    {
        if (WhatBlocks(target) is not { } reason) return true;
        obstacle = $"{target.Object.Path} can't be pressed: {reason}";
        return false;
    }

    static string? WhatBlocks(UiComponent target)
    {
        var point = MiddleOf(target);
        if (!new Rect(0, 0, Screen.Width, Screen.Height).Contains(point)) return "it is off the screen";
        if (Gestures.ElementAt(point) is not { } hit) return "nothing takes a press at its place";
        if (InputLock.Above(hit) is { } locked) return $"{locked.Path} takes no input yet";
        // A guide passes presses on through its hole.
        if (hit == UIGuideFocus.Instance?.goFocus?.Object) return null;
        if (!hit.IsBelow(target.Object)) return $"{hit.Path} lies in the way";
        return target is Widget { Interactable: false } ? "it is disabled" : null;
    }

    /// <summary>Presses "Skip" if a guide is darkening the screen or about to.</summary>
    public void SkipGuide()
    {
        Until(() => !IsWaitingForOtherThreads);
        Wait(1);
        if (UIGuideFocus.Instance?.closeButtonEditor is { IsOn: true } skip) Press(skip);
    }

    /// <summary>Waits for the guide's hole, which must lie on the control, and clicks into it.</summary>
    public void FollowGuide(Func<UiComponent> control)
    {
        var hole = UIGuideFocus.Instance!.goFocus.Object;
        Until(() => hole.IsActive && !Net.ClientSession.IsWaiting);
        Wait(0.6f);
        var place = MiddleOf(control());
        Assert.Equal(hole, Gestures.ElementAt(place));
        Click(place);
    }

    /// <summary>Waits for a message box and returns its text.</summary>
    public string ReadBox()
    {
        Until(() => OpenBox is not null);
        return OpenBox switch
        {
            UIMessageBox_OK notice => notice.textDesc.Content,
            UIMessageBox_YesNo question => question.textDesc.Content,
            UIMessageBox_ItemSlotGrid_YesNo rewards => rewards.textDesc.Content,
            var other => throw new InvalidOperationException($"{other!.Name} is no plain message box"),
        };
    }

    static UIMessageBox? OpenBox => Scenes.FindAll<UIMessageBox>().FindLast(box => box.IsOn && !box.nowClose);

    // ---- the keys ----

    /// <summary>Presses a key as soon as the top window takes it.</summary>
    public void Press(Key key)
    {
        if (TakesNoKey) Until(() => !TakesNoKey);
        Tap(key);
    }

    static bool TakesNoKey =>
        InputLock.Above(UIGuideFocus.Instance is { HasKeys: true } guide ? guide.Object : KeyNavigation.Scope) is not null;

    /// <summary>Presses a key at once, whatever is there.</summary>
    public void Tap(Key key)
    {
        InputFeed.Press(key);
        InputFeed.Release(key);
        Step();
    }

    /// <summary>Types into the field that has the keyboard focus.</summary>
    public void Type(string text)
    {
        InputFeed.Type(text);
        Step();
    }
}
