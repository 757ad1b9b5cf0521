using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

// The roulette and its prizes. No step of a run opens it.
public sealed partial class Velmora_BattleScene
{
    /// <summary>The roulette that this stage has opened last.</summary>
    public Velmora_RoulettePopup? roulette { get; private set; }

    /// <summary>Opens the free wheel with the prizes of the run's world.</summary>
    public void _ShowRouletteForStage0()
    {
        string key = $"시작룰렛_월드{(int)GameDataManager.Instance.data.playData.world + 1}";
        var reward = GameInfoManager.Instance.reward.GetRewardInfo(key);
        var prizes = reward?.MakeRouletteRewards(Velmora_RoulettePopup.ROULETT_COUNT);
        if (prizes is not { Count: >= Velmora_RoulettePopup.ROULETT_COUNT })
        {
            Debug.LogError($"The reward {key} does not fill a roulette");
            return;
        }
        roulette = UISystem.Instance.Show<Velmora_RoulettePopup>();
        roulette?.onComplete = OnRouletteComplete;
        roulette?.InitStage0(prizes.ConvertAll(item => new SlotData { itemData = item }));
    }

    /// <summary>The call of the lucky roulette's spot, which is out of service.</summary>
    public void ShowRoulette() { }

    public void OnRouletteComplete(List<SlotData>? won)
    {
        foreach (var slot in won ?? []) TakePrize(slot);
        roulette.OrNone()?.Close();
    }

    void TakePrize(SlotData slot)
    {
        var stageData = GameDataManager.Instance.data.playData.stageData;
        if (slot.abilityData is { } ability)
            GiveAbility(ability.AbilltyID, showSystemMsg: true, recordToPlayData: true);
        else if (slot.itemData is { ItemID: ItemInfoManager.ITEMID_GOLD } gold)
            stageData.earningGold += gold.ItemCount;
        else if (slot.itemData is { } item)
            stageData.dropItems.Add(new() { ItemID = item.ItemID, ItemCount = item.ItemCount });
    }
}
