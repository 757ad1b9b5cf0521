using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

/// <summary>The reward roulette of a stage, whose prizes go into the run. No step of a run opens it.</summary>
public sealed class StageRoulette(Velmora_BattleScene stage)
{
    /// <summary>The window that was opened last.</summary>
    public Velmora_RoulettePopup? Window { get; private set; }

    /// <summary>Whether the player is still at the roulette.</summary>
    public bool IsTurning => Window is { IsRouletteTime: true };

    static StagePlayData PlayData => GameDataManager.Instance.data.playData;

    /// <summary>Opens the free wheel with the prizes of the run's world.</summary>
    public void Open()
    {
        string key = $"시작룰렛_월드{(int)PlayData.world + 1}";
        var reward = GameInfoManager.Instance.reward.GetRewardInfo(key);
        var prizes = reward?.MakeRouletteRewards(Velmora_RoulettePopup.ROULETT_COUNT);
        if (prizes is not { Count: >= Velmora_RoulettePopup.ROULETT_COUNT })
        {
            Debug.LogError($"The reward {key} does not fill a roulette");
            return;
        }
        Window = UISystem.Instance.Show<Velmora_RoulettePopup>();
        Window?.onComplete = TakePrizes;
        Window?.InitStage0(prizes.ConvertAll(item => new SlotData { itemData = item }));
    }

    public void TakePrizes(List<SlotData>? won)
    {
        foreach (var slot in won ?? []) TakePrize(slot);
        Window.OrNone()?.Close();
    }

    void TakePrize(SlotData slot)
    {
        if (slot.abilityData is { } ability)
            stage.GiveAbility(ability.AbilltyID, showSystemMsg: true, recordToPlayData: true);
        else if (slot.itemData is { ItemID: ItemInfoManager.ITEMID_GOLD } gold)
            PlayData.stageData.earningGold += gold.ItemCount;
        else if (slot.itemData is { } item)
            PlayData.stageData.dropItems.Add(new() { ItemID = item.ItemID, ItemCount = item.ItemCount });
    }
}
