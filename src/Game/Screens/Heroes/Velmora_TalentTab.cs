using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's page of talents, which make all heroes of the account stronger.</summary>
public sealed class Velmora_TalentTab : UiComponent
{
    [Authored] public SceneObject slotParent = null!;
    [Authored] public UIComponent_TalentSlot slotTemplate = null!;

    /// <summary>Seconds between a raise and the recommendation of a package.</summary>
    [Authored] public float offerDelay = 2;

    /// <summary>Frames after which the slots are made, so that the lobby opens sooner.</summary>
    const int FramesBeforeSlots = 30;

    /// <summary>The key by which the guide finds the first slot.</summary>
    const string GuideKey = "First";

    int frameSkip;

    public List<UIComponent_TalentSlot> lstSlot { get; } = [];

    static AccountData Account => GameDataManager.Instance.data.account;

    protected override void OnFrame()
    {
        if (lstSlot.Count > 0) return;
        bool isInSight = Velmora_Lobby.Instance is { ablity.Value: true };
        if (++frameSkip >= FramesBeforeSlots || isInSight) MakeSlots();
    }

    void MakeSlots()
    {
        foreach (var talent in GameInfoManager.Instance.ability.AllAccountAbilities())
        {
            var slot = slotTemplate.Copy(slotParent);
            slot.SetData(talent);
            slot.onCompleteUpgrade = OnUpgradeComplete;
            lstSlot.Add(slot);
        }
        lstSlot.FirstOrDefault()?.Object.Get<UIGuideFocusTarget>()?.SetDynamicKey(GuideKey);
    }

    /// <summary>Recommends a package when the gold no longer pays for every talent. It does so only once.</summary>
    void OnUpgradeComplete()
    {
        if (Account.dbAccount.IsShowPackageRecommend || lstSlot.TrueForAll(slot => slot.IsEnoughCost)) return;
        if (RemoteConfigInit.Instance.GetBool("package_recommend")) Run(OfferPackage());
    }

    IEnumerator<Wait?> OfferPackage()
    {
        yield return Wait.Seconds(offerDelay);
        Velmora_Lobby.ShowPackageRecommend();
    }
}
