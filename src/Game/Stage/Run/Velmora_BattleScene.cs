using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>One stage of a run, from the hero's entry to the gate or the result.</summary>
public sealed partial class Velmora_BattleScene : BattleScene
{
    public enum BattleState { eLoading, ePlayGame, eWin, eLose, eFail, eAfterWin, eGateOpen, eGateEnter, eWorldClear }

    public static bool UseAbilityPointSystem;

    [Authored] public EntityFlowCamera flowCamera = null!;
    [Authored] public SceneObject templateSpawnEff = null!;

    public int levelupCount;

    public static new Velmora_BattleScene? Instance => BattleScene.Instance as Velmora_BattleScene;
    public static DungeonRuleAsset? ruleAsset { get; private set; }
    public static DungeonDef? dungeonDef { get; private set; }

    public BattleState battleState { get; private set; }
    public Unit? myPet { get => field.OrNone(); private set; }
    public bool IsPlayerAlive => myUnit is { IsDead: false };
    public bool ShowRankModeAbilitySelectButton => levelupCount > 0;

    [Bindable] public void OnClickPause() { }
    public void OnGotoNextStage() { }
    public void OnGotoLobby() { }
    public void ProcessFail() { }
    public void AccountAssetUpdate(EGameEndReason endType) { }
    public void GiveAbility(long id, bool showSystemMsg, bool recordToPlayData, int forceLevel = 0) { }
    public void ShowAbiltySelectFromAngel(Action onSelect) { }
    public void ShowAbiltySelectFromDevil() { }
    public void ShowMerchantUI() { }
    public void SetPlayerActiveSkill(DB_Character character, Unit unit, int forceLevel = -1) { }
    public IEnumerator<Wait?> Update_AbilitySelectFromLevelUp() { yield break; }
}
