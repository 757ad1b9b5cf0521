/*
 * Checks how Text breaks lines, leaves out colour marks and picks its size, and how Font reads a
 * collection. Expected widths are measured with other texts in the same world instead of being
 * written as numbers, so New and Width need a World with a UiPart to be there first.
 */
using System.Buffers.Binary;

namespace Velmora.Engine.Tests;

public class TextTests
{
    static Text New(string content, float width = 1000)
    {
        var text = RectPlacement.Create("text").Object.Add<Text>();
        text.Placement.SizeDelta = new(width, 100);
        text.Content = content;
        return text;
    }

    static float Width(string content) => New(content).Preferred(Axis.Horizontal);

    // The room is as wide as another text, so that the table holds with any font.
    [Theory]
    [InlineData("one two three", "one two three", 1)]
    [InlineData("one two three", "one two", 2)]
    [InlineData("one two   three", "one two", 2)]
    [InlineData("one two three", "one", 4)]
    [InlineData("one\ntwo\n", "one two", 3)]
    [InlineData("햇살시위 활과 화살", "햇살시위 활", 2)]
    [InlineData("<color=#FF0000>one</color> two", "one two", 1)]
    [InlineData("<color=#FF000000>one</color> two", "one", 2)]
    [InlineData("", "one", 1)]
    public void Lines_end_between_words(string content, string room, int lines)
    {
        using var world = new World(new UiPart());
        // Spaces at the end of a line take no room, a closing line break opens one more line, and
        // empty content still has one. A word wider than the room is broken inside, hence 4 lines
        // for three words.
        Assert.Equal(lines, New(content, Width(room)).LineCount);
    }

    [Theory]
    [InlineData("<color=#FF0000>a<color=#00FF0080>b</color>c</color>", true, "abc")]
    [InlineData("a <b> & </color> <color=red>", true, "a <b> & </color> <color=red>")]
    [InlineData("<color=#FF0000>Ann</color>", false, "<color=#FF0000>Ann</color>")]
    public void Only_colour_marks_disappear_and_only_where_they_are_wanted(string content, bool rich, string shown)
    {
        using var world = new World(new UiPart());
        var text = New(content);
        var plain = New(shown);
        text.IsRich = rich;
        plain.IsRich = false;
        // Equal widths show that the marks take no room. Unmatched ends and colours by name stay
        // as text, and so does everything if IsRich is off.
        Assert.Equal(plain.Preferred(Axis.Horizontal), text.Preferred(Axis.Horizontal), 0.01f);
    }

    [Fact]
    public void The_best_fit_is_the_largest_size_at_which_all_is_in_sight()
    {
        using var world = new World(new UiPart());
        // Width measures at the size of a new text, taken as 28 here; the factor turns it into the
        // room that the same words need at 24.
        var text = New("A name that is far too long for its field", Width("A name that is") / 28 * 24);
        text.BestFit = true;
        text.MinSize = 20;
        text.MaxSize = 40;

        // Room for three lines of 24, each 1.2 times as high as its size.
        text.Placement.SizeDelta = text.Placement.SizeDelta with { Y = 24 * 1.2f * 3 };
        Assert.Equal(24, text.ShownSize);
        Assert.Equal(3, text.LineCount);

        text.Placement.SizeDelta = text.Placement.SizeDelta with { Y = 10 };
        // Nothing fits into a height of 10, so MinSize holds; further down MaxSize caps a short
        // name.
        Assert.Equal(20, text.ShownSize);

        text.Content = "Ann";
        text.Placement.SizeDelta = new(1000, 100);
        Assert.Equal(40, text.ShownSize);
    }

    // Many systems have Hangul only in a collection. This one holds a single font, behind its own 16 bytes.
    [Fact]
    public void A_collection_serves_with_its_first_font()
    {
        using var world = new World(new UiPart());
        var single = File.ReadAllBytes(SystemFonts.Find("NanumSquareRoundB")!);
        byte[] collection = [.. "ttcf"u8, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 16, .. single];
        // The byte at 5 is the low half of the table count. Entries of 16 bytes follow a header of
        // 12, with the table's offset at 8. Offsets count from the start of the file, so they grow
        // by the 16 bytes put in front.
        for (int table = 0; table < single[5]; table++)
        {
            var place = collection.AsSpan(16 + 12 + 16 * table + 8);
            BinaryPrimitives.WriteInt32BigEndian(place, BinaryPrimitives.ReadInt32BigEndian(place) + 16);
        }
        Assert.Equal(new Font(single, "single").Width('가'), new Font(collection, "collection").Width('가'));
    }
}
