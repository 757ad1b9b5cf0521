/*
 * Checks how named colours from a palette replace keys in rich text, and how a whole look is put
 * on a text component. The palette lies in a bundle that the constructor packs, because the
 * manager loads it from there. The constructor runs anew for each test case.
 */
using System.Numerics;

namespace Velmora.Core.Tests;

public sealed class TextColourTests : IDisposable
{
    readonly ProgramFolder game = new();

    /// <summary>
    /// The name "bad" stands twice to show that the first entry wins, and "badly" begins with it to
    /// show that names are matched whole.
    /// </summary>
    public TextColourTests() => game.AddBundle("gamecommon", ("TextColorPalette/ColorPalette.jsonc", """
        {
          "asset": "ColorPalette",
          "listColor": [
            {
              "nameKey": "bad",
              "font": { "color": "#FF8000", "fontSize": 30, "resizeMin": 30 }, "shadow": { "color": "#000000" }
            },
            { "nameKey": "bad", "font": { "color": "#0000FF" } },
            { "nameKey": "badly", "font": { "color": "#00FF00" } }
          ]
        }
        """));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("a <color=@bad>b</color> c", "a <color=#FF8000>b</color> c")]
    [InlineData("<color=@bad>a</color><color=@badly>b</color>", "<color=#FF8000>a</color><color=@badly>b</color>")]
    [InlineData("a <color=@none>b</color> c", "a b c")]
    [InlineData("<color=#123456>a</color>", "<color=#123456>a</color>")]
    public void Names_of_colours_become_colours(string text, string expected) =>
        Assert.Equal(expected, TextColorManager.ReplaceColorKey(text));

    [Fact]
    public void A_look_brings_its_effects_and_takes_others_away()
    {
        var text = RectPlacement.Create("text").Object.Add<Text>();
        // The look of "bad" has a shadow but no outline, so this one has to go.
        text.Object.Add<TextOutline>();
        TextColorManager.Instance.GetColorElement("bad")!.Apply(text);

        var effects = new List<TextShadow>();
        text.Object.GetAll(effects);
        // The font size equals resizeMin, both 30, which leaves no room for shrinking the text to
        // fit.
        Assert.False(text.BestFit);
        // The palette names no distance for the shadow, so the 3 is worked out by Apply.
        Assert.Equal(new Vector2(3), Assert.Single(effects).Distance);
        Assert.IsNotType<TextOutline>(effects[0]);
    }
}
