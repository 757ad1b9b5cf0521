using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A stop on the trail of missions: who waits there, what to do, and what it brings.</summary>
public sealed class UIComponent_Mission : UiComponent
{
    /// <summary>The text that says what to do, and the one that takes its place once that is done.</summary>
    [Authored] public Text title = null!, text_Clear = null!;

    [Authored] public SceneObject imgComplete = null!, imgNotComplete = null!;
    [Authored] public List<RewardSlot> items = [];

    /// <summary>The portrait at the stop. A chapter's end shows its boss, these stand for the others.</summary>
    [Authored] public Image host = null!;
    [Authored] public Sprite hostOfStage = null!, hostOfDailyMission = null!;

    /// <summary>The bend of the trail, and the stop on it. They lie to the left and to the right in turn.</summary>
    [Authored] public RectPlacement bend = null!, stop = null!;

    /// <summary>Canvas units by which stops lie to the left and to the right of the trail's middle.</summary>
    [Authored] public float sway;

    /// <summary>The bright card at the hero's next mission, and a pin with his face.</summary>
    [Authored] public SceneObject imgNext = null!;
    [Authored] public RectPlacement marker = null!;
    [Authored] public UIComponent_CharToggle face = null!;

    public QuestInfo? questInfo { get; private set; }
    public bool isComplete { get; private set; }

    public void SetData(QuestInfo mission, DB_Character hero, bool isNext)
    {
        // The account's mission comes back every day, so it is never done with.
        bool isDaily = mission.HeroType == EHeroType.eAccount;
        questInfo = mission;
        isComplete = !isDaily && hero.IsClearedMission(mission.ID);

        title.SetKeyFormat("UI_퀘스트_타이틀", mission.Name);
        text_Clear.SetKeyFormat("UI_업적완료", mission.Name);
        title.Object.Active = imgNotComplete.Active = !isComplete;
        text_Clear.Object.Active = imgComplete.Active = isComplete;
        host.Sprite = isDaily ? hostOfDailyMission : BossOf(mission) ?? hostOfStage;
        imgNext.Active = marker.Object.Active = isNext;
        if (isNext) face.SetData(hero);
        ShowRewards(mission.rewards);
    }

    /// <param name="index">The row's place in the list.</param>
    public void Wind(int index)
    {
        int side = index % 2 == 0 ? -1 : 1;
        bend.LocalScale = new(side, 1, 1);
        stop.AnchoredPosition = new(side * sway, 0);
        marker.AnchoredPosition = new(-side * sway, 0);
    }

    /// <summary>The picture of the mission's boss. None unless the mission is to clear a whole chapter.</summary>
    static Sprite? BossOf(QuestInfo mission)
    {
        if (mission.subQuest is not [{ Param0: var worldID, Param1: Chapter.Length }, ..]) return null;
        var stage = Chapter.FromWorldID(worldID).FirstStage;
        return stage is null ? null : ResourceManager.LoadOrCache<Sprite>(stage.BossImage, true);
    }

    void ShowRewards(List<(int ItemID, int Count)> rewards)
    {
        foreach (var (i, item) in items.Index())
        {
            item.slot.ShowReward(i < rewards.Count ? RewardPreview.Item(rewards[i].ItemID, rewards[i].Count) : null);
            item.Show(isClaimable: false, isTaken: isComplete);
        }
    }
}
