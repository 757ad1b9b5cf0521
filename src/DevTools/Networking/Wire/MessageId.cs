namespace Velmora.DevTools;

/// <summary>The object layer's own messages. Each begins with its 16-bit id; a game adds ids from 1000 on.</summary>
public static class MessageId
{
    /// <summary>To the host: the controller id under which the client wants its first player.</summary>
    public const short AddPlayer = 1;

    /// <summary>To a client: object id, class name, whether it owns the object, controller id, place, values.</summary>
    public const short Spawn = 2;

    /// <summary>To a client: the id of an object that it observes no longer.</summary>
    public const short Despawn = 3;

    /// <summary>To a client: object id, change bits, the values that have changed.</summary>
    public const short Values = 4;

    /// <summary>Both ways: object id, position, rotation.</summary>
    public const short Place = 5;

    /// <summary>To the host: object id, the command's name, its arguments.</summary>
    public const short Command = 6;

    /// <summary>To one client: object id, the call's name, its arguments.</summary>
    public const short Call = 7;
}
