namespace Velmora.Battle;

/// <summary>What a trigger has counted for one passive on one unit. It lasts as long as the unit.</summary>
public abstract class PassiveConditionData
{
    public sealed class Counter : PassiveConditionData
    {
        public int iCount;
    }

    public sealed class Timer : PassiveConditionData
    {
        public RepeatTimer time;
    }
}
