/*
 * Checks which fields must be filled once a content file is finished, and which may stay empty.
 * Each case writes one small file beside a shared abstract base, a word and a complete sign, then
 * runs ContentCheck over the whole folder. What remains must be either nothing or a single mistake
 * that begins with the expected text.
 */
namespace Velmora.Engine.Tests;

public sealed class Sign : Component
{
    /// <summary>
    /// Not nullable, so content has to fill it. The "null!" only quiets the compiler.
    /// </summary>
    [Authored] public Knob knob = null!;
    /// <summary>
    /// An empty text counts as filled: Whole never sets it and passes, while an explicit null is
    /// reported.
    /// </summary>
    [Authored] public string words = "";
    [Authored] public Sign? next;
    [Authored] public List<SignArm> arms = [];
    [Authored] public SignCounter? counter;
}

[ContentKind]
public sealed class SignArm
{
    [Authored] public SceneObject goal = null!;
}

/// <summary>
/// Carries no [ContentKind], unlike SignArm. Written into a Sign, it is reported as shared by all
/// copies, while the one that SignBook creates for itself brings no report.
/// </summary>
public sealed class SignCounter
{
    [Authored] public int visits;
}

public sealed class SignBook : DataAsset
{
    [Authored] public Sign first = null!;
    [Authored] public SignCounter counter = new();
}

public class RequiredFieldTests
{
    const string Empty = " is required, but left empty";

    // "Base" and the word "sign" leave the knob to their users; "Whole" has one.
    [Theory]
    [InlineData("""{ "use": "lib/Base", "components": { "Knob": {} }, "knob": "#" }""", "")]
    [InlineData("""{ "use": "lib/Base" }""", "It(1,1): Sign: Sign.knob" + Empty)]
    [InlineData("""{ "object": "Road", "children": [ { "sign": "" } ] }""", "It(1,35): Road/Sign: Sign.knob" + Empty)]
    [InlineData("""{ "scene": "It", "objects": [ { "kind": "Sign" } ] }""", "It(1,31): Sign: Sign.knob" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "change": { "knob": null } }""", "It(1,1): Sign: Sign.knob" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "words": null }""", "It(1,1): Sign: Sign.words" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "arms": [ { "goal": "#" }, { } ] }""",
        "It(1,50): Sign: Sign.arms[1].goal" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "arms": [ null ] }""", "It(1,1): Sign: Sign.arms[0]" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "next": { "kind": "Sign" } }""", "It(1,31): Sign: Sign.knob" + Empty)]
    [InlineData("""{ "use": "lib/Whole", "next": "lib/Base" }""", """It(1,31): "lib/Base" is abstract""")]
    [InlineData("""{ "use": "lib/Whole", "counter": { } }""",
        "It(1,34): Sign: Sign.counter would be shared by all copies")]
    [InlineData("""{ "asset": "SignBook" }""", "It(1,1): SignBook.first" + Empty)]
    [InlineData("""{ "asset": "SignBook", "abstract": true }""", "")]
    public void A_finished_file_fills_what_its_classes_require(string text, string expected)
    {
        // A scene has to lie under Scenes, so the text decides where its file goes.
        using var lib = new Library(
            (text.Contains("\"scene\"") ? "Scenes/It" : "It", text),
            ("Base", """{ "kind": "Sign", "abstract": true }"""),
            ("Resources/Words/sign", """{ "kind": "Sign" }"""),
            ("Whole", """
                { "kind": "Sign", "children": [ { "object": "K", "components": { "Knob": {} }, "as": "knob" } ] }
                """));

        ContentCheck.Run(Bundle.OpenFolder("lib", lib.Folder));

        // The package lies inside the bundle's folder here, so the word is also read as a plain file of "lib".
        var found = lib.Found.Where(mistake => !mistake.StartsWith("sign(")).ToArray();
        // Any text starts with an empty one, so "no mistake" needs a check of its own.
        if (expected == "") Assert.Empty(found);
        else Assert.StartsWith(expected, Assert.Single(found));
    }
}
