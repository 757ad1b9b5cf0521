using System.Diagnostics;
using Velmora.Launcher;
using Velmora.Play.Tests;

namespace Velmora.Benchmarks;

/// <summary>
/// Measures what the lobby and its windows cost without a picture, over an account that has something of everything.
/// </summary>
static class ScreenFigures
{
    const float FrameTime = 1 / 60f;
    const int Rows = 1000, Frames = 600;

    public static IEnumerable<Figure> All()
    {
        RichAccount.EnterLobby(Parts.Headless());
        Bundle.OpenFolder("measured", Path.Combine(AppContext.BaseDirectory, "measured"));
        yield return new("window.open", OpenAll(), "ms");
        yield return new("lobby.cpu", Figure.MedianTime(Frames, static () => Runtime.Step(FrameTime)), "ms");
        yield return new("lobby.garbage", Garbage(static () => { }), "B");
        yield return new("list", ScrollList(), "B");
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
        yield return new("bag.open", OpenBag(), "ms");
        yield return new("bag.scroll", ScrollBag(), "B");
        Runtime.End();
    }

    /// <summary>
    /// The median time from the press to the end of the frame in which
    /// a window stands, each opened for the first time in this run.
    /// </summary>
    static double OpenAll()
    {
        var windows = UISystem.Instance;
        var times = new List<double>();
        foreach (var def in windows.Definitions)
        {
            long start = Stopwatch.GetTimestamp();
            if (def.type == UISystem.UIDef.EType.MessageBox || !windows.HasTemplate(def.name)) continue;
            Visits.Open(def.name);
            Runtime.Step(FrameTime);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            windows.CloseAll(def.type);
            Velmora_Lobby.ShowLobby(focusToBattle: true);
            Runtime.Step(FrameTime);
        }
        times.Sort();
        return times[times.Count / 2];
    }

    /// <summary>The bytes of garbage in the median of many frames. Once a second a clock may write its time.</summary>
    static double Garbage(Action inEachFrame)
    {
        var frames = new long[Frames];
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            inEachFrame();
            Runtime.Step(FrameTime);
            frames[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(frames);
        return frames[Frames / 2];
    }

    static double ScrollList()
    {
        var popups = UISystem.Instance.GetRootTransform(UISystem.UIDef.EType.Popup);
        var list = Assets.Load<SceneObject>("measured/List")!.Copy(popups).GetBelow<RowList>()!;
        list.Object.Parent!.Active = true;
        list.SetRows(Rows, static (row, index) => row.GetBelow<Text>()!.Content = Numbers[index]);
        int frame = 0;
        void Scroll() => list.view!.VerticalPosition = 1 - frame++ % Frames / (float)Frames;
        Garbage(Scroll);
        return Garbage(Scroll);
    }

    /// <summary>
    /// Opens the bag in the worst case: the page is turned to in
    /// the very frame in which it must sort a thousand new pieces.
    /// </summary>
    static double OpenBag()
    {
        var inventory = GameDataManager.Instance.data.inventory;
        var kinds = inventory.FindItemsByItemType(EItemType.eEquip);
        for (int i = 0; i < Rows; i++)
            inventory.UpsertItemData(new()
            {
                ItemUID = 1_000_000 + i, ItemID = kinds[i % kinds.Count].ItemID, ItemCount = 1,
                ItemGrade = (EItemGrade)(i % 5), ItemLevel = 1 + i % 47,
            });
        return ThreadTime.Of(static () =>
        {
            Velmora_Lobby.Instance!.GotoInventory();
            Runtime.Step(FrameTime);
        });
    }

    /// <summary>Scrolls the bag down and up again, so fast that each frame brings a new row.</summary>
    static double ScrollBag()
    {
        const int FramesOneWay = 150;
        var view = Scenes.Find<Velmora_Inventory>()!.equipGrid.Object.Get<ScrollView>()!;
        int frame = 0;
        void Scroll()
        {
            int way = Math.Abs(frame++ % (2 * FramesOneWay) - FramesOneWay);
            view.VerticalPosition = way / (float)FramesOneWay;
        }
        Garbage(Scroll);
        return Garbage(Scroll);
    }

    static readonly string[] Numbers = [.. Enumerable.Range(1, Rows).Select(i => i.ToString("N0"))];
}
