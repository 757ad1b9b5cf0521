using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// The kinds of buff, by which some skills remove them. A hero's
/// mana skill purges his debuffs; invincible units refuse debuffs.
/// </summary>
[Flags]
public enum BuffProperty { None = 0, Buff = 2, Debuff = 4, NoneRemovable = 8 }

/// <summary>What happens when a buff's time is up: the whole buff ends, or it loses one stack.</summary>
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

        /// <summary>
        /// An effect that is kept but not attached still moves with its bone, without turning or scaling with it.
        /// </summary>
        [Authored] public bool positionTrace = true;

        IEnumerable<string> IChecked.FindMistakes()
        {
            bool isKept = ePlayType == BuffFXPlayType.Keep;
            if (isKept != FXHandler.Loops(objFX))
            {
                yield return isKept
                    ? $"{objFX.Name} is kept, so it must loop"
                    : $"{objFX.Name} loops, so it would never end";
            }
        }
    }

    [ContentKind]
    public sealed class BuffTag
    {
        [Authored] public string tag = "";
    }

    /// <summary>The buff's identity: buffs with the same guid count as one buff on a unit.</summary>
    [Authored] public string guid = null!;

    /// <summary>Seconds that the buff lasts; 0 or less = it never ends by itself.</summary>
    [Authored] public LevelValue lifetime;

    /// <summary>Seconds after it was given in which the unit refuses this buff; 0 = it never does.</summary>
    [Authored] public LevelValue immuneTime;

    /// <summary>Seconds between two ticks, as of damage over time; 0 or less = the buff does not tick.</summary>
    [Authored] public LevelValue ticktime;

    [Authored] public LifeTimePolicy lifetimePolicy;

    /// <summary>The most stacks of this buff that a unit can carry; 1 = the buff does not stack.</summary>
    [Authored] public int stack = 1;

    /// <summary>
    /// A name by which conditions and removals find the buff. Each giver of a marked buff has an instance of his own.
    /// </summary>
    [Authored] public string mark = "";

    /// <summary>Only a unit whose parameter of this name is above 0 gives the buff; empty = any unit does.</summary>
    [Authored] public string entityParam = "";

    [Authored] public BuffProperty buffProperty;

    /// <summary>The colour that tints the unit while the buff lasts; alpha 0 = no tint.</summary>
    [Authored] public Colour color;

    [Authored] public List<BuffFXInfo> listBuffFX = [];

    /// <summary>A unit that is immune to one of these refuses the buff. Bosses are immune to "bossIgnore".</summary>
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
