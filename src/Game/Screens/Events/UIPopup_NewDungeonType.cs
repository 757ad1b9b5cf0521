/*
 * Presents one dungeon: SetData stores the reward ids and sets the picture and texts, and FillGrid
 * then spawns a slot for each known id, so SetData has to come first.
 */
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Announces a dungeon and its rewards.</summary>
public sealed class UIPopup_NewDungeonType : NewContentPopup
{
    [Authored] public UIComponent_ItemSlot slotTemplate = null!;

    long[] rewards = [];

    public void SetData(DungeonDef dungeonDef)
    {
        rewards = dungeonDef.RewardIDs;
        ShowPicture(dungeonDef.ImagePath);
        textWorldName.SetKeyArgs(new(dungeonDef.nameKey));
        textDungeonDesc.SetKeyArgs(new(dungeonDef.descKey));
    }

    protected override IEnumerator<Wait?> FillGrid()
    {
        yield return null;
        foreach (long id in rewards)
        {
            yield return Pause;
            // An id that the item table lacks is skipped after its pause and gets no slot.
            if (GameInfoManager.Instance.item.table.Find(id) is not { } item) continue;
            var slot = slotTemplate.Spawn(grid);
            slot.SetData(item, amount: 0, item.ItemMinGrade);
            slot.ShowGradeBG(false);
        }
    }
}
