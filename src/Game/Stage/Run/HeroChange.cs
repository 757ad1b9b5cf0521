using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

/// <summary>
/// What follows when the next hero of a survival run has taken over: the player chooses a new ability for each one that
/// only the fallen hero could use, and then the server hears of the change.
/// </summary>
/// <param name="mayOffer">Tells whether a choice may come up now.</param>
public sealed class HeroChange(Component stage, ReportRetry retry, Velmora_AbilitySelect panel, Func<bool> mayOffer)
{
    /// <summary>Abilities that only fallen heroes could use, less the new ones that the player has chosen.</summary>
    int lostAbilities;

    /// <summary>
    /// Whether the server does not know of the next hero yet. Until it does, the stage can't be reported.
    /// </summary>
    public bool IsOngoing { get; private set; }

    static StagePlayData PlayData => GameDataManager.Instance.data.playData;

    /// <param name="lost">How many abilities the run has lost with the fallen hero.</param>
    public void Begin(Unit hero, int lost)
    {
        lostAbilities += lost;
        IsOngoing = true;
        stage.Run(TransferOtherHeroAbility(hero));
    }

    /// <summary>
    /// Offers the choices, then reports the change. A hero who falls before he has made them all leaves the rest to the
    /// hero after him.
    /// </summary>
    IEnumerator<Wait?> TransferOtherHeroAbility(Unit hero)
    {
        int all = lostAbilities;
        while (lostAbilities > 0 && hero.OrNone() is { IsDead: false })
        {
            if (!panel.IsOpen) OfferNext(isExpected: lostAbilities < all);
            yield return null;
        }

        long fallen = PlayData.uidChar;
        Report(fallen);
        while (PlayData.uidChar == fallen) yield return null;
        IsOngoing = false;
    }

    /// <summary>Offers the next choice once the banner has gone, so that the player sees the hero arrive.</summary>
    /// <param name="isExpected">The player has made such a choice already, so that this one is no surprise.</param>
    void OfferNext(bool isExpected)
    {
        if (BattleMap.instance?.stage is { IsStageClear: true }) { LeaveChoicesToRun(); return; }
        if (!mayOffer()) return;
        panel.Offer(AbilitySelectType.eNextCharSpawn, () => lostAbilities--, lostAbilities);
        if (isExpected) panel.guard.Raise();
    }

    /// <summary>
    /// Lets the choices follow the win, as those for new levels do: when the last foe has fallen, that counts first.
    /// </summary>
    void LeaveChoicesToRun()
    {
        PlayData.levelChoices.won += lostAbilities;
        lostAbilities = 0;
    }

    void Report(long fallen) => ClientSession.Instance.Send_SPAWN_NEXT_CHAR_REQ(
        PlayData.stageData, fallen, onFail: () => retry.Offer(() => Report(fallen)));
}
