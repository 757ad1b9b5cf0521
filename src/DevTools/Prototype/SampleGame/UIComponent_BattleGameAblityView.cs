using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.DevTools;

/// <summary>One ability with its level on a unit. The buttons are dead unless it is a passive.</summary>
public sealed class UIComponent_BattleGameAblityView : Component
{
    [Authored] public Text text = null!;
    [Authored] public Button plus = null!, minus = null!;

    public long skillID;

    /// <summary>The unit that has the ability; none once its stage is over.</summary>
    Entity? myEntity { get => field.OrNone(); set; }

    public AbilityInfo? info => GameInfoManager.Instance.ability.Get(skillID);

    public PassiveSkillAsset? asset => info?.LoadAsset<SkillAssetRoot>() as PassiveSkillAsset;

    int Level => myEntity is { } unit && asset is { } passive ? unit.skillManager.GetSkillLevel(passive) : 0;

    static StagePlayData.StageData Stage => GameDataManager.Instance.data.playData.stageData;

    public void Init(Entity e)
    {
        myEntity = e;
        plus.Click.Listen(OnClickPlus);
        minus.Click.Listen(OnClickMinus);
        plus.Interactable = minus.Interactable = asset is not null;
        Redraw();
    }

    protected override void OnEnabled() => Redraw();

    public void OnClickPlus()
    {
        if (ChangeLevel(1)) Stage.newAbility.Add(skillID);
    }

    public void OnClickMinus()
    {
        bool isLastLevel = Level == 1;
        if (!ChangeLevel(-1) || !Stage.newAbility.Remove(skillID)) return;

        // The battle has noted the passive's end as well. Counted twice, it would cancel the next plus.
        if (isLastLevel) Stage.deleteAbility.Remove(skillID);
    }

    bool ChangeLevel(int change)
    {
        if (myEntity is not { } unit || asset is not { } passive) return false;
        unit.skillManager.SetPassiveSkill(passive, Level + change);
        Redraw();
        return true;
    }

    void Redraw()
    {
        if (myEntity) text.Content = $"{info?.prefixKey.FromTable()} {Level}";
    }
}
