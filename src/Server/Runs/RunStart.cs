/*
 * Answers a request to play with the state of the player's run. A request that continues a run, or
 * repeats a start already made, gets the run as it is and pays nothing. A new start goes through
 * Begin, which checks the entry before it gives up the earlier run and takes tickets; Play then
 * keeps the new run and answers with it.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Starts or continues a run: checks the entry conditions and takes the tickets.</summary>
static class RunStart
{
    public static void Play(RequestScope my, PLAY_GAME_REQ ask, PLAY_GAME_ACK answer)
    {
        Refusal.Unless(ask.newGame || my.Run.IsValid(), No.Gone);
        if (ask.newGame && !HasBegun(my.Run, ask)) my.Keep(Begin(my, ask));
        answer.stagePlayData = my.Run;
    }

    /// <summary>
    /// Whether the run has begun already. Then the client asks again
    /// because the first answer was lost, and the run is paid.
    /// </summary>
    static bool HasBegun(StagePlayData run, PLAY_GAME_REQ ask) =>
        run.IsValid() && ask.runKey != 0 && run.startData.runKey == ask.runKey;

    static StagePlayData Begin(RequestScope my, PLAY_GAME_REQ ask)
    {
        var place = new RunPlace(ask);
        var heroes = ChooseHeroes(my, ask);
        place.DemandEntry(my, heroes[0]);
        RunEnd.Abandon(my);
        Pay(my, place, heroes[0]);
        var (difficulty, world, _) = place.Chapter;
        my.Heroes.UpdateLastPlayData(heroes[0].CharacterUID, place.Dungeon, difficulty, world);
        if (CountsAs(place) is not AchieveActionType.eNone and var action) my.Count(action, 1);
        var run = NewRun.Make(my, place, heroes);
        // HasBegun compares this key with that of a later request. After a start with key 7,
        // another with 7 gets this run back without paying again; a start with key 0 never
        // matches, so it begins and pays anew.
        run.startData.runKey = ask.runKey;
        return run;
    }

    /// <summary>The heroes of the run, the first of whom starts it. Only SURVIVAL takes more than one.</summary>
    static List<DB_Character> ChooseHeroes(RequestScope my, PLAY_GAME_REQ ask)
    {
        // Both branches give at least one hero, on which heroes[0] in Begin relies. DistinctBy
        // keeps a hero's first entry: uids 5, 5, 7 give two heroes, and the second skill named for
        // 5 is ignored.
        var chosen = ask.dungeonType == DungeonType.SURVIVAL && ask.reserveChar.Count > 0
            ? ask.reserveChar.DistinctBy(r => r.uidChar).Select(r => (Hero: my.Hero(r.uidChar), Skill: r.selectSkill))
                .ToList()
            : [(my.Hero(ask.uidChar), ask.activeSkill)];
        foreach (var (hero, skill) in chosen)
        {
            // A skill that the hero can't use does not refuse the start: he keeps the one he had.
            if (hero.ActiveSkillID == skill || !hero.IsEnableUseSkill(skill)) continue;
            hero.ActiveSkillID = (int)skill;
            my.Store.UpdateCharacter(hero);
        }
        return chosen.ConvertAll(c => c.Hero);
    }

    static void Pay(RequestScope my, RunPlace place, DB_Character hero)
    {
        if (place.Dungeon == DungeonType.RANKGAME) return;
        // Tested before WORLD, because a WORLD run can be endless too and would otherwise cost
        // play tickets.
        if (place.IsEndless) my.Take(ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET, 1);
        else if (place.Dungeon != DungeonType.WORLD) my.Take(place.Definition.TicketID, 1);
        else
        {
            long ticket = my.Inventory.HasTicketsOf(hero.characterType)
                ? GameInfoManager.Instance.item.GetHeroPlayTicketID(hero.characterType)
                : ItemInfoManager.ITEMID_TICKET;
            my.Take(ticket, ItemInfoManager.PLAY_TICKET_USE_COUNT);
        }
    }

    static AchieveActionType CountsAs(RunPlace place) => place.Dungeon switch
    {
        DungeonType.WORLD => place.IsEndless ? AchieveActionType.eBossOnlyDungeonPlay : AchieveActionType.eDungeonPlay,
        DungeonType.SURVIVAL => AchieveActionType.eSurvivalPlay,
        DungeonType.ELITE => AchieveActionType.eElitePlay,
        _ => AchieveActionType.eNone,
    };
}
