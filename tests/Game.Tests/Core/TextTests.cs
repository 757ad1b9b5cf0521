/*
 * Checks the path of a text from the language files to the screen: reading the tables, filling in
 * arguments, fitting Korean particles and following a change of language. Game sets up a package
 * with the settings and startup text, and a bundle with two string files for each of two
 * languages. The string manager then loads what the current language needs, which is EN until a
 * test changes it.
 */
namespace Velmora.Core.Tests;

public class TextTests
{
    /// <summary>
    /// After a final consonant the first form is taken, otherwise the second. For (으)로 a final ㄹ
    /// counts as none, so 물 gives 물로 but still 물을. Tags and spaces before the particle are skipped.
    /// After a digit or a Chinese character the form outside the brackets stands, and with nothing
    /// before it the one inside. Brackets that hold no known particle are left alone.
    /// </summary>
    [Theory]
    [InlineData("검(이)가", "검이")]
    [InlineData("사과(이)가", "사과가")]
    [InlineData("물(으)로", "물로")]
    [InlineData("곰(으)로", "곰으로")]
    [InlineData("물(을)를", "물을")]
    [InlineData("<color=#FFFFFF>검</color> (은)는", "<color=#FFFFFF>검</color> 은")]
    [InlineData("검 3(와)과 활(이)여", "검 3과 활이여")]
    [InlineData("3(이)라", "3라")]
    [InlineData("漢(이)가", "漢가")]
    [InlineData("(아)야", "아")]
    [InlineData("사과(주스)가", "사과(주스)가")]
    public void Particles_fit_the_word_before_them(string text, string expected) =>
        Assert.Equal(expected, new HangulJosaParser().Parse(text));

    /// <summary>
    /// The order of stringFiles matters: an entry in B.txt replaces one of the same key in A.txt.
    /// </summary>
    const string Settings = """
        {
          "baseLanguageCode": "EN", "stringFiles": ["A.txt", "B.txt"],
          "languageNames": [{ "isoName": "EN" }, { "isoName": "KO" }]
        }
        """;

    static ProgramFolder Game(string english, string korean = "", string more = "")
    {
        var game = new ProgramFolder();
        game.OpenPackage(
            ("LocalizeSettings.txt", Settings),
            ("Localization/EN/StartupString.txt", "hello\tHello from the start"));
        game.AddBundle("exampleproject_localization",
            ("EN/A.txt", english), ("KO/A.txt", korean),
            ("EN/B.txt", more), ("KO/B.txt", " "));
        return game;
    }

    /// <summary>
    /// The first filled column after the key is the text. A later line replaces an earlier one
    /// unless it is empty, so "own" survives. A written \n becomes a line break while \t stays as
    /// it is. Lines without a key are dropped, and k is not K.
    /// </summary>
    [Theory]
    [InlineData("K\town\tother", "own")]
    [InlineData("K\t\tother", "other")]
    [InlineData("K\town\r\nK\t\t\r\nK", "own")]
    [InlineData("K\tone\nK\ttwo\\nlines\\t", "two\nlines\\t")]
    [InlineData("\tK\nk\tsmall", "")]
    public void Lines_become_entries(string table, string expected)
    {
        using var game = Game(table);
        Assert.Equal(expected, StringManager.Instance.GetString("K"));
    }

    [Fact]
    public void Arguments_are_filled_in_and_mistakes_cost_only_their_text()
    {
        using var game = Game("hit\t{0}(이)가 {1}\nplain\t검(이)가\nenemy\t곰", more: "plain\t활(이)가");
        var texts = StringManager.Instance;
        // The key "enemy" is looked up first and the particle fitted afterwards, to the inserted
        // 곰.
        Assert.Equal("곰이 7", texts.GetStringFormat("hit", new LocalizedKeyArgs("enemy"), 7));
        // Comes from B.txt, and keeps its brackets because GetString does not fit particles.
        Assert.Equal("활(이)가", texts.GetString("plain"));
        // An unknown key gives an empty text without an error, whereas too few arguments, as
        // below, also log one.
        Assert.Equal("", texts.GetStringFormat("none", 1));
        Assert.Empty(game.World.Errors);
        Assert.Equal("", texts.GetStringFormat("hit", 1));
        Assert.Single(game.World.Errors);
    }

    [Fact]
    public void A_panel_that_was_closed_when_the_language_changed_opens_in_the_new_one()
    {
        using var game = Game("hello\tHello", "hello\t안녕");
        StringManager.LoadStartupString();
        var shown = RectPlacement.Create("shown").Object.Add<Text>();
        var panel = RectPlacement.Create("panel").Object;
        var hidden = RectPlacement.Create("hidden", panel).Object.Add<Text>();
        shown.SetKey("hello");
        hidden.SetListKeyArgs([new("hello"), new("hello")]);
        // The startup text from the package is shown here, not the bundle's "Hello".
        Assert.Equal("Hello from the start", shown.Content);

        panel.Active = false;
        // The hidden text misses this change, as its panel is off, and has to catch up when it is
        // switched on again.
        StringManager.ChangeLaguage("KO");
        Assert.Equal("안녕", shown.Content);
        panel.Active = true;
        Assert.Equal("안녕\n안녕", hidden.Content);
    }

    [Fact]
    public void A_servers_refusal_is_read_in_the_players_language()
    {
        using var game = Game("Server:Gone\tToo late", "Server:Gone\t늦었어요");
        StringManager.ChangeLaguage("KO");
        // A description that is a known key is replaced while the answer is read; any other comes
        // through unchanged.
        Assert.Equal("늦었어요", Read("Server:Gone"));
        Assert.Equal("A text of its own", Read("A text of its own"));

        static string? Read(string sent) =>
            PacketTypes.ReadAnswer(AnyPacket.FromBasePacket(new ATTENDANCE_ACK { errorDesc = sent }))!.errorDesc;
    }

    /// <summary>
    /// An object gives the text of the current language, EN, and here the KO one where EN is
    /// missing. An empty object or a null entry gives an empty text. What is no valid JSON comes
    /// back as it was sent, and null stays null.
    /// </summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("""{ "KO": "하나", "EN": "one" }""", "one")]
    [InlineData("""{ "KO": "하나", "JP": "一" }""", "하나")]
    [InlineData("{}", "")]
    [InlineData("""{ "EN": null }""", "")]
    [InlineData(null, null)]
    [InlineData("{ no", "{ no")]
    public void Servers_may_send_a_text_for_each_language(string? sent, string? expected) =>
        Assert.Equal(expected, StringManager.GetJsonTableString(sent));
}
