using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The current hero and his skills. One active skill is selected, to learn, raise or use by holding.</summary>
public sealed partial class UIPopup_Character_Guide : UIPopup
{
    [Authored] public LobbyEntity lobbyEntity = null!;
    [Authored] public Text charDesc = null!;
    [Authored] public UIComponent_Character_Guide_GridItem swipe = null!, doubleTap = null!;

    /// <summary>The cards of the skills, which are filled in the order in which the hero can learn them.</summary>
    [Authored] public List<UIComponent_ActiveSkill> skills = [];

    /// <summary>The name and the description of the selected skill.</summary>
    [Authored] public Text skillName = null!, skillDesc = null!;

    /// <summary>
    /// The power of the selected skill, and what a level adds to it. It is shown while the skill can be raised.
    /// </summary>
    [Authored] public CountedText skillEffect = null!;

    /// <summary>The pointer from the texts to the selected card.</summary>
    [Authored] public RectPlacement pointer = null!;

    /// <summary>How fast the pointer follows: after 1 / speed seconds a third of its way is left.</summary>
    const float PointerSpeed = 16;

    readonly ZDataFlagChecker invenCheck = new(-1), dcHeroes = new(-1);
    long selectedID;
    UIComponent_ActiveSkill? selectedCard;
    AbilityInfo? countedSkill;

    static TotalGameData Data => GameDataManager.Instance.data;
    static DB_Character Hero => GameDataManager.Instance.currentChar;
    static AbilityInfoManager Abilities => GameInfoManager.Instance.ability;

    public AbilityInfo? Selected => Abilities.Get(selectedID);

    protected override void OnEnabled()
    {
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);
        if (lobbyEntity.eHeroType != Hero.characterType || selectedID == 0) OnCharChange(null);
    }

    protected override void OnDisabled()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        if (invenCheck.Check(Data.inventory.dfItem) | dcHeroes.Check(Data.dfCharacterChange)) ShowSkills();
        MovePointer(Clock.UnscaledFrameTime);
    }

    void OnCharChange(GameEventSystem.EventInfo? info)
    {
        selectedID = Hero.GetCurrentActiveSkill();
        ShowHero(Hero);
        ShowSkills();
        MovePointer(seconds: float.PositiveInfinity);
    }

    void ShowHero(DB_Character hero)
    {
        var type = hero.characterType;
        lobbyEntity.Init(hero);
        lobbyEntity.Rotation(180);
        charDesc.SetKey($"{type}:캐릭터설명");
        swipe.SetSkillData(Abilities.GetSwipeSkill(type).FirstOrDefault(), _ => new($"{type}:스와이프설명"));
        doubleTap.SetSkillData(Abilities.GetDoubleTapSkill(type).FirstOrDefault(), does => new("UI_DOUBLE_TAP", does));
    }

    void OnSkillSelect(long skillID)
    {
        if (skillID == selectedID) return;
        selectedID = skillID;
        ShowSkills();
    }

    void ShowSkills()
    {
        selectedCard = UIComponent_ActiveSkill.ShowAll(skills, Hero, selectedID, OnSkillSelect);
        if (Selected is not { } skill) return;
        var learnt = Hero.FindSkill(skill.ID);
        skillName.SetKey(skill.suffixKey);
        skillDesc.SetKey(skill.descriptionKey);
        ShowEffect(skill, learnt);
        ShowActions(skill, learnt);
    }

    /// <summary>Shows the skill's power, which counts up while the skill stays the same.</summary>
    void ShowEffect(AbilityInfo skill, DB_CharacterSkill? learnt)
    {
        if (learnt is not { IsMaxLevel: false } || skill.LoadAsset<BattleSkillAsset>()?.skill is not { } numbers)
        {
            skillEffect.SetVisible(false);
            return;
        }
        skillEffect.SetVisible(true);
        skillEffect.format = shown => "액티브스킬_레벨효과".FromTableFormat($"{shown:P0}", $"{numbers.fPhyLevelAttack:P0}");
        float power = numbers.GetPhyAttack((int)learnt.SkillLevel);
        if (skill == countedSkill) skillEffect.Show(power); else skillEffect.Jump(power);
        countedSkill = skill;
    }

    void MovePointer(float seconds)
    {
        if (selectedCard is null) return;
        var at = pointer.AnchoredPosition;
        float goal = selectedCard.Placement.AnchoredPosition.X;
        float x = at.X.EasedToward(goal, PointerSpeed, seconds, near: 1);
        if (x != at.X) pointer.AnchoredPosition = at with { X = x };
    }
}
