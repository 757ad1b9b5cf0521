/*
 * Sends the requests that concern heroes, their skills, talents and mission rewards. Each method
 * wraps its arguments in a request, or takes a ready one, and passes it to Send or SendPacket,
 * which note the awaited answer before the packet leaves. InitSession must have run before, since
 * there is no transport until then.
 */
using Velmora.Data;

namespace Velmora.Net;

// Heroes, their skills, and the talents that all of them share.
public sealed partial class ClientSession
{
    /// <summary>
    /// Takes no onRecieve, so a caller is told of a failure but gets no call of its own on success.
    /// </summary>
    public void Send_CREATE_NEW_CHARACTER_REQ(EHeroType eHeroType, Action? onFail = null) =>
        SendPacket(new CREATE_NEW_CHARACTER_REQ { eHeroType = eHeroType }, onFail);

    public void Send_LEARN_SKILL_REQ(
        long uidChar, long abilityID, long gold, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new LEARN_SKILL_REQ { uidChar = uidChar, abilityID = abilityID, goldAmount = gold }, onRecieve, onFail);

    public void Send_SKILL_LEVELUP_REQ(
        long charUID, long skillID, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new SKILL_LEVELUP_REQ { uidChar = charUID, skillID = skillID }, onRecieve, onFail);

    public void Send_CHAR_LONGTAP_SKILL_CHANGE_REQ(
        long charUID, long skillID, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new CHAR_LONGTAP_SKILL_CHANGE_REQ { uidChar = charUID, skillID = skillID }, onRecieve, onFail);

    public void Send_UPGRADE_TALENT_REQ(
        UPGRADE_TALENT_REQ req, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(req, onRecieve, onFail);

    public void Send_MISSION_REWARD_REQ(
        MISSION_REWARD_REQ req, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(req, onRecieve, onFail);
}
