using Velmora.Play.Tests;

namespace Velmora.DevTools.Tests;

/// <summary>Uses the developers' program without a window. An error that it logs fails the test.</summary>
sealed class Developer : Visitor
{
    string? error;

    /// <summary>Starts in the scene, and waits until its components have started.</summary>
    public Developer(string scene = DevProgram.MenuScene)
    {
        Presses = [];
        Program = new(Folder);
        Program.Begin(scene);
        Log.Written += Note;
        UntilScene(scene);
    }

    public DevProgram Program { get; }

    /// <summary>Logged errors that contain one of these don't fail the test.</summary>
    public List<string> ExpectedErrors { get; } = [];

    public static TotalGameData Account => GameDataManager.Instance.data;

    /// <summary>Finds the active component of that class.</summary>
    public static T The<T>() where T : class =>
        Scenes.Find<T>() ?? throw new InvalidOperationException($"There is no active {typeof(T).Name}");

    public void UntilScene(string name)
    {
        Until(() => Scenes.Active.Name == name);
        Step();
    }

    public void ReturnToMenu()
    {
        Press("btnToMenu");
        UntilScene(DevProgram.MenuScene);
    }

    // ---- in the scene "Game" ----

    /// <summary>Goes through the title as a guest, and skips the guide.</summary>
    public void EnterLobby()
    {
        Presses = ["btnAgree", "btnGuest"];
        Until(() => IsInLobby && ClientSession.Instance.IsAtRest);
        Presses = [];
        SkipGuide();
        UntilAnswered();
    }

    /// <summary>Goes from the lobby into the first chapter, past the tutorial.</summary>
    public void EnterStage()
    {
        ClientSession.Instance.Send_CHEAT_REQ(new Brindle.CheatSystem.AllOpen());
        UntilAnswered();
        var hero = GameDataManager.Instance.currentChar;
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            bBossOnly: false, newGame: true, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, chapterNo: 1,
            hero.CharacterUID, hero.GetCurrentActiveSkill());
        UntilFighting();
    }

    public void UntilFighting() =>
        Until(() => Velmora_BattleScene.Instance is { battleState: Velmora_BattleScene.BattleState.ePlayGame });

    public void UntilAnswered() => Until(() => ClientSession.Instance.IsAtRest);

    // ---- frames ----

    protected override void Step()
    {
        base.Step();
        Program.RestartIfAsked();
        UIGuideFocus.newGuideEnable = false;
        if (error is not null) Assert.Fail(error);
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind < LogKind.Error || ExpectedErrors.Exists(entry.Message.Contains)) return;
        error ??= $"{entry.Message}\n{entry.Stack}";
    }

    public override void Dispose()
    {
        Log.Written -= Note;
        base.Dispose();
    }
}
