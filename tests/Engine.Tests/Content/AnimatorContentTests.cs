/*
 * Takes an animator from written content to its effect on objects. The Door data and the Shut clip
 * are files of a Library, and Gate is a template that uses them; one test plays a copy, the other
 * spoils a name and expects the content check to report it.
 */
namespace Velmora.Engine.Tests;

public class AnimatorContentTests
{
    /// <summary>
    /// Shows the short forms too: a single record or key may stand where a list is expected, and a
    /// clip is either named by its path or written in place.
    /// </summary>
    const string Door = """
        {
          "asset": "AnimatorData",
          "parameters": { "name": "open" },
          "layers": {
            "always": [{ "to": "Open", "when": "open" }, { "to": "Shut", "unless": "open" }],
            "states": [
              { "name": "Shut", "fields": "lib/Shut" },
              {
                "name": "Open",
                "fields": {
                  "kind": "PropertyClip",
                  "tracks": {
                    "scale": { "value": 2 },
                    "Leaf: turn": [{ "value": 0 }, { "at": 0.5, "value": "0, 90, 0", "ease": "BackOut" }]
                  }
                }
              }
            ]
          }
        }
        """;

    const string Shut = """
        { "asset": "PropertyClip", "tracks": { "Leaf: turn": { "at": 0.2, "value": "0, 0, 0" } } }
        """;

    static string Template(string leaf) => $$"""
        {
          "object": "Door", "components": { "Animator": { "data": "lib/Door" } },
          "children": [{ "object": "{{leaf}}" }]
        }
        """;

    [Fact]
    public void An_animator_plays_as_written()
    {
        using var library = new Library(("Door", Door), ("Shut", Shut), ("Gate", Template("Leaf")));
        var a = Assets.Load<Animator>("lib/Gate")!.Copy();
        a.SetBool("open", true);
        // Goes past the last key at 0.5 s, so the overshoot of "BackOut" is over and the turn is
        // exactly at its end.
        a.Advance(1);
        Assert.Equal(2, a.Object.Placement.LocalScale.Z);
        Assert.Equal(90, a.Object.Child(0).Placement.LocalAngles.Y, 0.01);
        Assert.Empty(library.Found);
    }

    [Theory]
    [InlineData("Wing", "Open", "moves turn of \"Leaf\", which does not exist")]
    [InlineData("Leaf", "Opne", "a transition leads to \"Opne\", which is no state")]
    public void The_check_finds_what_cannot_be_played(string leaf, string to, string mistake)
    {
        // Matches only the transition, not the state's own name. For "Open" it changes nothing,
        // and the missing child is then the mistake.
        var door = Door.Replace("\"to\": \"Open\"", $"\"to\": \"{to}\"");
        using var library = new Library(("Door", door), ("Shut", Shut), ("Gate", Template(leaf)));
        ContentCheck.Run(Bundle.OpenFolder("lib", library.Folder));
        Assert.Contains(library.Found, found => found.Contains(mistake));
    }
}
