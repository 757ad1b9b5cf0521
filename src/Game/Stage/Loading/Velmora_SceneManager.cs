using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

using static Velmora.Core.MonoObjectPool;

/// <summary>
/// Takes the player from scene to scene during a run. It preloads what is to be shown next, and puts it into the
/// stage scene when that opens.
/// </summary>
public sealed class Velmora_SceneManager : MonoSingleton<Velmora_SceneManager>
{
    public const string BattleMaster = "GameCommon/MasterPrefab/Velmora_Battle";
    public const string NewCharacterStage = "World/Dunmere/Stage/Stage_New_Character";

    public const string StageScene = "Stage_MasterScene", EmptyScene = "Stage_TutorialEmptyScene";

    /// <summary>The path of the content for the next scene; empty while none is waiting.</summary>
    string nextStageTemplate = "";

    /// <summary>
    /// Whether the next scene is being prepared: from <see cref="LoadNextSceneAsync"/> until the change of scene.
    /// </summary>
    public bool HasNextScene { get; private set; }

    /// <summary>The hero whom the new hero's scene presents.</summary>
    public EHeroType NewHero { get; private set; }

    /// <summary>The arenas that have been played since the lobby was left, in that order.</summary>
    public List<string> PlayedArenas { get; } = [];

    static TotalGameData Player => GameDataManager.Instance.data;

    /// <summary>
    /// Whether the content is an arena. All other content brings its own map and battle master, if it needs them.
    /// </summary>
    public static bool IsStageTemplate(string path) => !path.Contains("Tutorial");

    protected override void OnCreated() => Scenes.ActiveChanged += OnSceneChanged;

    protected override void _OnDestroy() => Scenes.ActiveChanged -= OnSceneChanged;

    // ---- to a stage ----

    public void LoadNextSceneAsync(string path)
    {
        HasNextScene = true;
        nextStageTemplate = path;
        ResourceManager.Preload(path);
        ResourceManager.Preload(BattleMaster);
    }

    /// <summary>How far the preload is: 0 while anything is still loading, 1 when all is there.</summary>
    public float GetProgress() => ResourceManager.Instance.isLoadComplete() ? 1 : 0;

    /// <summary>Goes on to the next scene. Does nothing while no content is waiting.</summary>
    public void GotoNextScene()
    {
        if (HasNextScene) Scenes.Load(IsStageTemplate(nextStageTemplate) ? StageScene : EmptyScene);
    }

    // ---- out of a run ----

    public void GotoLobby()
    {
        Player.UpdatePlayData(new());
        LobbyScene.ChangeToLobbyScene();
    }

    /// <summary>Leaves the run. It stays with the account, so the lobby offers to go on with it.</summary>
    public static void InterruptRun()
    {
        ClearBattle();
        LobbyScene.ChangeToLobbyScene();
    }

    public void PreLoadNewCharacterScene()
    {
        nextStageTemplate = NewCharacterStage;
        ResourceManager.Preload(NewCharacterStage);
    }

    /// <summary>
    /// Presents a hero who has joined, but whom the player has not seen yet: he may have closed the game over the
    /// result.
    /// </summary>
    /// <returns>False = there is none.</returns>
    public bool PresentWaitingHero()
    {
        if (Player.FindHeroToPresent() is not { } hero) return false;
        PreLoadNewCharacterScene();
        GotoNewCharacterScene(hero.characterType);
        return true;
    }

    public void GotoNewCharacterScene(EHeroType heroType)
    {
        // The server hears of it when he has been seen. Here it counts already, so that no failure brings him again.
        Player.account.serverData.GuideComplete(AccountServerData.PresentationOf(heroType));
        ClearBattle();
        NewHero = heroType;
        Scenes.Load(EmptyScene);
    }

    /// <summary>Ends all shots, effects and sounds: their pools outlive the scene.</summary>
    public static void ClearBattle()
    {
        BattleObject.DestroyAll();
        FXHandler.DestroyAll();
        AudioSystem.Instance?.StopAllAudioInstance();
    }

    // ---- arriving ----

    void OnSceneChanged(Scene previous, Scene next)
    {
        string path = nextStageTemplate;
        HasNextScene = false;
        nextStageTemplate = "";
        if (next.Name == ILobby.SceneName) ReleaseBattleContent();
        if (next.Name is not (StageScene or EmptyScene)) return;

        if (Place(path)) PlayedArenas.Add(path);
        else MessageBoxes.Announce(new("UI_StageLoadFailed"), InterruptRun);
    }

    void ReleaseBattleContent()
    {
        PlayedArenas.Clear();
        BattleWarmUp.Forget();
        ResourceManager.ClearCache();
        ClearPoolByType(EPoolDeleteTime.Delete_BattleEnd);
        ClearPoolByType(EPoolDeleteTime.Delete_BattleLoading);
        ClearPoolByType(EPoolDeleteTime.Delete_Optimized);
    }

    /// <summary>Puts the preloaded content into the scene.</summary>
    /// <returns>False when the content can't be loaded.</returns>
    static bool Place(string path)
    {
        if (ResourceManager.LoadOrCache<SceneObject>(path, true) is not { } content) return false;
        if (IsStageTemplate(path) && path != NewCharacterStage) return PlaceWithBattleMaster(content);
        content.Copy();
        return true;
    }

    /// <summary>
    /// Creates the stage with its battle master. Both are made below
    /// an inactive root, so that they wake together, the stage first.
    /// </summary>
    static bool PlaceWithBattleMaster(SceneObject stage)
    {
        if (ResourceManager.LoadOrCache<SceneObject>(BattleMaster, true) is not { } master) return false;
        var root = Scenes.Roots.First(one => one.Name == "deactiveRoot");
        stage.Copy(root.GetBelow<BattleMap>(inactiveToo: true)!.Object);
        master.Copy(root);
        root.Active = true;
        return true;
    }
}
