using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// The panel of the HUD that offers abilities: at a level-up, from angel or devil, and to the next hero.
/// A choice counts at once; the panel closes a moment later, when the card has flown home.
/// </summary>
public sealed partial class Velmora_AbilitySelect : UiComponent
{
    /// <summary>The parts for the four kinds of offer. Those for level-up and angel stop the game's time.</summary>
    [Authored] public SceneObject levelupRoot = null!, nextCharSpawnRoot = null!, angelRoot = null!, devilRoot = null!;

    /// <summary>The object that holds the cards, for all offers but the devil's.</summary>
    [Authored] public SceneObject abilityRoot = null!;

    /// <summary>The headers of a level-up, and of a run's first ability.</summary>
    [Authored] public SceneObject gameLevelRoot = null!, startAbilityRoot = null!;

    [Authored] public Text gameLvel = null!, text_nextCharSpawn = null!;
    [Authored] public UIComponent_CharToggle charToggle = null!;
    [Authored] public Button btnOK = null!, btnCancel = null!, btnClose = null!;
    [Authored] public Animator animatorShowAbility = null!;

    /// <summary>
    /// Called once, as soon as a card is taken or none can be: the panel is still open. Set it before <see cref="Show"/>.
    /// </summary>
    public Action? onOnSelect;

    /// <summary>Called once when the panel closes, whatever the reason. Set it before <see cref="Show"/>.</summary>
    public Action? onClosed;

    public IAbilityTaker taker = new StageHero();

    /// <summary>Real seconds until the panel closes by itself.</summary>
    float closeIn;

    /// <summary>The choice is made: the panel takes no more input, and only plays its end.</summary>
    bool isDecided;

    public AbilitySelectType abilitySelectType { get; private set; }

    /// <summary>The ids of the abilities on offer.</summary>
    public List<long> selectionsID { get; private set; } = [];

    /// <summary>Whether the panel is open, even while the pause panel has switched the HUD off.</summary>
    public bool IsOpen => Object.Active;

    static StagePlayData PlayData => GameDataManager.Instance.data.playData;

    protected override void OnCreated()
    {
        btnOK.Click.Listen(OnOK);
        btnCancel.Click.Listen(OnCancel);
        btnClose.Click.Listen(OnCancel);
    }

    // ---- opening ----

    /// <param name="onSelect">Told once the player has chosen.</param>
    /// <inheritdoc cref="Show"/>
    public void Offer(AbilitySelectType type, Action? onSelect, int count = 0)
    {
        onOnSelect = onSelect;
        Show(type, count);
    }

    /// <summary>Opens the panel with a new offer. An open view keeps its offer: a pause is no new draw.</summary>
    /// <param name="count">How many choices the next hero has left.</param>
    public void Show(AbilitySelectType type, int count)
    {
        bool keepsOffer = IsOpen && type == abilitySelectType;
        abilitySelectType = type;
        ShowSections(type);
        if (type == AbilitySelectType.eLevelUp) ShowLevel(PlayData.level);
        if (type == AbilitySelectType.eNextCharSpawn) ShowNextHero(count);
        if (!keepsOffer) Open();
    }

    void ShowSections(AbilitySelectType type)
    {
        levelupRoot.Active = type is AbilitySelectType.eLevelUp or AbilitySelectType.eNextCharSpawn;
        nextCharSpawnRoot.Active = type == AbilitySelectType.eNextCharSpawn;
        angelRoot.Active = type == AbilitySelectType.eAngel;
        devilRoot.Active = type == AbilitySelectType.eDevil;
        abilityRoot.Active = type != AbilitySelectType.eDevil;
        btnClose.SetVisible(PricesCards);
    }

    void ShowLevel(int level)
    {
        gameLevelRoot.Active = level > 1;
        startAbilityRoot.Active = level == 1;
        gameLvel.Content = level.ToString();
    }

    void ShowNextHero(int count)
    {
        gameLevelRoot.Active = startAbilityRoot.Active = false;
        charToggle.SetData(GameDataManager.Instance.currentChar);
        text_nextCharSpawn.SetKeyFormat("UI_NEXT_CHAR_SPAWN", count);
    }

    void Open()
    {
        closeIn = float.PositiveInfinity;
        isDecided = false;
        Object.Active = true;

        // The next hero's cards come in the middle of a fight, in which their keys use his skills.
        guard.Raise(isSudden: abilitySelectType == AbilitySelectType.eNextCharSpawn);
        var offer = new AbilityOffer(PlayData, taker.Abilities);
        if (abilitySelectType == AbilitySelectType.eDevil) ShowDevil(offer);
        else if (abilitySelectType == AbilitySelectType.eAngel) ShowAngel(offer);
        else ShowLevelUp(offer);
    }

    protected override void OnFrame()
    {
        ShowPoints();
        ReadKeys();
        closeIn -= Clock.UnscaledFrameTime;
        if (closeIn <= 0) Close();
    }

    // ---- closing ----

    void Decide(float secondsToClose)
    {
        isDecided = true;
        closeIn = secondsToClose;
        if (abilitySelectType != AbilitySelectType.eDevil) ReportChoice();
    }

    /// <summary>
    /// Closes the panel without a card. Saving one's points is a choice
    /// too: if not, the level's offer would come up again at once.
    /// </summary>
    public void OnCancel()
    {
        if (isDecided) return;
        if (PricesCards) Decide(secondsToClose: 0);
        Close();
    }

    /// <summary>Closes the panel at once.</summary>
    public void Close()
    {
        if (!IsOpen) return;
        Object.Active = false;

        // The callback is taken out first: it may open the panel again, with new ones.
        var closed = onClosed;
        onClosed = null;
        closed?.Invoke();
    }

    void ReportChoice()
    {
        PlayData.choicesMade++;
        var selected = onOnSelect;
        onOnSelect = null;
        selected?.Invoke();
    }
}
