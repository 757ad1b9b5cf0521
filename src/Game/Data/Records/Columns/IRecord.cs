namespace Velmora.Data;

/// <summary>A record whose row changes while screens show it: what is new is copied into the row that they know.</summary>
public interface IRecord<in T>
{
    /// <summary>Copies all that can change. A new column belongs there too, or the client keeps its old value.</summary>
    void CopyFrom(T other);
}
