using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// What removal by kind looks at. A hero's mana skill purges his debuffs; invincible units refuse them.
/// </summary>
[Flags]
public enum BuffProperty { None = 0, Buff = 2, Debuff = 4, NoneRemovable = 8 }

/// <summary>What the end of a buff's time takes: all of it, or one stack.</summary>
public enum LifeTimePolicy { Delete, StackDown }

/// <summary>When a buff's effect plays: once as it begins, all the while (it must loop), or once as it ends.</summary>
public enum BuffFXPlayType { OnNew, Keep, OnDelete }

/// <summary>
/// A timed effect on a unit. It is shared; the unit's <see cref="EntityBuffManager"/> keeps the instances.
/// </summary>
public abstract class BuffAsset : RuntimeClonedAsset
{
    [ContentKind]
    public sealed class BuffFXInfo : FXInfoBase, IChecked
    {
        [Authored] public BuffFXPlayType ePlayType = BuffFXPlayType.Keep;

        /// <summary>A kept effect that is not attached still moves with its bone, without turning or scaling.</summary>
        [Authored] public bool positionTrace = true;

        IEnumerable<string> IChecked.FindMistakes()
        {
            bool isKept = ePlayType == BuffFXPlayType.Keep;
            if (isKept != FXHandler.Loops(objFX))
                yield return isKept ? $"{objFX.Name} is kept, so it must loop" : $"{objFX.Name} loops, so it would never end";
        }
    }

    [ContentKind]
    public sealed class BuffTag
    {
        [Authored] public string tag = "";
    }

    /// <summary>Its identity: buffs with one guid are one buff on a unit.</summary>
    [Authored] public string guid = null!;

    /// <summary>Seconds that it lasts; 0 or less = endless.</summary>
    [Authored] public LevelValue lifetime;

    /// <summary>Seconds after it was given in which the unit refuses it.</summary>
    [Authored] public LevelValue immuneTime;

    /// <summary>Seconds between ticks; 0 or less = it does not tick.</summary>
    [Authored] public LevelValue ticktime;

    [Authored] public LifeTimePolicy lifetimePolicy;

    /// <summary>How often it stacks.</summary>
    [Authored] public int stack = 1;

    /// <summary>With a mark each giver has an instance of his own, and conditions can ask for it.</summary>
    [Authored] public string mark = "";

    /// <summary>It is given only by a unit whose parameter of this name is above 0.</summary>
    [Authored] public string entityParam = "";

    [Authored] public BuffProperty buffProperty;

    /// <summary>Tints the unit; alpha 0 = no tint.</summary>
    [Authored] public Colour color;

    [Authored] public List<BuffFXInfo> listBuffFX = [];

    /// <summary>A unit that is immune to one of these refuses it; bosses are to "bossIgnore".</summary>
    [Authored] public List<BuffTag> tags = [];

    public BuffTag? FindTag(string tag)
    {
        foreach (var entry in tags)
            if (entry.tag == tag) return entry;
        return null;
    }

    /// <summary>Fills an empty record with the stats of one instance; false for kinds that give none.</summary>
    public virtual bool GetStatInfo(int lv, int stackCount, StatInfo into) => false;

    /// <summary>Gives the unit the properties of one instance, and adds their keepers to the list.</summary>
    public virtual void ApplyProperty(Entity myEntity, List<EntityPropertyKeepeer> keepers) { }

    /// <summary>The unit's reaction as the buff begins, or takes over from another crowd control.</summary>
    public virtual void ApplyAnimation(Entity myEntity) { }

    /// <param name="buffGiver">None when it has left the battle.</param>
    public virtual void OnTick(Entity me, Entity? buffGiver) { }

    /// <param name="nextLevel">Also what the next level adds.</param>
    public virtual LocalizedKeyArgs Tooltip(int level, bool nextLevel) => new("");
}
