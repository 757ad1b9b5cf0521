namespace Velmora.Core;

/// <summary>Holds the error list, and detects the gesture for it: five circles drawn in one stroke.</summary>
public sealed class LogCollectorInit : MonoSingleton<LogCollectorInit>
{
    const int numOfCircleToShow = 5;

    /// <summary>Pixels between two points of the line.</summary>
    const float Spacing = 10;

    readonly List<Vector2> gestureDetector = [];
    SceneObject? ui;
    int gestureCount;

    protected override void _Initialize()
    {
        ui = ResourceManager.LoadOrCache<SceneObject>("Resources/LogCollector", true)?.Copy(Object);
        if (ui) ui.Active = false;
    }

    /// <summary>Whether the last circle is complete. Call it once a frame.</summary>
    public bool IsGestureDone()
    {
        if (!Input.PointerHeld)
        {
            Forget();
            return false;
        }
        if (gestureDetector.Count == 0 || Vector2.Distance(gestureDetector[^1], Input.PointerPosition) > Spacing)
            gestureDetector.Add(Input.PointerPosition);
        if (gestureDetector.Count < 10 || !IsCircle()) return false;

        gestureDetector.Clear();
        gestureCount = (gestureCount + 1) % numOfCircleToShow;
        return gestureCount == 0;
    }

    /// <summary>
    /// Whether the stroke is a circle: long, and ending near its start. Reversing direction resets the gesture.
    /// </summary>
    bool IsCircle()
    {
        Vector2 sum = default, before = default;
        float length = 0;
        for (int i = 0; i < gestureDetector.Count - 2; i++)
        {
            var step = gestureDetector[i + 1] - gestureDetector[i];
            if (Vector2.Dot(step, before) < 0)
            {
                Forget();
                return false;
            }
            length += step.Length();
            sum += step;
            before = step;
        }
        int size = Screen.Width + Screen.Height;
        return length > size / 4 && sum.Length() < size / 8;
    }

    void Forget()
    {
        gestureDetector.Clear();
        gestureCount = 0;
    }
}
