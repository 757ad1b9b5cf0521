using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

// The devil's contract: one ability for a part of the hero's health.
public sealed partial class Velmora_AbilitySelect
{
    const string PriceStat = "악마와의 거래";

    /// <summary>Real seconds for which the devil says that he has nothing left.</summary>
    const float SoldOutTime = 2;

    [Authored] public UIComponent_Ability devilAbility = null!;
    [Authored] public Text devilText = null!, text_devilDesc = null!, text_devilCost = null!;

    /// <summary>The part of the contract that needs a bargain, and what stands there when the devil has none.</summary>
    [Authored] public SceneObject devilTerms = null!, devilSoldOut = null!;

    /// <summary>Real seconds from signing to closing. They must be as many as the state "Signed" lasts.</summary>
    [Authored] public float signTime = 0.8f;

    static List<AbilityInfo> DevilRows => GameInfoManager.Instance.ability.FindAllAbilities(EHeroType.eDevil) ?? [];

    static AbilityInfo? Contract => DevilRows.Find(row => row.AssetType == "DevilCost");

    void ShowDevil(AbilityOffer offer)
    {
        var bargain = offer.DrawBargain(DevilRows);
        selectionsID = bargain is null ? [] : [bargain.ID];
        devilTerms.Active = btnOK.Interactable = bargain is not null;
        devilSoldOut.Active = bargain is null;
        if (bargain is null) AutoCloseDevilDisplay(new("악마와의거래_물량부족"));
        else ShowBargain(bargain, offer.LevelOf(bargain));
        animatorShowAbility.Play("Show_Select_Ability_Devil");
    }

    void ShowBargain(AbilityInfo bargain, int level)
    {
        devilText.SetKey("Devil_Greeting");
        devilAbility.SetData(bargain);
        Describe(text_devilDesc, bargain, level);
        text_devilCost.Content = HealthPrice().ToString("N0");
    }

    /// <summary>The health that a contract costs: the same part of what earlier ones have left. Bonuses stay.</summary>
    float HealthPrice()
    {
        float share = GameInfoManager.Instance.stat.FindByStringKey(PriceStat)?.hp_ratio ?? 0;
        int signed = GameDataManager.Instance.data.playData.GetAbilityID(false).Count(id => id == Contract?.ID);
        return share * taker.BaseHP * MathF.Pow(1 - share, signed);
    }

    void AutoCloseDevilDisplay(LocalizedKeyArgs message)
    {
        devilText.SetKeyArgs(message);
        closeIn = SoldOutTime;
    }

    /// <summary>Signs the contract. The price is an ability too, whose effect takes the health.</summary>
    public void OnOK()
    {
        if (!IsOpen || isDecided || !devilRoot.Active || selectionsID is not [long id]) return;
        if (Contract is not { } cost)
        {
            Debug.LogError(
                $"devilCost is Null. ResourceID Table에 {EHeroType.eDevil}타입에 AssetType이 DevilCost인 어빌이 존재 해야함");
            Close();
            return;
        }
        taker.Take(cost, isShown: false);
        if (GameInfoManager.Instance.ability.Get(id) is { } bargain) taker.Take(bargain, isShown: true);
        animatorShowAbility.Play("Signed");
        Decide(signTime);
    }
}
