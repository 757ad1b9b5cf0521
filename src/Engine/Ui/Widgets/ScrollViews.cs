namespace Velmora.Engine;

/// <summary>The scroll views that are on. They move together, once a frame.</summary>
static class ScrollViews
{
    static readonly List<ScrollView> on = [];

    public static void Join(ScrollView view) => on.Add(view);
    public static void Leave(ScrollView view) => on.Remove(view);

    public static void Advance(float seconds)
    {
        Canvases.UpdateAllNow();
        using var turn = Snapshot.Of(on);
        foreach (var view in turn.Items)
            if (view.IsOn) try { view.Advance(seconds); } catch (Exception e) { Log.Exception(e, view); }
    }
}
