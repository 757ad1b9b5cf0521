using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A coin or an item that a beaten foe has left: it is tossed, lies there, and flies to the hero.</summary>
public sealed class Drop : Component
{
    const float Speed = 10, Acceleration = 50;

    [Authored] public ItemDropMovement toss = null!;
    [Authored] public MoveToTargetObject flight = null!;

    // The callbacks are made once for each pooled drop, so that a kill makes no garbage.
    readonly Action<ItemDropMovement> onLanded;
    readonly Action onArrived;

    IDropOwner owner = null!;

    public Drop() => (onLanded, onArrived) = (_ => owner.OnLanded(this), () => owner.OnArrived(this));

    /// <summary>The item that the drop brings; none for a coin.</summary>
    public DB_Item? Item => toss.itemData;

    public void Toss(IDropOwner stage, DB_Item? item)
    {
        owner = stage;
        flight.IsEnable = false;
        toss.Toss(item, onLanded);
    }

    /// <summary>Lets the drop fly to the hero. It also counts as arrived when he is gone before.</summary>
    public void FlyTo(Entity hero, float delay)
    {
        toss.Enabled = false;
        flight.SetData(hero.Object, delay, Speed, Acceleration);
        flight.onCollision = onArrived;
        flight.onLostTarget = onArrived;
    }
}

/// <summary>Decides what a drop is worth, and when it flies.</summary>
public interface IDropOwner
{
    void OnLanded(Drop drop);
    void OnArrived(Drop drop);
}
