using Velmora.Data;

namespace Velmora.Ui;

/// <summary>A window that unveils new items one after another.</summary>
public interface IItemReveal
{
    /// <param name="listBonus">What came on top.</param>
    /// <param name="shopGacha">They were drawn in the shop.</param>
    void SetData(List<DB_Item> items, List<DB_Item> listBonus, bool shopGacha);
}
