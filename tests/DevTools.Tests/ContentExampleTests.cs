/*
 * Opens the example scenes for tables, localization and audio in the developers' program and
 * checks what their widgets and the mixer show. Language and mixer outlive a scene, so two tests
 * also look at them after the return to the menu, where they must be back at their initial state.
 */
namespace Velmora.DevTools.Tests;

public class ContentExampleTests
{
    [Fact]
    public void The_tables_load_without_the_game()
    {
        using var developer = new Developer("InventoryExample");
        Assert.InRange(int.Parse(Developer.The<InventoryExample>().desc.Content), 1, 9);
    }

    [Fact]
    public void Bound_texts_follow_the_language_until_the_scene_is_left()
    {
        using var developer = new Developer("LocalizationExample");
        var example = Developer.The<LocalizationExample>();
        Assert.Equal("A good story needs patience and 3200 biscuits.", example.textByScriptFormat.Content);

        example.languages.Index = 1;
        Assert.Equal("참을성", example.textByScript.Content);
        Assert.Matches("참을성과 .*3200", example.textByScriptFormat.Content);

        developer.ReturnToMenu();
        Assert.Equal("patience", "1_$Key".FromTable());
    }

    [Fact]
    public void Rows_drive_the_mixer_until_the_scene_is_left()
    {
        using var developer = new Developer("AudioExample");
        var example = Developer.The<AudioExample>();
        // The scene starts with Music1; a press moves on to the next track, and the third pass
        // shows that Music2 leads back to Music1.
        foreach (string track in new[] { "Music1", "Music2", "Music1" })
        {
            Assert.Contains(track, AudioSystem.Instance!.GetCurrentBGMPath());
            developer.Press("btnPlayMusic");
        }
        developer.Press("btnPlaySound");
        Assert.Single(Effects());
        developer.Press("btnPlaySound100Times");
        developer.Until(() => Effects().Count > 1);

        developer.Press(example.Battle.mute);
        example.BattleVoice.volume.Value = 0.1f;
        developer.Press("tgGamePause");
        // Muting sets -80 decibels; a volume of 0.1 gives 20 · log10(0.1) = -20.
        Assert.Equal((-80, -20, true), Mixer());

        developer.ReturnToMenu();
        Assert.Equal((0, 0, false), Mixer());
    }

    static List<AudioInstance> Effects() =>
        Scenes.FindAll<AudioInstance>().FindAll(sound => sound.Name.Contains("SFX"));

    static (int, int, bool) Mixer() => (Decibels("Battle"), Decibels("BattleVoice"), Audio.IsPaused);

    static int Decibels(string group) => (int)MathF.Round(Audio.Mixer.Get(group + "_Volume"));
}
