/*
 * Defines the requests that create a hero, learn and raise skills, upgrade talents and claim
 * mission rewards, each paired with its answer. A request names its answer as the type argument of
 * WaitingREQ, and the wait spinner stays until that type arrives. The answers derive from
 * ChangeACK, so they bring the changed rows. No request here is IRepeatable.
 */
using Velmora.Data;

namespace PacketDef;

public sealed class CREATE_NEW_CHARACTER_REQ : WaitingREQ<CREATE_NEW_CHARACTER_ACK>
{
    public EHeroType eHeroType;
}

public sealed class CREATE_NEW_CHARACTER_ACK : ChangeACK;

public sealed class LEARN_SKILL_REQ : WaitingREQ<LEARN_SKILL_ACK>
{
    public long uidChar, abilityID, goldAmount;
}

public sealed class LEARN_SKILL_ACK : ChangeACK
{
    public long uidChar;
}

public sealed class SKILL_LEVELUP_REQ : WaitingREQ<SKILL_LEVELUP_ACK>
{
    public long uidChar, skillID;
}

public sealed class SKILL_LEVELUP_ACK : ChangeACK;

/// <summary>Chooses the skill that a long tap fires.</summary>
public sealed class CHAR_LONGTAP_SKILL_CHANGE_REQ : WaitingREQ<CHAR_LONGTAP_SKILL_CHANGE_ACK>
{
    public long uidChar, skillID;
}

public sealed class CHAR_LONGTAP_SKILL_CHANGE_ACK : ChangeACK;

public sealed class UPGRADE_TALENT_REQ : WaitingREQ<UPGRADE_TALENT_ACK>
{
    public long talent_id;
}

public sealed class UPGRADE_TALENT_ACK : ChangeACK
{
    /// <summary>
    /// IsError doesn't look at this flag, so an answer without an error can still carry false.
    /// </summary>
    public bool bSuccess;

    /// <summary>The talent as it is after the request.</summary>
    public DB_AbilityData ability = new();
}

public sealed class MISSION_REWARD_REQ : WaitingREQ<MISSION_REWARD_ACK>
{
    public long uidChar, missionID;
}

public sealed class MISSION_REWARD_ACK : ChangeACK
{
    public long uidChar, missionID;
}
