using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>A hero in the survival panel's row: tells whether he is in the party, and leads to his skills.</summary>
public sealed class PartyCandidate : UiComponent
{
    [Authored] public UIComponent_CharToggle portrait = null!;

    /// <summary>The button that opens the skill selector. Its icon is the chosen skill.</summary>
    [Authored] public Button btnSkill = null!;
    [Authored] public Image skillIcon = null!;

    /// <summary>The mark that is shown while the hero stands in a slot.</summary>
    [Authored] public SceneObject inParty = null!;

    Velmora_StageSelect_Survival? panel;
    long shownSkill = -1;

    protected override void OnCreated() => btnSkill.Click.Listen(OpenSkills);

    void OpenSkills()
    {
        if (portrait.charData is { } hero) panel?._OpenSkillSelectUI(hero.CharacterUID);
    }

    protected override void OnFrame()
    {
        panel ??= Object.GetAbove<Velmora_StageSelect_Survival>();
        var heroes = GameDataManager.Instance.data.account.character;
        if (panel is null || portrait.charData is not { } shown) return;
        if (heroes.GetCharacter(shown.CharacterUID) is not { } hero) return;
        inParty.Active = panel.IsInParty(hero.CharacterUID);
        btnSkill.Interactable = portrait.toggle.Interactable = hero.IsEnablePlay;
        if (shownSkill != hero.ActiveSkillID) ShowSkill(hero.GetCurrentActiveSkill());
    }

    void ShowSkill(long skill)
    {
        shownSkill = skill;
        skillIcon.Sprite = GameInfoManager.Instance.ability.Get(skill)?.LoadAsset<SkillAssetRoot>()?.GetIcon();
        skillIcon.SetVisible(skillIcon.Sprite is not null);
    }
}
