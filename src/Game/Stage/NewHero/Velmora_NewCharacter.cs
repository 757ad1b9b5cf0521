/*
 * Runs the scene in which a newly joined hero makes an entrance, as one routine started in
 * OnStarted. Present hides the banners, cameras and button, looks up the entry for heroType,
 * places its unit, and waits for the directing skill to end or for the time limit. Only then does
 * it show the lower banner and the button, whose press leads through OnClose to the lobby. While
 * the component is enabled, a static flag on BattleScene marks the presentation as running.
 */
using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

/// <summary>Presents a hero who has just joined: he makes his entrance, then a button leads to the lobby.</summary>
public sealed class Velmora_NewCharacter : Component
{
    [Authored] public List<Velmora_NewCharacterInfo> listNewCharInfo = [];

    /// <summary>The black mask that opens the scene, and the banners with name and description.</summary>
    [Authored] public Animator animatorMask = null!, animatorTop = null!, animatorBottom = null!;

    [Authored] public Text text_HeroType = null!, text_Desc = null!;
    [Authored] public Button btnClose = null!;

    /// <summary>Seconds after which the player may leave even if the entrance has not ended.</summary>
    [Authored] public float longestEntrance = 10;

    /// <summary>The hero to present.</summary>
    public static EHeroType heroType => Velmora_SceneManager.Instance.NewHero;

    public Unit? playerUnit { get => field.OrNone(); private set; }

    /// <summary>Removes stand-ins from the spots, by which the camera was set up.</summary>
    protected override void OnCreated()
    {
        foreach (var entry in listNewCharInfo)
            foreach (var standIn in entry.startTransform.Object) standIn.Destroy();
    }

    protected override void OnEnabled() => BattleScene.IsNewCharDirecting = true;
    protected override void OnDisabled() => BattleScene.IsNewCharDirecting = false;

    protected override void OnStarted() => Run(Present());

    IEnumerator<Wait?> Present()
    {
        Play(animatorMask, "NewCharacter_BlackMask_Play");
        HideAll();
        yield return null;

        // A hero without an entry skips the presentation: the scene goes straight to the lobby,
        // and no guide request is sent.
        if (listNewCharInfo.Find(entry => entry.eHeroType == heroType) is not { } hero)
        {
            OnClose();
            yield break;
        }
        Place(hero);
        yield return null;
        yield return null;

        Play(animatorTop, "NewCharacter_Top_Play");
        playerUnit?.skillManager.ExcuteBossDirectingSkill();
        // Counts unscaled time, so a changed game speed does not stretch the limit. With the
        // default of 10, a skill that never reaches its end state holds the player for about ten
        // seconds.
        for (float passed = 0; passed < longestEntrance && !HasEnded; passed += Clock.UnscaledFrameTime)
            yield return null;

        if (ClientSession.HasInstance())
            ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(AccountServerData.PresentationOf(heroType));
        LobbyScene.PreloadLobbyScene();
        Play(animatorBottom, "NewCharacter_Bottom_Play");
        btnClose.Click.Listen(OnClose);
        btnClose.SetVisible(true);
        KeyNavigation.Enter(animatorBottom.Object, resumeAt: null);
    }

    /// <summary>
    /// Without a unit the comparison yields false, so the wait then runs to its time limit.
    /// </summary>
    bool HasEnded => playerUnit?.currentState.IsName("Directing_End") == true;

    void HideAll()
    {
        btnClose.SetVisible(false);
        animatorTop.SetVisible(false);
        animatorBottom.SetVisible(false);
        foreach (var entry in listNewCharInfo) entry.playerCam.SetVisible(false);
        Velmora_HUD.Instance.SetVisible(false);
    }

    void Place(Velmora_NewCharacterInfo hero)
    {
        hero.playerCam.SetVisible(true);
        var unit = UnitFactory.Place(hero.templateHero, hero.startTransform.Position, Entity.PLAYER_TEAM_NUMBER);
        unit.Placement.Rotation = hero.startTransform.Rotation;
        unit.Object.Name = heroType.ToString();
        unit.Init();
        // Set only after Init, so Present and HasEnded never see a unit that is not initialised.
        playerUnit = unit;
        text_HeroType.SetKey(heroType);
        text_Desc.SetKey($"{heroType}:캐릭터설명");
    }

    static void Play(Animator animator, string state)
    {
        // HideAll has hidden the banners, so each must be made visible again here.
        animator.SetVisible(true);
        animator.Play(state);
    }

    public void OnClose()
    {
        Velmora_SceneManager.ClearBattle();
        LobbyScene.ChangeToLobbyScene();
    }
}
