/*
 * Checks in both font styles that the fonts have a glyph for each character the server's name rule
 * accepts.
 */
using Velmora.Server;

namespace Velmora.Play.Tests;

public class NameLetterTests
{
    [Theory]
    [InlineData(FontStyle.Normal)]
    [InlineData(FontStyle.Bold)]
    public void Whatever_the_server_takes_for_a_name_can_be_read(FontStyle style)
    {
        Runtime.Begin(new UiPart());
        Package.Open();
        // The range ends at 65534, so U+FFFF is not tried.
        var unreadable =
            from character in Enumerable.Range(0, char.MaxValue)
            where VisibleText.HasOnlyVisible($"{(char)character}") && !Fonts.Of(style).Has(character)
            select (char)character;
        Assert.Equal("", string.Concat(unreadable));
        Runtime.End();
    }
}
