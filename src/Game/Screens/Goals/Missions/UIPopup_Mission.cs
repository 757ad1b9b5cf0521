using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// The missions as a trail on a map, with the current hero at his next one. It is only to be read: a mission's reward
/// is paid in the run that fulfils it.
/// </summary>
public sealed class UIPopup_Mission : UIScene
{
    [Authored] public RowList grid = null!;

    /// <summary>The text that says whose way it is.</summary>
    [Authored] public Text subtitle = null!;

    protected override void OnStarted()
    {
        var hero = GameDataManager.Instance.currentChar;
        var quests = GameInfoManager.Instance.quest;
        var missions = quests.table.GetCurrent().Values.Where(IsForEverybody).ToList();
        var next = quests.GetNextQuest(hero.ClearMissionID, hero.characterType);

        subtitle.SetKeyFormat("UI_MISSION_WAY", LocalizedKeyArgs.FromEnum(hero.characterType));
        grid.SetRows(missions.Count, Fill);
        grid.GlideToRow(next is null ? missions.Count - 1 : missions.IndexOf(next));

        void Fill(SceneObject row, int index)
        {
            var stop = row.Get<UIComponent_Mission>()!;
            stop.SetData(missions[index], hero, isNext: missions[index] == next);
            stop.Wind(index);
        }
    }

    static bool IsForEverybody(QuestInfo mission) => mission.HeroType is EHeroType.eAccount or EHeroType.eCommon;
}
