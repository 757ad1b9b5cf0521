using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A card for each special dungeon: on the lobby's Events page, and in the popup of the same cards.</summary>
public sealed class SpecialDungeonList : UiComponent
{
    [Authored] public LayoutGroup contents = null!;
    [Authored] public UIComponent_SpecialDungeon cardTemplate = null!;

    protected override void OnStarted() =>
        contents.Rebuild(
            cardTemplate.Object, GameInfoManager.Instance.stage.SpecialDungeons.ToList(),
            (card, dungeon) => card.Get<UIComponent_SpecialDungeon>()?.SetData(dungeon));
}
