/*
 * Provides the components, assets and plain classes that test content names by "kind" or "asset"
 * and fills through their [Authored] fields. Their defaults differ from what the tests write, so
 * that a value left unread shows up. Pause and Song exist for timing: they let a test act in the
 * middle of a copy or a load.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

// What the content of these tests is made of.

public enum Mood { Calm, Wild }

/// <summary>
/// Content joins several by commas: "Left, Right" is 1 + 2 = 3.
/// </summary>
[Flags]
public enum Sides { None, Left = 1, Right = 2 }

public sealed class Skill : DataAsset
{
    [Authored] public float cooldown = 1;
    [Authored] public Skill? next;
    [Authored] public List<Deed> deeds = [];
    /// <summary>
    /// Content writes the keys as names, so { "Wild": 4 } sets the cost for Mood.Wild.
    /// </summary>
    [Authored] public Dictionary<Mood, int> costs = [];
}

/// <summary>
/// Abstract, so each entry in a list of deeds has to say its "kind".
/// </summary>
public abstract class Deed;

[ContentKind]
public sealed class Hit : Deed
{
    [Authored] public int damage = 1;
    [Authored] public MinMax range;
    [Authored] public SceneObject? spark;
}

[ContentKind]
public sealed class Shout : Deed
{
    [Authored] public string text = "";
}

public sealed class Creature : Component, IChecked
{
    [Authored] public float speed = 2;
    [Authored] public Mood mood;
    [Authored] public Sides sides;
    [Authored] public Vector3 size;
    [Authored] public Colour colour;
    [Authored] public Curve? growth;
    [Authored] public Skill? skill;
    [Authored] public SceneObject? head;
    [Authored] public Knob? knob;
    /// <summary>
    /// Not the 1 of a plain Hit, so a test can tell whether content that sets only the range kept
    /// this object's damage.
    /// </summary>
    [Authored] public Hit hit = new() { damage = 7 };
    [Authored] public Creature? offspring;

    public IEnumerable<string> FindMistakes() => speed < 0 ? ["goes backwards"] : [];
}

/// <summary>A widget that can be pressed, and tells how often and how hard.</summary>
public sealed class Knob : Component
{
    [Authored] public string label = "";
    [Authored] public ContentEvent pressed = new();
    [Authored] public ContentEvent<int> turned = new();
}

public sealed class Panel : Component
{
    /// <summary>
    /// Not [Authored]: the handlers below fill it, and tests read from it who was called and in
    /// which order.
    /// </summary>
    public readonly List<string> Heard = [];

    [Authored] public Knob? knobOk;
    [Authored] public List<Knob> rows = [];
    [Authored] public SceneObject? hint;

    [Bindable] void OnOk() => Heard.Add("ok");
    [Bindable] void OnPage(int page) => Heard.Add("page " + page);
    [Bindable] void OnName(string name) => Heard.Add("name " + name);
    [Bindable] void OnKnob(Knob knob) => Heard.Add("knob " + knob.Name);
    /// <summary>
    /// Shows that one failing handler does not stop those after it.
    /// </summary>
    [Bindable] void OnFail() => throw new InvalidOperationException("broken");
}

/// <summary>Lets something else happen while the object on which it stands is being copied.</summary>
public sealed class Pause : Component
{
    public static Action? Meanwhile { get; set; }

    /// <summary>
    /// Making a copy constructs its components anew, so this runs in the middle of it, on the
    /// copying thread. Loading constructs them too, so Meanwhile should be set only around the
    /// copy.
    /// </summary>
    public Pause() => Meanwhile?.Invoke();
}

public sealed class Nest : Component
{
    [Authored] public Song? song;
    [Authored] public Creature? bird;
}

/// <summary>A medium that takes its time.</summary>
public sealed class Song : IMedium<Song>
{
    /// <summary>
    /// Stays set after the first read, so another test that waits for it has to reset it first.
    /// </summary>
    public static readonly ManualResetEventSlim IsBeingRead = new();

    public static IReadOnlyList<string> Extensions => ["song"];

    public static Song Read(MediaFile file)
    {
        IsBeingRead.Set();
        // Leaves the waiting test time to end the run while this is still being read.
        Thread.Sleep(200);
        return new();
    }
}
