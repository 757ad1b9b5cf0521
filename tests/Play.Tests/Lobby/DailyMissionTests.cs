/*
 * Plays the letter mission from an unfinished count, through a double-clicked claim, into the next
 * day. One Runner carries the whole story, so each count builds on the gifts and the claim before
 * it.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Screens.UIComponent_DailyMission;

namespace Velmora.Play.Tests;

public sealed class DailyMissionTests
{
    const long Letter = 2050;

    [Fact]
    public void Three_letters_are_delivered_once_a_day()
    {
        using var player = new Runner();
        player.SkipGuide();
        player.PassMidnight();      // a whole day lies ahead
        var strip = Scenes.Find<UIComponent_DailyMission>()!;
        player.Give(Letter, 2);
        Assert.Equal("2/3", strip.textMissionRatio.Content);
        Assert.False(strip.btnReward.IsOn);
        player.Press(nameof(DailyMissionState.eRunning));
        Assert.Equal("Amount: 2", player.UntilOpen<UITooltip_Item>().level.Content);
        player.Press(Key.Escape);

        // 2 + 4 letters make 6, enough for two deliveries of 3. A second delivery by the double
        // click would leave 0.
        player.Give(Letter, 4);
        long gems = Owned(ItemInfoManager.ITEMID_CASH);
        player.DoubleClick(strip.btnReward);
        player.CloseReveal();
        Assert.Equal(3, Owned(Letter));
        Assert.Equal(gems + 30, Owned(ItemInfoManager.ITEMID_CASH));

        player.Until(() => strip.textRemainTime.IsOn);
        Assert.False(strip.btnReward.IsOn);
        player.PassMidnight();
        // The 3 letters left over already fill the new day's mission.
        player.Until(() => strip.btnReward.IsOn);
        player.AssertAccountEqualsFreshSignIn();
    }
}
