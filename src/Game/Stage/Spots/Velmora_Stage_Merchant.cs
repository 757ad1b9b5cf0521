namespace Velmora.Stage;

/// <summary>The travelling merchant: opens his stall, once.</summary>
public sealed class Velmora_Stage_Merchant : Velmora_Stage_Bounus_Collider
{
    protected override bool _ProcessTrigger()
    {
        Velmora_BattleScene.Instance?.ShowMerchantUI();
        return true;
    }
}
