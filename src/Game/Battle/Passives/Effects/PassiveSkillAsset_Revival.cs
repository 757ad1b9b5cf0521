namespace Velmora.Battle;

/// <summary>Catches the owner's death. Its trigger is Revival; give it a useCount.</summary>
public sealed class PassiveSkillAsset_Revival : PassiveSkillAsset
{
    /// <summary>The shares of its full health and mana with which the owner goes on; 1 = all of it.</summary>
    [Authored] public float hpRate = 1, mpRate = 1;

    /// <summary>The effect that is played at the owner as it goes on.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxRevival;

    /// <summary>A buff that the owner gets as it goes on, at level 1, as a rule to let it get away.</summary>
    [Authored] public BuffAsset? revivalBuff;

    /// <summary>The text key of a message that tells the player; empty = no message.</summary>
    [Authored] public string systemMsgKey = "";

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        if (data.type != PassiveSkillEventData.EventType.CheckRevival) return false;
        var owner = data.me;
        var stats = data.me.statManager;

        // With no health at all it would neither die nor live.
        stats.SetHP(Math.Max(1, stats.MaxHP * hpRate));
        stats.SetMP(stats.MaxMP * mpRate);
        FXHandler.CreateInstance(fxRevival, owner.Placement);
        owner.AddNewBuff(revivalBuff, 1, owner);
        if (systemMsgKey != "") BattleScene.Instance?.Hud?.AddNewMsg(new(systemMsgKey), removeOldMsg: true);
        return true;
    }
}
