using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>The ways of a player from the lobby's Events page into the special dungeons, all by pointer.</summary>
static class DungeonGuest
{
    const int EventsGuide = 8;

    public static Velmora_StageSelect_Survival Camp => Scenes.Find<Velmora_StageSelect_Survival>()!;

    public static DungeonDef Dungeon(DungeonType type) =>
        GameInfoManager.Instance.stage.GetStageGroup(type)!.dungeonDef;

    public static DB_Character Character(EHeroType type) => Game.data.account.character.FindByHeroType(type)!;

    public static UIComponent_SpecialDungeon Card(DungeonType type) =>
        Scenes.FindAll<UIComponent_SpecialDungeon>().Single(card => card.dungeonDef?.DungeonType == type);

    public static UIComponent_CharToggle Portrait(EHeroType type)
    {
        var portraits = Velmora_StageSelect.Instance!.Object.GetAllBelow<UIComponent_CharToggle>();
        return portraits.Single(portrait => portrait.charData?.characterType == type);
    }

    extension(Runner player)
    {
        /// <param name="missing">The experience that is still missing then.</param>
        public void ReachLevel(int level, long missing = 0)
        {
            long goal = GameInfoManager.Instance.accountExp.GetTotalExp(level) - missing;
            player.Cheat("Velmora_AddExp", new { exp = goal - Game.data.account.dbAccount.AccountExp });
        }

        /// <summary>Opens the feature that the guide presents.</summary>
        public void PassGuide(int guide)
        {
            Game.data.account.serverData.GuideComplete(guide);
            ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(guide);
        }

        public void OpenEventsPage(int level = 7)
        {
            player.SkipGuide();
            player.PassGuide(EventsGuide);
            player.ReachLevel(level);
            player.Press("Events tab");
            player.Wait(0.6f);
        }

        public void OpenPanel(DungeonType type)
        {
            player.Press(Card(type).btnPlay);
            player.Wait(0.2f);
        }

        public void Choose(params EHeroType[] heroes)
        {
            foreach (var hero in heroes) player.Press(Portrait(hero).toggle);
        }

        /// <summary>Begins a run and gives it up, without leaving the lobby.</summary>
        public void UseTicket(DungeonType type)
        {
            var hero = Game.currentChar;
            ClientSession.Instance.Send_PLAY_GAME_REQ(
                false, newGame: true, type, EDifficulty.eNormal, EWorld.eWorld1, 0,
                hero.CharacterUID, hero.ActiveSkillID,
                onRecieve: _ => { });
            player.UntilAnswered();
            ClientSession.Instance.Send_DELETE_GAME_PLAYDATA_REQ();
            player.UntilAnswered();
            player.Wait(0.1f);
        }

        /// <summary>Changes the client's copy only, until the server next tells of that item.</summary>
        public void Pretend(long item, long count)
        {
            Game.data.inventory.FindItemByID(item)!.ItemCount = count;
            Game.data.inventory.dfItem.Dirty();
            player.Wait(0.1f);
        }

        /// <summary>Reads the message box, and closes it.</summary>
        public string Dismiss()
        {
            string text = player.ReadBox();
            player.Wait(0.3f);
            player.Press(Key.Escape);
            player.Wait(0.3f);
            return text;
        }
    }
}
