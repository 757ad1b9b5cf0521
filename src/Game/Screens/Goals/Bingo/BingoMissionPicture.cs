using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>What a bingo mission asks for, on its plate: a hero's face, a teacup or an hourglass.</summary>
public sealed class BingoMissionPicture : UiComponent
{
    /// <summary>The pictures, one for each type of mission.</summary>
    [Authored] public StateLooks MissionTypeRoot = null!;

    [Authored] public Image charImg = null!;

    public void Show(DB_EventBingoCell cell)
    {
        MissionTypeRoot.Show(cell.eMissionType);
        if (cell.eMissionType != BingoEventInfoManager.EBingoMissionType.Battle) return;
        var data = GameDataManager.Instance.data;
        if (data.account.character.FindByHeroType((EHeroType)cell.HeroType) is { } hero)
            charImg.Sprite = data.inventory.GetAvatar(hero)?.LoadIcon();
    }
}
