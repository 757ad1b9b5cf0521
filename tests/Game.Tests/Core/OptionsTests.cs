/*
 * Checks how the options are read from their file, repaired, saved and applied. Each test has a
 * program folder of its own and puts the option file in place before it first touches data, since
 * that is when the file is read. Settings are compared as JSON text, so names and order of the
 * properties count as well as values.
 */
using System.Text.Json;
using static Velmora.Core.Velmora_Options;

namespace Velmora.Core.Tests;

public class OptionsTests
{
    /// <summary>The settings that a first start writes, but for these two.</summary>
    static string FirstSettings(bool music, string language) => JsonSerializer.Serialize(new
    {
        music, persoanlAds = false, dashPixels = 3, damageText = true, dragSense = 10, quality = 1, activeSkill = 0,
        lightingOptimization = true, languageCode = language,
    });

    /// <summary>
    /// The text of the file, and what then counts. No system speaks QQ, so the languages come from the file.
    /// </summary>
    [Theory]
    [InlineData(null, true, "EN")]
    [InlineData("{ \"music\": fal", true, "EN")]
    [InlineData("null", true, "EN")]
    [InlineData("""{"music":false,"languageCode":"QQ","unknown":1}""", false, "QQ")]
    [InlineData("""{"quality":0,"languageCode":"gone"}""", true, "EN")]
    [InlineData("""{"quality":1e99,"dragSense":null,"languageCode":"EN"}""", true, "EN")]
    public void Whatever_the_file_holds_there_are_settings(string? file, bool music, string language)
    {
        using var game = new ProgramFolder();
        game.OpenPackage(
            ("LocalizeSettings.txt", """{ "languageNames": [{ "isoName": "EN" }, { "isoName": "QQ" }] }"""));
        if (file is not null) File.WriteAllText(optionFileFullPath, file);

        Assert.Equal(FirstSettings(music, language), Json.Write(data));
        // Only a missing file makes a first start; a damaged one does not.
        Assert.Equal(file is null, IsFirstStart);
        Save();
        Assert.Equal(Json.Write(data), File.ReadAllText(optionFileFullPath));
    }

    /// <summary>
    /// The limits are 1 to 3 for quality, 1 to 10 for dashPixels, 2 to 20 for dragSense and 0 to 1
    /// for activeSkill. The 2 for quality lies within and stays.
    /// </summary>
    [Theory]
    [InlineData("""{"quality":99,"dashPixels":-5,"dragSense":0,"activeSkill":7}""", 3, 1, 2, 1)]
    [InlineData("""{"quality":2,"dashPixels":11,"dragSense":21,"activeSkill":-1}""", 2, 10, 20, 0)]
    public void Stored_values_are_clamped_to_what_the_window_offers(
        string file, float quality, float dash, float drag, int side)
    {
        using var game = new ProgramFolder();
        game.OpenPackage(("LocalizeSettings.txt", """{ "languageNames": [{ "isoName": "EN" }] }"""));
        File.WriteAllText(optionFileFullPath, file);
        Assert.Equal(quality, data.quality);
        Assert.Equal(dash, data.dashPixels);
        Assert.Equal(drag, data.dragSense);
        Assert.Equal(side, data.activeSkill);
    }

    [Fact]
    public void Quality_sets_the_picture()
    {
        using var game = new ProgramFolder();
        data.ApplyOnSettingClose(-1);
        // The engine's levels count from 0 and the option from 1.
        Assert.Equal(0, Quality.Level);
        Assert.Equal(720, Screen.Width);
        // The fraction is cut off, not rounded: 2.9 counts as 2 and gives level 1.
        data.SetFloatOption("quality", 2.9f);
        data.ApplyOnSettingClose(-1);
        Assert.Equal(1, Quality.Level);
        Assert.Equal(1080, Screen.Width);
        Assert.Equal(1080, OptionDatas.SCREEN_WIDTH);
        // Options are found by their exact name, in which case matters: it is "music".
        var error = Assert.Throws<ArgumentException>(() => data.GetBoolOption("Music"));
        Assert.Equal("Option not found : Music", error.Message);
    }

    /// <summary>
    /// With six levels the highest would be 5. The two rows differ only in processors and memory,
    /// and the weak machine ends at 0, not below.
    /// </summary>
    [Theory]
    [InlineData(35, 8, 2048, 4)]
    [InlineData(35, 2, 64, 0)]
    public void Stronger_machines_draw_better_pictures(int shaders, int processors, int memory, int expected) =>
        Assert.Equal(expected, EstimateLevel(shaders, processors, memory, new(1080, 1920), levels: 6));
}
