namespace Velmora.Data;

/// <summary>A buff as a table row. The battle's own buffs are assets.</summary>
public sealed class BuffInfo : GameInfoBase
{
    public enum LifeTimePolicy { Delete, StackDown }

    /// <summary>
    /// As a stat id, this value means that the row is found by the key "statID:Lv.n" or "statID:Stack.n".
    /// </summary>
    const long Lookup = -1;

    public LevelValue lifetime;
    public long statID, statIDLv, statIDStack;

    /// <summary>The factors by which the stat rows for further levels and further stacks are multiplied.</summary>
    public float lvStatRate = 1, stackStatRate = 1;

    public string color = "";
    public int stack;
    public string mark = "", bodyEff = "", MarkEff = "";
    public LifeTimePolicy lifetimePolicy;

    // These let the table give the duration as two plain columns.
    float lifeTime { set => lifetime.baseValue = value; }
    float lifeTimeLv { set => lifetime.levelValue = value; }

    public static bool IsLookupStatID(long id) => id == Lookup;

    public StatInfo GetStatInfo(int level, int stack)
    {
        var stats = GameInfoManager.Instance.stat;
        var sum = new StatInfo();
        if (IsLookupStatID(statIDLv)) sum.Add(stats.FindByStringKey($"{statID}:Lv.{level}"), 1);
        else
        {
            sum.Add(stats.table.Find(statID), 1);
            sum.Add(stats.table.Find(statIDLv), lvStatRate * (level - 1));
        }
        if (IsLookupStatID(statIDStack)) sum.Add(stats.FindByStringKey($"{statID}:Stack.{stack}"), 1);
        else sum.Add(stats.table.Find(statIDStack), stackStatRate * (stack - 1));
        return sum;
    }

    /// <summary>The buff's colour, twice as bright as written, so that it glows.</summary>
    public Colour GetColor() => (Vector4)(Colour.TryParse(color, out var tint) ? tint : Colour.White) * 2;
}
