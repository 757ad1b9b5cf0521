using System.Numerics;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// The native window: it shows the inner picture as large as fits, with bars at the sides, and paces the game.
/// Plug it in last, after everything that wants to be seen in the same frame.
/// </summary>
public sealed class Window(string title) : EnginePart
{
    /// <summary>Pixels that the window must have at least: in a smaller one the small print can't be read.</summary>
    const int MinWidth = 270, MinHeight = 480;

    const int FramesASecond = 60;

    /// <summary>Milliseconds after which a hidden window looks whether it is back.</summary>
    const int HiddenWait = 50;

    /// <summary>
    /// Seconds after which an unchanged picture is shown again: another window may have wiped it off the screen.
    /// </summary>
    const double RefreshAfter = 0.25;

    static Showing? showing;

    readonly FramePace pace = new();
    Idling idling = new();
    bool focused = true, hidden;

    /// <summary>Whether frames come by the real clock, and not from a test that steps them and looks at each.</summary>
    bool isPaced;

    Vector2 shownSize;
    double shownAt;

    /// <summary>Whether a window is open, so that mouse, keyboard and graphics can be used.</summary>
    public static bool IsOpen { get; private set; }

    /// <summary>Frames are played but not drawn, for whoever steps through many and looks at few.</summary>
    public bool SkipsDrawing { get; set; }

    /// <summary>The window stays open at the end of a run, for the next one to go on in it.</summary>
    public bool OutlivesRun { get; set; }

    /// <summary>Whether a window can be opened. On a machine without a screen, trying would end the program.</summary>
    public static bool IsPossible =>
        !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 };

    protected internal override void Begin()
    {
        if (OutlivesRun)
        {
            idling = new();
            shownAt = 0;
            Picture.Begin();
            return;
        }
        NoWindow.EndIfSo();

        // Without the last flag Raylib halts the program while the window is minimised, before the game can be told.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(540, 960, title);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        FitMonitor();
        Gpu.Begin();
        Picture.Begin();
        IsOpen = true;
    }

    /// <summary>Sizes the window to most of the monitor's height, and centres it.</summary>
    static void FitMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        int monitorWidth = Raylib.GetMonitorWidth(monitor);
        int monitorHeight = Raylib.GetMonitorHeight(monitor);
        int height = Math.Clamp(monitorHeight * 85 / 100, MinHeight, 1920), width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((monitorWidth - width) / 2, (monitorHeight - height) / 2);
    }

    /// <summary>Sets the picture for title bar and task bar. Call it once the window is open.</summary>
    public static void SetIcon(Texture icon)
    {
        using var picture = icon.Decode();
        picture.SetAsWindowIcon();
    }

    /// <summary>Plays the game until it ends or the player closes the window.</summary>
    public void Run()
    {
        while (!Runtime.QuitAsked) PlayFrame();
    }

    /// <summary>
    /// Waits until the next frame is due, and plays it. While the window is hidden, the game stands still.
    /// </summary>
    public void PlayFrame()
    {
        float seconds = pace.WaitForFrame(FramesASecond);
        ReadEvents();
        while (hidden && !Runtime.QuitAsked)
        {
            Thread.Sleep(HiddenWait);
            ReadEvents();
        }
        isPaced = true;
        Runtime.Step(seconds);
        isPaced = false;
    }

    void ReadEvents()
    {
        Raylib.PollInputEvents();
        if (Raylib.WindowShouldClose()) Runtime.Quit();
        bool nowFocused = Raylib.IsWindowFocused(), nowHidden = Raylib.IsWindowMinimized() || Raylib.IsWindowHidden();
        if (nowHidden && !hidden) LetGoOfMouse();
        if (nowHidden != hidden) Runtime.Pause(hidden = nowHidden);
        if (nowFocused != focused) Runtime.Focus(focused = nowFocused);
    }

    /// <summary>
    /// Drops what the mouse holds. A button that comes up while the window is hidden goes unnoticed: it would count as
    /// held, and swallow the next click.
    /// </summary>
    static void LetGoOfMouse()
    {
        PointerPart.LetGo();
        InputFeed.Release(0);
        InputFeed.Release(Key.MouseRight);
    }

    protected internal override void Draw()
    {
        if (hidden || SkipsDrawing || (isPaced && SkipsFrame())) return;
        var size = Size;
        bool hasChanged = Picture.Draw(Fit(size).Size.X);
        if (!hasChanged && size == shownSize && Clock.RealTime - shownAt < RefreshAfter) return;
        shownSize = size;
        shownAt = Clock.RealTime;
        Show(Picture.Target);
    }

    /// <summary>
    /// Whether this frame is not drawn. The very first one has nothing to show: the first scene opens at its end.
    /// </summary>
    bool SkipsFrame() => Clock.Frame == 1 || idling.SkipsFrame();

    static Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Presents a finished picture in the window.</summary>
    public static void Show(RenderTarget picture)
    {
        (showing ??= new()).Draw(picture, Size);
        Raylib.SwapScreenBuffer();
    }

    protected internal override void End()
    {
        Picture.Discard();
        if (OutlivesRun) return;
        IsOpen = false;
        showing = null;
        Gpu.End();
        Raylib.CloseWindow();
    }

    /// <summary>The largest rectangle of the picture's shape in the middle of a window.</summary>
    public static (Vector2 Corner, Vector2 Size) Fit(Vector2 window)
    {
        float scale = Math.Min(window.X / Screen.Width, window.Y / Screen.Height);
        var size = Vector2.Max(Vector2.One, Vector2.Round(Screen.Size * scale));
        return (Vector2.Truncate((window - size) / 2), size);
    }

    /// <summary>
    /// Converts window coordinates (from the top left) to screen pixels. A point on the bars lies outside the screen.
    /// </summary>
    public static Vector2 ToPicture(Vector2 point)
    {
        if (!IsOpen) return point;
        var window = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var (corner, size) = Fit(window);
        return (new Vector2(point.X, window.Y - point.Y) - corner) / size * Screen.Size;
    }
}
