using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A hero's card. It fills those of its parts that the template has.</summary>
public sealed class UIComponent_BottomChartList_CharDisplay : UiComponent
{
    /// <summary>The portrait, in the costume that the hero wears.</summary>
    [Authored] public Image? icon;

    [Authored] public Text? jobName, lv;

    /// <summary>The number of the hero's own play tickets.</summary>
    [Authored] public Text? ticketCount;

    /// <summary>The text with the progress towards the next level.</summary>
    [Authored] public Text? expPercent;
    [Authored] public Bar? expSlider;

    /// <summary>The frame that is shown for the current hero.</summary>
    [Authored] public SceneObject? selectFrame;

    [Authored] public Button? btn;

    public Action<DB_Character>? onClick;

    public DB_Character? charData { get; private set; }

    protected override void OnCreated() => btn?.Click.Listen(ReportClick);

    void ReportClick()
    {
        if (charData is not null) onClick?.Invoke(charData);
    }

    public void SetData(DB_Character hero)
    {
        charData = hero;
        var game = GameDataManager.Instance;
        long ticket = GameInfoManager.Instance.item.GetHeroPlayTicketID(hero.characterType);
        icon?.Sprite = game.data.inventory.GetAvatar(hero)?.LoadIcon();
        jobName?.SetKey(hero.characterType);
        lv?.SetKeyFormat("레벨.숫자", hero.GetLevel());
        expSlider?.Value = hero.GetExpRate();
        expPercent?.Content = hero.GetExpRate().ToString("P0");
        ticketCount?.Content = game.data.inventory.GetItemCount(ticket).ToString();
        selectFrame.SetVisible(hero.characterType == game.currentHeroType);
    }
}
