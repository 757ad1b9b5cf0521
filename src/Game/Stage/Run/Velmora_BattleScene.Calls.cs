using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

// What the HUD, the spots and other windows ask of the stage, and which of its objects does it.
public sealed partial class Velmora_BattleScene
{
    public Velmora_AbilitySelect abilitySelect => hud.abilitySelect;

    /// <summary>The roulette that this stage has opened last.</summary>
    public Velmora_RoulettePopup? roulette => stageRoulette.Window;

    /// <inheritdoc cref="RunLevels.levelupCount"/>
    public int levelupCount { get => levels.levelupCount; set => levels.levelupCount = value; }

    /// <summary>In a rank game the player decides when to stop for his choices.</summary>
    public bool ShowRankModeAbilitySelectButton =>
        ruleAsset.DungeonType == DungeonType.RANKGAME && IsFighting && levelupCount > 0 && !abilitySelect.IsOpen;

    /// <inheritdoc cref="RunLevels.Update_AbilitySelectFromLevelUp"/>
    public IEnumerator<Wait?> Update_AbilitySelectFromLevelUp() => levels.Update_AbilitySelectFromLevelUp();

    /// <param name="onSelect">Called when her panel closes, even without a choice.</param>
    public void ShowAbiltySelectFromAngel(Action? onSelect)
    {
        abilitySelect.onClosed = onSelect;
        abilitySelect.Offer(AbilitySelectType.eAngel, () => PlayData.angelChoices.Make());
    }

    public void ShowAbiltySelectFromDevil() => abilitySelect.Offer(AbilitySelectType.eDevil, onSelect: null);

    public void ShowMerchantUI() => hud.merchnat.Object.Active = true;

    /// <inheritdoc cref="RunEndReport.Send"/>
    public void AccountAssetUpdate(EGameEndReason endType)
    {
        endReport.Send(endType);
        endReport.Show();
    }

    // ---- without a caller in this game ----

    /// <inheritdoc cref="StageDrops._DropTimeRewardBox"/>
    public void _DropTimeRewardBox() => StageDrops._DropTimeRewardBox();

    /// <inheritdoc cref="StageRoulette.Open"/>
    public void _ShowRouletteForStage0() => stageRoulette.Open();

    /// <summary>The call of the lucky roulette's spot, which is out of service.</summary>
    public void ShowRoulette() { }

    public void OnRouletteComplete(List<UIComponent_ItemSlot.SlotData>? won) => stageRoulette.TakePrizes(won);
}
