namespace Velmora.Battle;

/// <summary>What the battle tells the HUD of the stage.</summary>
public interface IBattleHud
{
    /// <summary>Called when a unit is ready and needs its health bar.</summary>
    void AddUnit(Unit unit);

    /// <summary>Shows a message to the player.</summary>
    /// <param name="removeOldMsg">Drops the messages that still wait to be shown.</param>
    void AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg);

    /// <summary>Shows the banner of the hero's active skill.</summary>
    void ShowCharActiveSkillUI(float showTime);
}
