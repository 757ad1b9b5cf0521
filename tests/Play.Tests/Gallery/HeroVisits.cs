/*
 * Brings one hero and the account into a chosen state and shows the talents, skills, wardrobe,
 * stats or battle page. The visits start with Begin, which signs in, switches the hero and returns
 * to the battle page; what they change afterwards belongs to that new account. Garden and
 * WithoutTickets return the lobby itself, the others a popup.
 */
using static Velmora.Data.EHeroType;

namespace Velmora.Play.Tests;

/// <summary>Talents, skills, costumes and stats in their states. Each visit begins with a fresh rich account.</summary>
static class HeroVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Talents young", () => Garden(accountLevel: 7, gold: 1_850, scrolled: 1, 4, 2, 1, 1)),
        ("Talents end", () => Garden(accountLevel: 21, gold: 128_450, scrolled: 0, 9, 9, 9, 5, 5, 4, 3, 4, 2, 0, 0, 1)),
        ("Talents high", () => Garden(accountLevel: 70, gold: 19_000, scrolled: 1, 19, 20, 18, 19, 19, 19)),
        ("Skills too poor", () => Skills(eQuessa, card: 1, 6, 8)),
        ("Skills to learn", () => Skills(eIronveil, card: 1, 4)),
        ("Skills highest", () => Skills(eOluma, card: 0, 10, 1)),
        ("Skills too low", () => Skills(eOluma, card: 2, 1)),
        ("Skills hero not won", () => Skills(eTavor, card: 0, 1)),
        ("Wardrobe empty", () => Wardrobe(eIronveil, ownsAny: false)),
        ("Wardrobe hero not won", () => Wardrobe(eTavor, ownsAny: true)),
        ("Stats of a bare hero", BareStats),
        ("Battle page without own tickets", WithoutTickets),
    ];

    static TotalGameData Data => GameDataManager.Instance.data;
    static Velmora_Lobby Lobby => Velmora_Lobby.Instance!;

    /// <summary>
    /// Signing in comes first, because the hero has to be changed in the new account. The character
    /// returned is the one current after that change.
    /// </summary>
    static DB_Character Begin(EHeroType hero)
    {
        RichAccount.SignIn();
        Velmora_LobbySelectChar.ChangeChar(hero);
        Lobby.snap.ScrollTo(Lobby.battle, immediate: true);
        return GameDataManager.Instance.currentChar;
    }

    /// <param name="scrolled">Where the list stands; 1 = at the top.</param>
    static SceneObject Garden(int accountLevel, long gold, float scrolled, params int[] levels)
    {
        Begin(eQuessa);
        // Sets the experience to the total that the table gives for this level, since the account
        // is given experience rather than a level.
        Data.account.dbAccount.AccountExp = GameInfoManager.Instance.accountExp.GetTotalExp(accountLevel);
        Data.inventory.FindItemByID(ItemInfoManager.ITEMID_GOLD)!.ItemCount = gold;
        // Zip stops at the shorter list: four levels set the first four talents, and the rest keep
        // what the rich account has.
        foreach (var (talent, level) in GameInfoManager.Instance.ability.AllAccountAbilities().Zip(levels))
            Data.account.ability.UpsertData(new() { AbilltyID = talent.ID, AbilltyLevel = level });
        Lobby.snap.ScrollTo(Lobby.ablity, immediate: true);
        // A frame without length lets the page react to the jump before its list is found and
        // scrolled.
        Runtime.Step(0);
        Scenes.Find<Velmora_TalentTab>()!.Object.GetBelow<ScrollView>()!.VerticalPosition = scrolled;
        return Lobby.goLobbyRoot;
    }

    /// <param name="levels">
    /// The levels of the skills that are learnt. A single 1 also makes the hero a beginner.
    /// </param>
    static SceneObject Skills(EHeroType type, int card, params int[] levels)
    {
        var hero = Begin(type);
        // The pattern matches exactly one level with the value 1, so a single 4 leaves the
        // experience alone.
        if (levels is [1]) hero.CharacterExp = 0;
        // Keeps as many skills as there are levels: with five skills and the levels 6 and 8, three
        // are removed from index 2 on. More levels than skills would make the count negative and
        // throw.
        hero.lstActiveSkill.RemoveRange(levels.Length, hero.lstActiveSkill.Count - levels.Length);
        foreach (var (skill, level) in hero.lstActiveSkill.Zip(levels)) skill.SkillLevel = level;
        var guide = UISystem.Instance.Show<UIPopup_Character_Guide>()!;
        guide.skills[card].SetToggleOn();
        return guide.Object;
    }

    static SceneObject Wardrobe(EHeroType type, bool ownsAny)
    {
        Begin(type);
        // Removes the costumes of all heroes, not only those of the one shown.
        if (!ownsAny) Data.inventory.items.RemoveAll(item => item.info!.EquipType == EEquipType.eAvatar);
        Data.inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = 80;
        return UISystem.Instance.Show("UIPopup_Avatar")!;
    }

    static SceneObject BareStats()
    {
        var hero = Begin(eIronveil);
        // Gear and relics must go before SetData, because the stats handed to it are read from
        // HeroStats at that moment.
        Data.inventory.items.RemoveAll(item => item.info!.ItemType is EItemType.eEquip or EItemType.eRelic);
        var sheet = UISystem.Instance.Show<UIPopup_CharacterStat>()!;
        sheet.SetData(HeroStats.curCharFinalStat, hero);
        return sheet.Object;
    }

    static SceneObject WithoutTickets()
    {
        Begin(eQuessa);
        long ticket = GameInfoManager.Instance.item.GetHeroPlayTicketID(eQuessa);
        // Begin has already brought the battle page into view, so the count drops to 0 while the
        // page is showing.
        Data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.LastCount = 0;
        return Lobby.goLobbyRoot;
    }
}
