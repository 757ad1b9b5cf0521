/*
 * Keeps one model for each hero of the account and activates only the current hero's, with his
 * skill icons, attack, health and tickets beside it. A change of hero goes through the static
 * ChangeChar, whose event leads every listening component to redraw. While enabled, the component
 * also redraws when the character data changes, when stats are calculated and, during a wait for a
 * ticket, at each turn of a routine. Until the first models exist, a hero change draws nothing.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The current hero's model in the lobby, with job mark, skills, tickets, attack and health.</summary>
public sealed class Velmora_LobbySelectChar : UiComponent
{
    /// <summary>Template of a hero's model, copied for each hero.</summary>
    [Authored] public LobbyEntity charContainer = null!;

    [Authored] public Text? charTicketCount;
    [Authored] public Image? imageJobMark;

    /// <summary>The icons of the skills: of a double tap, of a swipe, and the charged one.</summary>
    [Authored] public List<Image> listSkillIcon = [];

    [Authored] public CountedText text_Atk = null!, text_HP = null!;

    /// <summary>
    /// Holds at most one model per hero type. Models are added but not removed, so a change of hero
    /// only switches which one is active.
    /// </summary>
    readonly List<LobbyEntity> listChar = [];
    readonly ZDataFlagChecker dfCharacter = new(-1);
    /// <summary>
    /// True while the ticket text shows a remaining time. ShowTickets sets it, and the countdown
    /// routine redraws only while it is set.
    /// </summary>
    bool waitsForTicket;

    static GameDataManager Game => GameDataManager.Instance;

    /// <summary>
    /// The new hero must be set before the event is raised, because listeners read the current hero
    /// from the game data and not from the event. Choosing the hero who is already current raises
    /// nothing.
    /// </summary>
    public static void ChangeChar(EHeroType heroType)
    {
        if (heroType == Game.currentHeroType) return;
        Game.ChangeChar(heroType);
        GameEventSystem.OnEvent(GameEventSystem.EventType.CharChange);
    }

    protected override void OnEnabled()
    {
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);
        Velmora_Inventory.onCalcStat += OnCalcStat;
        OnCharChange(null);
        Run(CountDownToTicket());
    }

    protected override void OnDisabled()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
        Velmora_Inventory.onCalcStat -= OnCalcStat;
    }

    protected override void OnFrame()
    {
        if (dfCharacter.Check(Game.data.dfCharacterChange)) MakeMissingModels();
    }

    void OnCalcStat() => ShowNumbers(Game.currentChar);

    /// <summary>Makes the models that are missing: a hero who has just been won gets one as well.</summary>
    void MakeMissingModels()
    {
        foreach (var hero in Game.data.account.character.characters)
        {
            if (listChar.Exists(m => m.eHeroType == hero.characterType)) continue;
            var model = charContainer.Copy(Object);
            model.Object.MoveToFirst();
            model.Init(hero);
            listChar.Add(model);
        }
        // Runs even if no model was added, so that other changes in the character data, such as
        // another chosen skill, reach the icons too.
        OnCharChange(null);
    }

    void OnCharChange(GameEventSystem.EventInfo? info)
    {
        if (listChar.Count == 0) return;
        var hero = Game.currentChar;
        foreach (var model in listChar) model.Object.Active = model.eHeroType == hero.characterType;
        if (imageJobMark) imageJobMark.Sprite = hero.unitInfo?.LoadJobMark();
        ShowSkills(hero);
        ShowNumbers(hero);
    }

    void ShowSkills(DB_Character hero)
    {
        foreach (var (place, skill) in listSkillIcon.Zip(SkillsOf(hero)))
        {
            // A skill without a row or an icon gives null here, and the next line then hides its
            // place.
            place.Sprite = skill?.GetIcon();
            place.Object.Active = place.Sprite;
        }
    }

    /// <summary>The hero's skills, in the order of the icons.</summary>
    static IToolTipData?[] SkillsOf(DB_Character hero)
    {
        var table = GameInfoManager.Instance.ability;
        AbilityInfo?[] rows =
        [
            table.GetDoubleTapSkill(hero.characterType).FirstOrDefault(),
            table.GetSwipeSkill(hero.characterType).FirstOrDefault(),
            table.Get(hero.GetCurrentActiveSkill()),
        ];
        return Array.ConvertAll(rows, row => row?.LoadAsset<EngineObject>() as IToolTipData);
    }

    [Bindable]
    void ShowSkill(int index)
    {
        // The index counts both the icons and the array of SkillsOf, so 0 is the double tap, 1 the
        // swipe and 2 the active skill.
        if (SkillsOf(Game.currentChar)[index] is not { } skill) return;
        var icon = listSkillIcon[index].Placement;
        var tooltip = UISystem.Instance.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eAbility, skill, icon);
        tooltip?.SetEdgePosition(icon, Edge.Bottom, 0);
    }

    [Bindable]
    void ShowStats()
    {
        var hero = Game.currentChar;
        var sheet = UISystem.Instance.Show<UIPopup_CharacterStat>();
        sheet?.SetData(HeroStats.curCharFinalStat, hero);
    }

    /// <summary>
    /// Attack and health come from the current hero's final stats; the parameter serves only the
    /// tickets. Callers must therefore pass the current hero.
    /// </summary>
    void ShowNumbers(DB_Character hero)
    {
        var stat = HeroStats.curCharFinalStat;
        text_Atk.Show(stat.ShownAttack);
        text_HP.Show(stat.ShownHealth);
        ShowTickets(hero);
    }

    /// <summary>Shows the ticket count while it is enough for a run; if not, the time until the next ticket.</summary>
    void ShowTickets(DB_Character hero)
    {
        if (!charTicketCount) return;
        var inventory = Game.data.inventory;
        long ticket = GameInfoManager.Instance.item.GetHeroPlayTicketID(hero.characterType);
        // Stays null if there are enough tickets or no recharging item is found; in both cases the
        // plain count is shown.
        var refill = inventory.HasTicketsOf(hero.characterType) ? null : inventory.FindAutoRechargeItem_ByItemID(ticket);
        waitsForTicket = refill is not null;
        if (refill is null) charTicketCount.SetKeyFormat("전용티켓수량", inventory.GetItemCount(ticket));
        else charTicketCount.SetKeyFormat("전용티켓수량", TimeUtil.RemainTimeToString(refill.GetNextChargeTime()));
    }

    IEnumerator<Wait?> CountDownToTicket()
    {
        while (true)
        {
            yield return RoutineUtil.ms_wait_1_0;
            // Once there are enough tickets, this call writes the count and clears the flag, so
            // later turns do nothing until a wait begins again.
            if (waitsForTicket) ShowTickets(Game.currentChar);
        }
    }
}
