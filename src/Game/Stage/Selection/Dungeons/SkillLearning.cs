using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>Teaches a hero an active skill for gold.</summary>
public static class SkillLearning
{
    const long Price = AbilityInfoManager.SKILL_LEARN_GOLD;

    /// <summary>Asks the player whether to learn a skill, and then the server.</summary>
    /// <param name="then">Called when the skill is learnt.</param>
    /// <param name="button">The button that is locked while the server is asked.</param>
    public static void Offer(DB_Character hero, AbilityInfo skill, WindowRequest request, Action then, Button button)
    {
        if (Cost.Gold(Price).IsShort) MessageBoxes.Tell(new("UI_MSG_골드부족"));
        else MessageBoxes.Ask(new("UI_LEARN_SKILL", skill.suffixKey.FromTable(), Price), Learn);

        void Learn() => request.Send<LEARN_SKILL_ACK>(
            (ok, fail) => ClientSession.Instance.Send_LEARN_SKILL_REQ(hero.CharacterUID, skill.ID, Price, ok, fail),
            _ => then(), locks: button);
    }
}
