/*
 * Builds the window system from a prefab on the first call and hands it the list of windows it can
 * open. InitUISystem does the start-up and can be called again, since an existing system is left
 * as it is. Windows supplies the definitions, each pairing a name with a resource path and a type,
 * and Popups and Boxes derive the regular ones from short names.
 */
using EType = Velmora.Ui.UISystem.UIDef.EType;

namespace Velmora.Ui;

/// <summary>The table of all windows that are opened by name.</summary>
public static class GameWindows
{
    /// <summary>Creates the window system and the audio system, unless they exist.</summary>
    public static void InitUISystem()
    {
        if (!UISystem.HasInstance())
        {
            // Language and options come before the copy, so that they are already set when the
            // window objects come to life.
            Velmora_Options.data.InitLanguage();
            Velmora_Options.data.ApplyOption(false);
            ResourceManager.LoadOrCache<SceneObject>("Resources/UI/UISystem", true)?.Copy();
            UISystem.Instance.Init();
            UISystem.Instance.SetDefinitions(Windows());
        }
        // Stands outside the check, so a call that finds the window system in place still gets
        // here.
        AudioSystem.CreateIfMissing();
    }

    /// <summary>
    /// Builds a new list on each call. UIPopup_Mission and UIPopup_BattlePass are written out
    /// because they are of type Scene despite their prefix; through Popups they would become
    /// EType.Popup.
    /// </summary>
    public static List<UISystem.UIDef> Windows() =>
    [
        .. Popups(
            "Cheat", "Email_Login", "Email_Register", "Item", "ItemRelic", "Craft", "ItemLevelup", "Review",
            "Character_Guide", "RuneCompose"),
        new("UIPopup_Mission", "UI/UIPopup_Mission", EType.Scene),
        .. Popups(
            "PostBox", "PostBoxDetail", "MakeItem", "NewItemAbility", "CharacterStat", "Avatar", "SpecialDungeon",
            "CraftDirection", "NewWorld", "BuyTicket", "NewDungeonType", "InGameShop"),
        new("UIPopup_BattlePass", "UI/UIPopup_BattlePass", EType.Scene),
        .. Popups(
            "DecomposeItem", "BattleResult", "BattleResultCardSelect", "BattleResult_RankGame", "Attendance",
            "DailyQuest", "Event_Bingo", "InfiniteDungeonSetting", "Ranking", "PetBook", "RankScoreQuest", "RelicTab",
            "RuneTab", "Achieve", "Friend", "CreateNickName", "NewCharacter", "GradeUp", "OptionSelect", "AccountLink",
            "PackageRecommend", "EquipSetEffect", "Option"),

        .. Boxes("YesNo", "ItemSlotGrid_YesNo", "TimeReward", "OK", "ProductOK"),

        new("Velmora_HUD", "UI/BattleHUD_Velmora", EType.Scene, "Stage_*", "Velmora"),
        new("UIScene_GachaRewards", "UI/UIScene_GachaRewards", EType.Popup),      // a popup: it lies over any screen
        new("UIScene_RewardAds", "UI/UIScene_RewardAds", EType.Scene),
        new("Velmora_HUD_Pause", "UI/BattleHUD_PuaseCanvas", EType.Scene, "Stage_*", "Velmora"),
        new("UIScene_PackageShop", "UI/UIScene_PackageShop", EType.Scene),
        new("Velmora_RoulettePopup", "UI/Velmora_RoulettePopup", EType.Scene),
        new("Velmora_RevivalPopup", "UI/Velmora_RevivalPopup", EType.Scene, "Stage_*", "Velmora"),
        new("Velmora_StageSelect", "UI/Velmora_StageSelect", EType.Scene, ILobby.SceneName),
    ];

    /// <summary>
    /// The short name goes into both name and path: "Item" gives "UIPopup_Item" at
    /// "UI/UIPopup_Item".
    /// </summary>
    static IEnumerable<UISystem.UIDef> Popups(params string[] names) =>
        names.Select(n => new UISystem.UIDef($"UIPopup_{n}", $"UI/UIPopup_{n}", EType.Popup));

    /// <summary>
    /// Boxes have a folder of their own: "OK" gives "UIMessageBox_OK" at
    /// "UI/MessageBox/UIMessageBox_OK".
    /// </summary>
    static IEnumerable<UISystem.UIDef> Boxes(params string[] names) =>
        names.Select(n => new UISystem.UIDef($"UIMessageBox_{n}", $"UI/MessageBox/UIMessageBox_{n}", EType.MessageBox));
}
