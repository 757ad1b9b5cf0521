using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>A chapter in the list: its boss, the hero's progress or what opens it, and its first rewards.</summary>
public sealed class UIComponent_World_StageGrid : UiComponent
{
    /// <summary>How fast the boss's picture slides: after 1 / speed seconds a third of its way is left.</summary>
    const float BossSpeed = 13.4f;

    [Authored] public Button btnSelect = null!;
    [Authored] public UIGuideFocusTarget guideTarget = null!;

    /// <summary>The number of the chapter, as in "1-2", and its title.</summary>
    [Authored] public Text stageName = null!, title = null!;

    /// <summary>The picture that highlights the selected chapter.</summary>
    [Authored] public SceneObject selectBG = null!;

    /// <summary>
    /// What is shown while the chapter is open, the star of a clear at normal, and what is shown while it is locked.
    /// </summary>
    [Authored] public SceneObject starRoot = null!, starInnder = null!, lockRoot = null!;

    /// <summary>The bar that tells how many stages the hero has cleared at this difficulty.</summary>
    [Authored] public Bar progress = null!;
    [Authored] public Text progressText = null!;

    /// <summary>The text that names the chapter which opens this one.</summary>
    [Authored] public Text lockText = null!;

    [Authored] public List<UIComponent_ItemSlot> rewards = [];

    /// <summary>The portrait of the hero who joins at the first clear.</summary>
    [Authored] public UIComponent_CharToggle? rewardChar;

    [Authored] public Image bossImage = null!;

    /// <summary>Canvas units that the boss's picture slides to the left when his chapter is selected.</summary>
    [Authored] public float bossSlide = 140;

    /// <summary>The opacity of the boss's picture while another chapter is selected; 1 = solid.</summary>
    [Authored] public float bossFaint = 0.3f;

    /// <summary>The colour that tints the boss's picture in locked chapters.</summary>
    [Authored] public Colour bossLocked = Colour.White;

    public Action<EWorld, int>? onSelect;

    Vector2 bossBase;
    Colour bossTint;

    /// <summary>Where the boss's picture is: 0 = at its base, 1 = where it stands for the selected chapter.</summary>
    float bossWay;

    static readonly PerRun<Action?> onReadyChange = new();

    /// <summary>The item of the selected chapter; none before one is selected.</summary>
    public static UIComponent_World_StageGrid? readyGrid { get => field.OrNone(); set; }

    public Chapter chapter { get; private set; }

    public bool IsSelectable() => chapter.IsOpen;
    public bool IsStageCleared() => chapter.AtNormal.IsCleared;

    protected override void OnCreated()
    {
        btnSelect.Click.Listen(OnClickBody);
        onReadyChange.Value += ShowSelection;
        bossBase = bossImage.Placement.AnchoredPosition;
    }

    protected override void OnDestroyed() => onReadyChange.Value -= ShowSelection;

    // ---- what it shows ----

    public void SetData(Chapter shown)
    {
        chapter = shown;
        selectBG.Active = false;
        stageName.Content = chapter.Label;
        guideTarget.SetDynamicKey(chapter.Label);
        var mission = chapter.Mission;
        title.SetKeyArgs(mission?.Name ?? LocalizedKeyArgs.FromString(""));
        ShowProgress();
        ShowBoss();
        ShowRewards(chapter.Difficulty == EDifficulty.eNormal ? mission : null);
    }

    void ShowProgress()
    {
        bool isOpen = IsSelectable();
        btnSelect.Interactable = isOpen;
        lockRoot.Active = !isOpen;
        starRoot.Active = isOpen;
        starInnder.Active = IsStageCleared();
        progress.Value = (float)chapter.ClearedStages / Chapter.Length;
        progress.Finish();
        progressText.Content = $"{chapter.ClearedStages}/{Chapter.Length}";
        if (isOpen) return;
        var key = chapter.Difficulty == EDifficulty.eNormal ? "UI_CHAPTER_LOCKED" : "UI_CHAPTER_LOCKED_NORMAL";
        lockText.SetKeyFormat(key, chapter.Opener.Label);
    }

    void ShowBoss()
    {
        var path = chapter.FirstStage?.BossImage;
        bossImage.Sprite = path is null ? null : ResourceManager.LoadOrCache<Sprite>(path, true);
        bossImage.SetVisible(bossImage.Sprite is not null);
        bossTint = IsSelectable() ? Colour.White : bossLocked;
        PlaceBoss(0);
    }

    void ShowRewards(WorldClearMissionInfo? mission)
    {
        var items = mission?.rewards ?? [];
        foreach (var (index, slot) in rewards.Index())
        {
            var item = index < items.Count ? GameInfoManager.Instance.item.table.Find(items[index].ItemID) : null;
            slot.SetVisible(item is not null);
            if (item is null) slot.MakeEmpty(); else ShowReward(slot, item, items[index].Count);
        }
        ShowJoiningHero(mission);
    }

    void ShowReward(UIComponent_ItemSlot slot, ItemInfo item, int count)
    {
        bool isTaken = chapter.IsCleared;
        slot.showAmount = !isTaken;
        slot.SetData(item, count, EItemGrade.eNormal);
        slot.ShowDisableMask(isTaken);
        slot.ShowCheck(isTaken);
    }

    void ShowJoiningHero(WorldClearMissionInfo? mission)
    {
        if (!rewardChar) return;
        var heroes = GameDataManager.Instance.data.account.character;
        var hero = mission is { rewardHero: not 0 } ? heroes.FindByHeroType(mission.rewardHero) : null;
        rewardChar.SetVisible(hero is { IsEnablePlay: false });
        if (hero is not { IsEnablePlay: false }) return;
        rewardChar.showFX = true;
        rewardChar.SetData(hero);
    }

    // ---- selection ----

    public void OnClickBody()
    {
        if (!IsSelectable()) return;      // a guide passes clicks on even to a disabled button
        readyGrid = this;
        onReadyChange.Value?.Invoke();
        onSelect?.Invoke(chapter.World, chapter.No);
    }

    void ShowSelection() => selectBG.Active = readyGrid == this;

    protected override void OnFrame()
    {
        float goal = selectBG.Active ? 1 : 0;
        if (bossWay != goal)
            PlaceBoss(bossWay.EasedToward(goal, BossSpeed, Clock.UnscaledFrameTime, near: 0.005f));
    }

    void PlaceBoss(float way)
    {
        bossWay = way;
        bossImage.Placement.AnchoredPosition = bossBase - new Vector2(bossSlide * way, 0);
        bossImage.Colour = bossTint with { A = MathF.Max(way, bossFaint) };
    }
}
