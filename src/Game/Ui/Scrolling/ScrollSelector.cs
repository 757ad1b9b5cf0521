namespace Velmora.Ui;

/// <summary>
/// A carousel: the item nearest to the centre is selected, snaps there, and is larger than its neighbours. Author it
/// with the edge "Free".
/// </summary>
public sealed class ScrollSelector : ScrollView
{
    /// <summary>The sound that is played when the player selects another item.</summary>
    [Authored] public AudioInstance? audioTemplate;

    /// <summary>The size of all items but the selected one, as a factor.</summary>
    [Authored] public float nonSelectScale = 0.3f;

    /// <summary>Called with the index of the newly selected item.</summary>
    public Action<int>? onSelectChange;

    readonly List<RectPlacement> lstImg = [];
    int startIndex = -1;
    bool bDragging;

    public int selectedIndex { get; private set; }

    protected override void OnCreated() => Init(0);

    /// <summary>Takes the content's children as its items, and jumps to the selected one.</summary>
    public void Init(int selection)
    {
        lstImg.Clear();
        if (content) foreach (var item in content.Object) if (!item.IsMarked) lstImg.Add((RectPlacement)item.Placement);
        Select(selection);
        if (selectedIndex >= lstImg.Count) return;
        Canvases.UpdateAllNow();
        Ease(1);
    }

    public void RemoveItems()
    {
        lstImg.Clear();
        foreach (var item in content!.Object) item.Destroy();
        content.Object.DetachChildren();
    }

    /// <summary>Appends a copy that a click selects. Call <see cref="Begin"/> after the last.</summary>
    public Button AddItem(Button template)
    {
        int index = content!.Object.ChildCount;
        var item = template.Copy(content.Object);
        item.Click.Listen(() => Pick(index));
        return item;
    }

    /// <summary>Takes the items as <see cref="Init"/> does, but reports only later selections.</summary>
    public void Begin(int selection, Action<int> onChange)
    {
        onSelectChange = null;
        Init(selection);
        onSelectChange = onChange;
    }

    /// <summary>Selects an item with a sound, as the player's own choice.</summary>
    public void Pick(int itemIndex)
    {
        int before = selectedIndex;
        Select(itemIndex);
        if (selectedIndex != before) AudioSystem.PlayAudio(audioTemplate);
    }

    /// <summary>Selects an item. An index out of range does nothing.</summary>
    public void Select(int itemIndex)
    {
        if (itemIndex == selectedIndex || itemIndex < 0 || itemIndex >= lstImg.Count) return;
        selectedIndex = itemIndex;
        onSelectChange?.Invoke(itemIndex);
    }

    public override void OnDragBegun(PointerData data)
    {
        base.OnDragBegun(data);
        inertia = true;
        bDragging = true;
        startIndex = selectedIndex;
    }

    public override void OnDragEnded(PointerData data)
    {
        base.OnDragEnded(data);
        if (selectedIndex == startIndex) Select(selectedIndex + Flick.Way(this));
        Rest();
    }

    public override void OnDragCancelled(PointerData data)
    {
        base.OnDragCancelled(data);
        Rest();
    }

    void Rest()
    {
        inertia = false;
        bDragging = false;
        startIndex = -1;
    }

    protected override void OnFrame()
    {
        if (selectedIndex >= lstImg.Count) return;
        if (Input.PointerHeld && bDragging) FollowFinger();
        Ease(Flick.Step(this));
    }

    void FollowFinger()
    {
        int nearest = 0;
        for (int i = 1; i < lstImg.Count; i++) if (DistanceOf(i) < DistanceOf(nearest)) nearest = i;
        Pick(nearest);
    }

    float DistanceOf(int item) => Vector3.DistanceSquared(lstImg[item].Position, Position);

    /// <param name="part">The lerp factor towards the target position and scales.</param>
    void Ease(float part)
    {
        if (!Input.PointerHeld || part == 1)
        {
            var place = content!.Position;
            content.Position = place with { X = place.X + part * (Position.X - lstImg[selectedIndex].Position.X) };
        }
        for (int i = 0; i < lstImg.Count; i++)
        {
            float now = lstImg[i].LocalScale.X, goal = i == selectedIndex ? 1 : nonSelectScale;
            if (now == goal) continue;
            lstImg[i].LocalScale = new(MathF.Abs(goal - now) < 0.001f ? goal : float.Lerp(now, goal, part));
        }
    }
}
