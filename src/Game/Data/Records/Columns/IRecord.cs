namespace Velmora.Data;

/// <summary>
/// A record that can take over the values of a newer one. Screens keep the objects that they show, so the server's
/// changes are copied into these.
/// </summary>
public interface IRecord<in T>
{
    /// <summary>
    /// Copies every column that can change. Add each new column here too, or the client keeps its old value.
    /// </summary>
    void CopyFrom(T other);
}
