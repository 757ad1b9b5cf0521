/*
 * Checks what becomes of templates, assets, words, events and scenes once they are loaded from
 * content files. Each test writes its files into a Library, which serves them under "lib/", loads
 * them through Assets or Scenes and looks at the finished objects. Several tests are about
 * identity: who gets the same object, who gets a new one, and what other threads see meanwhile.
 * Those on threads wait with a limit of ten seconds, so that a deadlock fails the test instead of
 * hanging it.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class TemplateTests
{
    /// <summary>
    /// The comment and the comma after the last child are there on purpose, as the reader has to
    /// accept both. "size" is one number for a vector of three, "sides" joins two flags, and
    /// "#Head" finds an object two levels down.
    /// </summary>
    const string Monster = """
        // This part is what all monsters share.
        {
          "object": "Monster", "position": [1, 0, 0],
          "components": {
            "Creature": {
              "speed": 3, "mood": "Wild", "sides": "Left, Right", "size": 2, "colour": "#FF0000",
              "growth": [[0, 0], [1, 10]], "head": "#Head", "hit": { "range": [1, 2] }
            }
          },
          "children": [ { "object": "Body", "children": [ { "object": "Head", "tag": "soft" }, ] } ]
        }
        """;

    [Fact]
    public void Values_of_every_kind_are_read()
    {
        using var lib = new Library(("Monster", Monster));
        // The file is called "Monster", so this also shows that case does not matter in a path.
        var c = Assets.Load<Creature>("lib/monster")!;
        Assert.Empty(lib.Found);
        Assert.Equal(3, c.speed);
        Assert.Equal(Mood.Wild, c.mood);
        Assert.Equal(Sides.Left | Sides.Right, c.sides);
        Assert.Equal(new Vector3(2), c.size);
        Assert.Equal(new Colour(1, 0, 0), c.colour);
        Assert.Equal(5, c.growth!.At(0.5f), 0.001);
        // The content sets only the range of "hit". The damage stays at the 7 that Creature gives
        // its own Hit, not the 1 a new Hit starts with.
        Assert.Equal(7, c.hit.damage);
        Assert.Equal(new MinMax(1, 2), c.hit.range);
        Assert.Equal("soft", c.head!.Tag);
        Assert.Equal(new Vector3(1, 0, 0), c.Position);
    }

    /// <summary>
    /// Members beside "use" are laid over the template one by one: the speed changes and the mood
    /// stays. Children are added after those of the template, and "change" reaches an object
    /// further down by its path, where it may also add a component. The template itself must come
    /// out untouched, which is why it is loaded and looked at too.
    /// </summary>
    [Fact]
    public void What_stands_beside_use_overrides_the_template_also_deep_inside()
    {
        using var lib = new Library(("Monster", Monster), ("Slime", """
            {
              "object": "Slime", "use": "lib/Monster",
              "components": { "Creature": { "speed": 5 } },
              "children": [ { "object": "Tail" } ],
              "change": { "Body/Head": { "tag": "hard", "components": { "Knob": { "label": "nose" } } } }
            }
            """));
        var slime = Assets.Load<Creature>("lib/Slime")!;
        var monster = Assets.Load<Creature>("lib/Monster")!;
        Assert.Empty(lib.Found);
        Assert.Equal("Slime", slime.Name);
        Assert.Equal(5, slime.speed);
        Assert.Equal(Mood.Wild, slime.mood);
        Assert.Equal("hard", slime.head!.Tag);
        Assert.Equal("nose", slime.head.Get<Knob>()!.label);
        // GetAllBelow also returns deeper objects such as Head, so only those directly under the
        // slime are kept.
        var children = slime.Object.GetAllBelow<Placement>().Where(place => place.Object.Parent == slime.Object);
        Assert.Equal(["Body", "Tail"], children.Select(place => place.Name));
        Assert.Equal(3, monster.speed);
        Assert.Equal("soft", monster.head!.Tag);
    }

    /// <summary>
    /// There are two circles. Hen and Egg name each other as offspring, while Egg is also built
    /// from Hen. The skills A and B name each other as next, while B takes its deeds and costs from
    /// A. A reference must therefore lead to the one object of its path, even if that is still
    /// being read.
    /// </summary>
    [Fact]
    public void References_may_go_in_circles()
    {
        using var lib = new Library(
            ("Hen", """{ "kind": "Creature", "skill": "lib/A", "offspring": "lib/Egg" }"""),
            ("Egg", """{ "use": "lib/Hen", "offspring": "lib/Hen" }"""),
            ("A", """
                {
                  "asset": "Skill", "next": "lib/B",
                  "deeds": [ { "kind": "Hit", "damage": 3 }, { "kind": "Shout", "text": "ha" } ],
                  "costs": { "Wild": 4 }
                }
                """),
            ("B", """{ "asset": "Skill", "use": "lib/A", "next": "lib/A" }"""));
        var hen = Assets.Load<Creature>("lib/Hen")!;
        Assert.Empty(lib.Found);
        Assert.Same(hen, hen.offspring!.offspring);
        var a = hen.skill!;
        var b = hen.skill!.next!;
        Assert.Same(a, b.next);
        Assert.Equal(3, ((Hit)b.deeds[0]).damage);
        Assert.Equal("ha", ((Shout)b.deeds[1]).text);
        Assert.Equal(4, b.costs[Mood.Wild]);
        Assert.Equal("B", b.Name);
    }

    /// <summary>
    /// The same object comes back, whatever the case of the path, directly or through another file.
    /// A path of the wrong type and a path without a file both give null.
    /// </summary>
    [Fact]
    public void There_is_one_object_for_a_path_while_anyone_holds_it()
    {
        using var lib = new Library(
            ("A", """{ "asset": "Skill" }"""),
            ("Hen", """{ "kind": "Creature", "skill": "lib/a" }"""));
        var row = Assets.Load<Skill>("lib/A")!;
        GC.Collect();
        Assert.Same(row, Assets.Load<Skill>("LIB/a"));
        Assert.Same(row, Assets.Load<Creature>("lib/Hen")!.skill);
        Assert.Null(Assets.Load<Creature>("lib/A"));
        Assert.Null(Assets.Load<Skill>("lib/B"));
        // Keeps the skill reachable up to here. Otherwise the collector might take it once its
        // last use is past, and the test would no longer show what holding it does.
        GC.KeepAlive(row);
    }

    [Fact]
    public void Who_loads_in_the_background_gets_the_same_object_and_never_half_of_it()
    {
        using var lib = new Library(
            ("Hen", """{ "kind": "Creature", "offspring": "lib/Egg", "speed": 5 }"""),
            ("Egg", """{ "kind": "Creature", "offspring": "lib/Hen", "speed": 5 }"""));
        // Forty loads alternate between two files that refer to each other, so many of them meet
        // while the objects are being made.
        var loads = Enumerable.Range(0, 40)
            .Select(i => Assets.LoadLater<Creature>(i % 2 == 0 ? "lib/Hen" : "lib/Egg"))
            .ToArray();
        Assert.True(SpinWait.SpinUntil(() => loads.All(load => load.IsDone), 10_000));
        Assert.Equal(2, loads.Select(load => load.Result).Distinct().Count());
        // The speed in both files is 5 and the default is 2, so an offspring handed out before it
        // was filled would show.
        Assert.All(loads, load => Assert.Equal(5, load.Result!.offspring!.speed));
    }

    [Fact]
    public void The_end_of_the_run_waits_for_what_is_being_read()
    {
        // "song" stands before "bird", and reading the song takes 200 ms. The run is thus ended in
        // the middle of the load, which must still finish with its bird.
        using var lib = new Library(
            ("Nest", """{ "kind": "Nest", "song": "lib/Dawn", "bird": "lib/Hen" }"""),
            ("Dawn.song", ""),
            ("Hen", """{ "kind": "Creature" }"""));
        var load = Assets.LoadLater<Nest>("lib/Nest");
        // Without this wait the run could end before the reading had begun.
        Assert.True(Song.IsBeingRead.Wait(10_000));
        Runtime.End();
        Assert.True(SpinWait.SpinUntil(() => load.IsDone, 10_000));
        Assert.Empty(lib.Found);
        Assert.NotNull(load.Result!.bird);
    }

    [Fact]
    public void What_another_thread_reads_while_an_object_is_copied_refers_to_the_original()
    {
        using var lib = new Library(
            ("Spark", """{ "object": "Spark", "components": { "Pause": {} } }"""),
            ("Monster", """{ "kind": "Creature", "hit": { "spark": "lib/Spark" } }"""),
            ("Slime", """{ "use": "lib/Monster", "hit": { "damage": 2 } }"""));
        var spark = Assets.Load<SceneObject>("lib/Spark")!;
        AssetLoad<Creature>? slime = null;
        // Set only after the spark is loaded, so that it runs in the copy and not in the load. It
        // holds up the copying thread until the other load is done, so a load that had to wait for
        // the copy would fail here after ten seconds.
        Pause.Meanwhile = () =>
        {
            slime = Assets.LoadLater<Creature>("lib/Slime");
            Assert.True(SpinWait.SpinUntil(() => slime.IsDone, 10_000));
        };
        spark.Copy();
        Pause.Meanwhile = null;
        // Slime takes its spark from Monster, and must get the loaded one rather than the copy
        // being made at that moment.
        Assert.Same(spark, slime!.Result!.hit.spark);
    }

    const string Words = """
        {
          "object": "Knob", "kind": "Knob",
          "takes": {
            "text": "label", "look": { "big": { "scale": 2 }, "*": { "tag": "a * one" }, "*/*": { "tag": "from *" } }
          }
        }
        """;

    /// <summary>
    /// The value of a word, or "as", names the field of the panel that receives the widget. "rows"
    /// is a list, so naming it twice adds two. "hint" is a word built on another: its value goes to
    /// "text" and from there to the label. Frame sends "body" to the children of Inner, which is
    /// why the button's parent is Inner.
    /// </summary>
    [Fact]
    public void A_window_is_written_in_words_and_knows_its_widgets()
    {
        using var lib = new Library(
            ("Resources/Words/knob", Words),
            ("Resources/Words/hint", """
                { "object": "Hint", "use": "Resources/Words/knob", "takes": { "hint": "text" } }
                """),
            ("Frame", """
                { "object": "Frame", "takes": { "body": "Inner.children" }, "children": [ { "object": "Inner" } ] }
                """),
            ("Window", """
                { "kind": "Panel", "use": "lib/Frame",
                  "body": [
                    { "hint": "Press one", "as": "hint" },
                    { "knob": "knobOk", "text": "OK", "look": "big", "pressed": "OnOk" },
                    { "knob": "rows", "text": "1", "look": "lib/Red" }, { "knob": "rows", "text": "2", "look": "red" }
                  ] }
                """));
        var panel = Assets.Load<Panel>("lib/Window")!;
        Assert.Empty(lib.Found);
        Assert.Equal("Panel", panel.Name);
        Assert.Equal("OK", panel.knobOk!.label);
        Assert.Equal(new Vector3(2), panel.knobOk.Placement.LocalScale);
        Assert.Equal("Press one", panel.hint!.Get<Knob>()!.label);
        Assert.Equal(["1", "2"], panel.rows.Select(r => r.label));
        Assert.Equal(["from lib/Red", "a red one"], panel.rows.Select(r => r.Object.Tag));
        Assert.Equal("Inner", panel.knobOk.Object.Parent!.Name);
    }

    /// <summary>
    /// Handlers written in content run in their order, and listeners come after them. OnFail
    /// throws, yet those behind it still run. "OnName(a (b))" keeps its inner brackets, and "this"
    /// is the knob that holds the event.
    /// </summary>
    [Fact]
    public void Events_call_what_content_wrote_then_the_listeners()
    {
        using var lib = new Library(("Other", """{ "kind": "Panel" }"""), ("Window", """
            {
              "kind": "Panel",
              "children": [ {
                "object": "Knob",
                "components": {
                  "Knob": {
                    "pressed": [
                      "OnOk", "OnFail", "OnPage(3)", "OnName(a (b))", "OnKnob(this)",
                      "#Knob.Active(false)", "lib/Other.OnOk", "lib/Other:Panel.OnOk"
                    ],
                    "turned": ["OnPage", "OnOk"]
                  }
                }
              } ]
            }
            """));
        var panel = Assets.Load<Panel>("lib/Window")!.Copy();
        Assert.Empty(lib.Found);
        var knob = panel.Object.GetBelow<Knob>()!;
        knob.pressed.Listen(() => panel.Heard.Add("listener"));
        knob.pressed.Raise();
        // The copy hears its own knob, while "lib/Other" leads to the loaded panel itself, once by
        // the object and once by its component.
        Assert.Equal(["ok", "page 3", "name a (b)", "knob Knob", "listener"], panel.Heard);
        Assert.Equal(["ok", "ok"], Assets.Load<Panel>("lib/Other")!.Heard);
        Assert.False(knob.Object.Active);

        panel.Heard.Clear();
        knob.turned.Listen(n => panel.Heard.Add("heard " + n));
        // OnPage has no argument in content and so gets the raised number, which OnOk does
        // without.
        knob.turned.Raise(9);
        // Removes the listener only. What content wrote is still called with 1.
        knob.turned.Clear();
        knob.turned.Raise(1);
        Assert.Equal(["page 9", "ok", "heard 9", "page 1", "ok"], panel.Heard);
    }

    /// <summary>
    /// A scene appears with the step after its load, hence the Step before each look. "#Tree/Top"
    /// points to an object that comes later in the file.
    /// </summary>
    [Fact]
    public void A_scene_is_made_anew_each_time()
    {
        using var lib = new Library(("Scenes/Glade", """
            {
              "scene": "Glade",
              "objects": [
                { "kind": "Creature", "head": "#Tree/Top" },
                { "object": "Tree", "children": [ { "object": "Top" } ] }
              ]
            }
            """));
        Scenes.Load("Glade");
        lib.Step();
        var first = Scenes.Find<Creature>()!;
        Assert.Equal("Glade", Scenes.Active.Name);
        Assert.Equal("Tree", first.head!.Parent!.Name);
        Scenes.Load("Glade");
        lib.Step();
        Assert.NotSame(first, Scenes.Find<Creature>());

        Scenes.LoadHeld("Glade").Release();
        lib.Step();
        // The creature and the tree of the last load alone. Had the earlier scenes stayed, there
        // would be more.
        Assert.Equal(2, Scenes.Roots.Count());
    }
}
