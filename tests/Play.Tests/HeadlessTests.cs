/*
 * Runs the game with the Headless parts and no window, then checks that item names, music and
 * sounds still work. Errors gathered along the way fail the test at the end.
 */
using Velmora.DevTools;

namespace Velmora.Play.Tests;

public class HeadlessTests
{
    [Fact]
    public void Without_a_window_the_game_has_its_tables_texts_and_sounds()
    {
        using var errors = new LoggedErrors();
        DevStart.Scene("Range", Parts.Headless());
        Runtime.Step(0.02f);

        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
        var bow = GameInfoManager.Instance.item.table.GetCurrent().Values.First(i => i.ItemType == EItemType.eEquip);
        var names = new[] { "EN", "KO" }.Select(language =>
        {
            StringManager.ChangeLaguage(language);
            return bow.nameKey.FromTable();
        }).ToArray();
        // Both names must be found and must differ: if the change of language had no effect, the
        // second lookup would return the first text again.
        Assert.DoesNotContain("", names);
        Assert.NotEqual(names[0], names[1]);

        string[] music =
        [
            "BGM", "BGM_NormArea_0001", "BGM_NormArea_0002", "BGM_NormArea_0003",
            "BGM_BossTheme_0001", "BGM_BossArea_0001", "BGM_SurvivalArea_0001",
        ];
        foreach (var piece in music)
        {
            AudioSystem.Instance!.PlayMusic("Resources/Audio/" + piece, immediate: false);
            // The path is read before any further step, so it must name the new piece as soon as
            // PlayMusic returns.
            Assert.EndsWith(piece, AudioSystem.Instance.GetCurrentBGMPath());
            foreach (var sound in new[] { "ui/tap", "battle/bow_swing", "voice/slime_hurt", "Sting_StageClear" })
                Assert.True(AudioSystem.PlayAudio(Assets.Load<AudioInstance>("Resources/Audio/" + sound)), sound);
            for (int i = 0; i < 10; i++) Runtime.Step(0.02f);
        }
        Runtime.End();
        Assert.Empty(errors);
    }
}
