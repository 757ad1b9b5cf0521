using Velmora.Account;
using Velmora.Battle;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The travelling merchant: opens his stall, once.</summary>
public sealed class Velmora_Stage_Merchant : Velmora_Stage_Bounus_Collider
{
    public const string MerchantPath = "GameCommon/NPC/SpecialStage_Merchant";

    /// <summary>Places him in the one stage of a run that he visits.</summary>
    /// <returns>None in all others, or when he has nothing to offer just now.</returns>
    public static SceneObject? _ShowupMerchant()
    {
        var run = GameDataManager.Instance.data.playData;
        if (run.stage != run.startData.merchantStage || run.historyData.merchantData is not [var first, ..])
            return null;
        if (first.ads && !UIScene_RewardAds.IsReady()) return null;
        var merchant = ResourceManager.LoadOrCache<SceneObject>(MerchantPath, true)?.Copy();
        merchant?.Placement.Position = BattleMap.instance!.GetMerchantPosition();
        return merchant;
    }

    protected override bool _ProcessTrigger()
    {
        Velmora_BattleScene.Instance?.ShowMerchantUI();
        return true;
    }
}
