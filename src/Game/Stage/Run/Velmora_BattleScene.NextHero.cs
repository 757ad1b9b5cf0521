using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

// In a survival run the next hero of the party takes the place of one who has fallen.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Seconds for which nothing hurts the next hero.</summary>
    [Authored] public float nextHeroProtection = 5;

    /// <summary>His cards wait until it has gone, so that the player sees the next hero arrive.</summary>
    [Authored] public NextHeroBanner nextHeroBanner = null!;

    /// <summary>The server does not know of the next hero yet, so the stage can't be reported.</summary>
    bool isChangingHero;

    /// <summary>Abilities that only fallen heroes could use, less the new ones that the player has chosen.</summary>
    int lostAbilities;

    /// <summary>He enters at the start of the map, and the camera glides over to him.</summary>
    public Unit SpawnNextCharacter(DB_Character nextChar)
    {
        var hero = Equip(nextChar);
        flowCamera.ChangeTargetEntity(hero);
        lostAbilities += TransferAbility(hero, nextChar.characterType);
        Refill(hero);
        HideGains();
        hero.AddProperty_AutoDestory(EntityProperty.Invincible, nextHeroProtection);
        nextHeroBanner.Show([.. PlayData.historyData.listPlayChar, .. PlayData.historyData.listReserveChar], nextChar);

        isChangingHero = true;
        Run(TransferOtherHeroAbility());
        return hero;
    }

    /// <summary>
    /// The player chooses one new ability for each lost one. A hero who falls before that leaves the rest to the next.
    /// </summary>
    IEnumerator<Wait?> TransferOtherHeroAbility()
    {
        while (lostAbilities > 0 && IsPlayerAlive)
        {
            bool isFree = !abilitySelect.IsOpen && !nextHeroBanner.IsOn;
            if (isFree) abilitySelect.Offer(AbilitySelectType.eNextCharSpawn, () => lostAbilities--, lostAbilities);
            yield return null;
        }

        long fallen = PlayData.uidChar;
        SendNextHero(fallen);
        while (PlayData.uidChar == fallen) yield return null;
        isChangingHero = false;
    }

    /// <summary>Until the server has heard of the last change, he would still be the next of the reserves.</summary>
    IEnumerator<Wait?> FallOnceChanged(Unit hero)
    {
        while (isChangingHero) yield return null;
        OnHeroDie(hero);
    }

    void SendNextHero(long fallen) => ClientSession.Instance.Send_SPAWN_NEXT_CHAR_REQ(
        PlayData.stageData, fallen, onFail: () => retry.Offer(() => SendNextHero(fallen)));
}
