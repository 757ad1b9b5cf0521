using PacketDef;
using Velmora.Account;
using Velmora.Core;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Play.Tests;

/// <summary>A new player's way through the stage selection, with the guides that lead him.</summary>
public sealed class StageSelectGuideTests : IDisposable
{
    const int PlayGuide = 0, ItemGuide = 4, EndlessGuide = 9, SecondChapterGuide = 11;

    readonly Visitor visitor = new();

    public StageSelectGuideTests()
    {
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        visitor.Presses = [];
    }

    public void Dispose() => visitor.Dispose();

    static TotalGameData Data => GameDataManager.Instance.data;
    static UIGuideFocus Guide => UIGuideFocus.Instance!;
    static Velmora_StageSelect_World Panel => Velmora_StageSelect_World.Instance!;

    static UIComponent_World_StageGrid Row(int no) =>
        Scenes.FindAll<UIComponent_World_StageGrid>().Single(row => row.IsOn && row.chapter.No == no);

    /// <summary>Waits for the guide's hole, which must lie on the control, and clicks into it.</summary>
    void Follow(Func<UiComponent> control)
    {
        visitor.Until(() => Guide.goFocus.Object.IsActive && !ClientSession.IsWaiting);
        visitor.Wait(0.6f);
        var place = Visitor.MiddleOf(control());
        Assert.Equal(Guide.goFocus.Object, Gestures.ElementAt(place));
        visitor.Click(place);
    }

    void PassFirstGuides()
    {
        visitor.Until(() => !ClientSession.IsWaiting);
        visitor.SkipGuide();
        Data.account.serverData.GuideComplete(ItemGuide);
        ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(ItemGuide);
        visitor.Until(() => !ClientSession.IsWaiting);
    }

    void ClearFirstChapter()
    {
        PassFirstGuides();
        long hero = GameDataManager.Instance.currentChar.CharacterUID;
        Data.UpdateLastPlayData(hero, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1);
        Data.UpdateClearStageNo(hero, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, 1, 0, Chapter.Length);
        Data.dfCharacterChange.Dirty();
    }

    [Fact]
    public void The_first_guide_leads_into_one_run_however_often_start_is_pressed()
    {
        long Tickets() => Data.inventory.Ticket
            + Data.inventory.GetItemCount(GameInfoManager.Instance.item.GetHeroPlayTicketID(EHeroType.eQuessa));
        long before = Tickets();

        Follow(() => visitor.Find("play")!);
        Follow(() => Row(1));
        Follow(() => Panel.play);
        Velmora_StageSelect_World.Instance?.OnClickPlay();
        visitor.Until(() => Scenes.Active.Name.StartsWith("Stage_"));

        Assert.Equal(1, Data.playData.startData.chapterNo);
        Assert.Equal(before - ItemInfoManager.PLAY_TICKET_USE_COUNT, Tickets());
        Assert.True(Data.account.serverData.IsGuideComplete(PlayGuide));
    }

    [Fact]
    public void The_second_chapter_is_not_praised_while_it_is_locked()
    {
        PassFirstGuides();
        visitor.Wait(1);
        Assert.False(Guide.goFocus.Object.IsActive);
    }

    [Fact]
    public void After_the_first_chapter_a_guide_leads_to_the_second()
    {
        ClearFirstChapter();
        Follow(() => visitor.Find("play")!);
        Follow(() => Row(2));
        Follow(() => Panel.play);
        Assert.True(Data.account.serverData.IsGuideComplete(SecondChapterGuide));
    }

    [Fact]
    public void The_rematch_is_offered_on_a_cleared_chapter_and_costs_nothing_to_hear()
    {
        ClearFirstChapter();
        visitor.SkipGuide();
        visitor.Press("play");
        visitor.Wait(1);
        Assert.False(Guide.goFocus.Object.IsActive);

        visitor.Press(Row(1));
        visitor.Wait(4);      // its line is typed
        Follow(() => Panel.infiniteBattle);
        visitor.Wait(0.5f);
        Assert.True(Data.account.serverData.IsGuideComplete(EndlessGuide));
        Assert.True(visitor.IsInLobby && Panel.infiniteBattle.IsOn);
    }
}
