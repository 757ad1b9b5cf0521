namespace Velmora.Battle;

/// <summary>What the battle tells its interface.</summary>
public interface IBattleHud
{
    /// <summary>A unit has been initialised and needs its health bar.</summary>
    void AddUnit(Unit unit);

    /// <param name="removeOldMsg">Drops the messages that still wait.</param>
    void AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg);

    /// <summary>Shows the banner of the hero's active skill.</summary>
    void ShowCharActiveSkillUI(float showTime);
}
