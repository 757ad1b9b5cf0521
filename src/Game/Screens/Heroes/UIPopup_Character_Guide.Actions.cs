using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

// The buttons for what can be done with the selected skill.
public sealed partial class UIPopup_Character_Guide
{
    /// <summary>The button that makes the selected skill the one that a hold readies in fights.</summary>
    [Authored] public Button btnLongTap = null!;

    /// <summary>
    /// What stands below the skill: the button to learn it or to
    /// raise it, or a note. At most one of these four is shown.
    /// </summary>
    [Authored] public PriceButton btnLearn = null!, btnLevelup = null!;
    [Authored] public SceneObject btnMaxLevel = null!, lockRoot = null!;

    /// <summary>The hero level that the skill needs.</summary>
    [Authored] public Text textLearnLevel = null!;

    /// <summary>
    /// The text that says how a hero is won who has not joined yet. It stands in place of all buttons.
    /// </summary>
    [Authored] public Text textOpenCondition = null!;

    /// <summary>The effect at the selected card when its skill is learnt or raised. It switches itself off.</summary>
    [Authored] public RectPlacement fxGain = null!;
    [Authored] public AudioInstance? audioGain, audioChosen;

    readonly WindowRequest request = new();

    static ClientSession Session => ClientSession.Instance;

    void ShowActions(AbilityInfo skill, DB_CharacterSkill? learnt)
    {
        bool isWon = Hero.IsEnablePlay;
        bool isTooLow = Hero.GetLevel() < skill.openLevel;
        var price = PriceOfNextLevel(learnt);
        btnLongTap.SetVisible(isWon);
        btnLearn.SetVisible(isWon && !isTooLow && learnt is null);
        btnLevelup.SetVisible(isWon && !isTooLow && price is not null);
        btnMaxLevel.Active = isWon && !isTooLow && learnt is not null && price is null;
        lockRoot.Active = isWon && isTooLow;
        textOpenCondition.SetVisible(!isWon);

        btnLearn.Show(Cost.Gold(AbilityInfoManager.SKILL_LEARN_GOLD));
        if (price is { } notes) btnLevelup.Show(notes);
        textLearnLevel.SetKeyFormat("재능:레벨필요", skill.openLevel);
        if (!isWon) textOpenCondition.SetUnlockCondition(Hero.characterType);
    }

    /// <summary>The price of the next level. None for a skill that is not learnt, or at its highest level.</summary>
    static Cost? PriceOfNextLevel(DB_CharacterSkill? learnt)
    {
        if (learnt is not { IsMaxLevel: false, info: { } skill }) return null;
        var step = GameInfoManager.Instance.skillLevelUp.table.Find(learnt.SkillLevel);
        return step is null ? null : new(skill.LevelUpItemID, step.MaterialCount);
    }

    [Bindable]
    public void OnClickLearn()
    {
        if (Selected is { } skill) SkillLearning.Offer(Hero, skill, request, Celebrate, btnLearn.button);
    }

    [Bindable]
    public void OnClickLevelup()
    {
        if (request.IsBusy || PriceOfNextLevel(Hero.FindSkill(selectedID)) is not { } price) return;
        if (price.IsShort)
        {
            MessageBoxes.Tell(new("스킬강화주문서부족", price.Item?.nameKey.FromTable()));
            return;
        }
        request.Send<SKILL_LEVELUP_ACK>(
            (ok, fail) => Session.Send_SKILL_LEVELUP_REQ(Hero.CharacterUID, selectedID, ok, fail),
            _ => Celebrate(), locks: btnLevelup.button);
        Velmora_Analytics.LogEvent(Velmora_Analytics.skillLevelUp);
    }

    void Celebrate()
    {
        if (IsDestroyed || selectedCard is null) return;
        ShowSkills();
        AudioSystem.PlayAudio(audioGain);
        lobbyEntity.PlayAnim();
        selectedCard.Object.Get<Tween>()?.Restart();
        fxGain.Position = selectedCard.imageSkillIcon.Position;
        fxGain.Object.Reactivate();
    }

    [Bindable]
    public void OnClickLongTap()
    {
        if (Selected is not { } skill) return;
        var name = new LocalizedKeyArgs(skill.suffixKey);
        if (Hero.IsEnableUseSkill(skill.ID)) MessageBoxes.Ask(new("MESSAGE_BOX_롱탭등록", name), () => Choose(skill));
        else MessageBoxes.Tell(new("MESSAGE_BOX_롱탭등록X", name));
    }

    /// <summary>
    /// Makes the skill the hero's choice. It is sent even if the account's copy has that skill already: the survival
    /// dungeon's selector changes only the copy.
    /// </summary>
    void Choose(AbilityInfo skill) => request.Send<CHAR_LONGTAP_SKILL_CHANGE_ACK>(
        (ok, fail) => Session.Send_CHAR_LONGTAP_SKILL_CHANGE_REQ(Hero.CharacterUID, skill.ID, ok, fail),
        _ => AudioSystem.PlayAudio(audioChosen), locks: btnLongTap);
}
