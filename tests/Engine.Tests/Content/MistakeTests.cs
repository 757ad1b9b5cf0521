/*
 * Checks the messages that faulty content produces: file, line and column, the reason, and a
 * suggestion where a similar name exists. One test loads a single faulty text and compares all
 * that was reported, the other runs the check over a whole folder. Library collects the reports in
 * the order in which they are made, so that order is part of what is expected.
 */
namespace Velmora.Engine.Tests;

public class MistakeTests
{
    // Each text stands in the file "It". All its mistakes are told, with place, reason and what was probably meant.
    [Theory]
    [InlineData("""{ "object": "It", """, "It(1,19): Expected")]
    [InlineData("""[1]""", "It(1,1): A file holds one record")]
    [InlineData("""{ "objekt": "It" }""", """It(1,1): An object can't begin with "objekt". Did you mean "object"?""")]
    [InlineData("""{ "asset": "Skil" }""", """It(1,12): There is no asset of kind "Skil". Did you mean "Skill"?""")]
    [InlineData("""{ "asset": "Skill", "cooldwon": 1, "next": "lib/Non" }""",
        """It(1,21): Skill has no "cooldwon". Did you mean "cooldown"?""",
        """It(1,44): There is no Skill "lib/Non". Did you mean "lib/None"?""")]
    [InlineData("""{ "asset": "Skill", "deeds": [ { "kind": "Hti" }, { }, { "kind": "Hit", "damage": 1.5 } ] }""",
        """It(1,42): There is no Deed of kind "Hti". Did you mean "Hit"?""",
        """It(1,51): Say which kind of Deed this is, as in "kind": "Hit" """,
        "It(1,83): Expected a whole number, found 1.5")]
    [InlineData("""{ "object": "It", "layer": "Defalt" }""",
        """It(1,28): There is no layer "Defalt". Did you mean "Default"?""")]
    [InlineData("""{ "object": "It", "components": { "Creatur": {} } }""",
        """It(1,46): There is no component "Creatur". Did you mean "Creature"?""")]
    [InlineData("""{ "kind": "Creature", "mood": "wild", "head": "#Hed", "knob": "#Head","""
        + """ "children": [ { "object": "Head" } ] }""",
        """It(1,31): There is no Mood "wild". Did you mean "Wild"?""",
        """It(1,47): There is no object "Hed" here. Did you mean "Head"?""",
        "It(1,63): Head has no Knob; it has Placement")]
    [InlineData("""{ "kind": "Creature", "size": [1, 2], "colour": "red" }""",
        "It(1,31): Expected [x, y, z], found a list",
        "It(1,49): Expected a colour")]
    [InlineData("""{ "object": "It", "active": "yes", "children": { "object": "Head" },"""
        + """ "components": [ "Knob" ], "tag": "a", "tag": "b" }""",
        """It(1,108): "tag" is written twice here""",
        """It(1,29): Expected true or false, found "yes" """,
        "It(1,48): Expected a list [ … ], found a record",
        """It(1,84): Expected { "name": value, … }, found a list""")]
    [InlineData("""{ "object": "It", "use": "lib/It" }""", "It(1,26): A template can't use itself: lib/It > lib/It")]
    [InlineData("""{ "object": "It", "children": [ { "use": "lib/Round" } ] }""",
        "Round(1,45): A template can't use itself: lib/It > lib/Round > lib/It")]
    [InlineData("""{ "kind": "Creature", "offspring": { "use": "lib/It" } }""",
        "It(1,45): A template can't use itself")]
    [InlineData("""{ "kind": "Panel", "children": [ { "object": "K", "as": "knobOK" }, """
        + """{ "object": "K", "as": "knobOk" } ] }""",
        """It(1,57): Panel has no field "knobOK". Did you mean "knobOk"?""",
        "It(1,92): knobOk has no Knob")]
    [InlineData("""{ "kind": "Panel", "children": [ { "kind": "Knob", "pressed": "OnOk" } ] }""",
        """It(1,63): Knob has no method "OnOk" for content""")]
    [InlineData("""{ "kind": "Panel", "components": { "Knob": """
        + """{ "pressed": ["OnOK", "OnPage", "OnPage(x)", "OnOk(1)", "#.Enabled(true)"] } } }""",
        """It(1,58): Panel has no method "OnOK" for content. Did you mean "OnOk"?""",
        """It(1,66): OnPage takes a whole number: write it as in "OnPage(value)" """,
        "It(1,76): Expected a whole number, found x",
        "It(1,89): OnOk takes no value",
        """It(1,100): Several components have "Enabled": say which one, as in "#:Knob.Enabled""")]
    public void A_mistake_is_told_where_it_stands(string text, params string[] expected)
    {
        // The other two files serve single cases. "None" is the near match for "lib/Non", and
        // "Round" uses "lib/It", so a text that uses "lib/Round" closes a circle over two files.
        using var lib = new Library(
            ("It", text),
            ("None", """{ "asset": "Skill" }"""),
            ("Round", """{ "object": "Round", "children": [ { "use": "lib/It" } ] }"""));
        // Asks for the most general type, so the same call takes assets and objects. The result is
        // of no interest; the reports come while loading.
        Assets.Load<EngineObject>("lib/It");
        // Must come before the pairs are compared, because Zip stops at the shorter list and would
        // hide a missing or surplus report.
        Assert.Equal(expected.Length, lib.Found.Count);
        // Lines and columns count from 1: in { "asset": "Skil" } the value begins at column 12.
        // Only the beginning has to match, so an expected text may leave out the rest. TrimEnd
        // removes the blank that some texts need, since a raw string can't have a quote right
        // before its closing quotes. Reports do not always follow the columns: the double "tag" at
        // 108 comes before the wrong value at 29.
        Assert.All(expected.Zip(lib.Found), pair => Assert.StartsWith(pair.First.TrimEnd(), pair.Second));
    }

    [Fact]
    public void The_check_reads_everything_and_asks_for_rules_of_the_whole()
    {
        // Each file has a mistake of another sort. "sped" is no field and is noticed while
        // reading; a speed of -1 reads well and only breaks a rule about the finished object.
        using var lib = new Library(
            ("Scenes/Glade", """
                { "scene": "Glade",
                  "objects": [ { "object": "Den", "children": [ { "kind": "Creature", "speed": -1 } ] } ] }
                """),
            ("Hen", """{ "kind": "Creature", "sped": 1 }"""));
        // Nothing here loads Hen or Glade by name, so both reports show that the check goes
        // through the folder by itself.
        ContentCheck.Run(Bundle.OpenFolder("lib", lib.Folder));
        Assert.Equal(
        [
            """Hen(1,23): Creature has no "sped". Did you mean "speed"?""",
            "Glade(2,49): Den/Creature: Creature: goes backwards",
        ], lib.Found);
    }
}
