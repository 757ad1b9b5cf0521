using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's tab bar. The marker and the size of the chosen tab follow the pages as they slide.</summary>
public sealed class LobbyTabs : UiComponent
{
    [Authored] public ScrollRectSnap snap = null!;

    /// <summary>The marker that slides below the chosen tab.</summary>
    [Authored] public RectPlacement toggleIndicator = null!;

    /// <summary>Canvas units that a tab is wide, and the chosen one.</summary>
    [Authored] public float width = 136, chosenWidth = 176;

    /// <summary>
    /// How much larger the chosen tab's picture is, as a part of its size, and how many canvas units higher it stands.
    /// </summary>
    [Authored] public float growth = 0.3f, rise = 18;

    float shown = -1;

    protected override void OnLate()
    {
        float place = Place();
        if (place == shown) return;
        shown = place;
        float left = 0;
        for (int i = 0; i < snap.toggleGroup.Count; i++)
        {
            float chosen = MathF.Max(0, 1 - MathF.Abs(i - place));
            float wide = float.Lerp(width, chosenWidth, chosen);
            var tab = snap.toggleGroup[i].Placement;
            tab.PlaceAtEdge(Edge.Left, left, wide);
            if (tab.Object.FirstChild?.Placement is RectPlacement picture) Highlight(picture, chosen);
            left += wide;
        }
        toggleIndicator.PlaceAtEdge(Edge.Left, place * width, chosenWidth);
    }

    /// <param name="chosen">How far the tab's page has slid into view, from 0 to 1.</param>
    void Highlight(RectPlacement picture, float chosen)
    {
        picture.LocalScale = new(1 + growth * chosen);
        picture.AnchoredPosition = picture.AnchoredPosition with { Y = rise * chosen };
    }

    /// <summary>
    /// The number of the tab whose page is in view, with a fraction while pages slide. Locked tabs have no page.
    /// </summary>
    float Place()
    {
        int pages = 0;
        foreach (var tab in snap.toggleGroup) if (tab.Interactable) pages++;
        float page = snap.normalizePosition * (pages - 1);
        int before = 0;
        for (int i = 0; i < snap.toggleGroup.Count; i++)
        {
            if (!snap.toggleGroup[i].Interactable) continue;
            if (page <= 0) return before + (i - before) * (page + 1);
            before = i;
            page--;
        }
        return before;
    }
}
