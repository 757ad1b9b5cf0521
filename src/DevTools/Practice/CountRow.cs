namespace Velmora.Practice;

/// <summary>A row of the range's lists: a name, and a count between a minus and a plus.</summary>
public sealed class CountRow : Component
{
    [Authored] public Text label = null!, count = null!;

    Action<int>? change;

    public void Show<T>(string name, IDictionary<T, int> counts, T key, int most)
    {
        label.Content = name;
        change = step =>
        {
            counts.Remove(key, out int before);
            int now = (before + step).Held(0, most);
            if (now > 0) counts[key] = now;
            count.Content = now > 0 ? $"{now}" : "-";
        };
        change(0);
    }

    [Bindable]
    public void Add(int step) => change?.Invoke(step);
}
