using Velmora.Net;
using Velmora.Stage;

namespace Velmora.Showcase;

/// <summary>Opens when nobody is left to fight. Who walks through begins anew.</summary>
public sealed class Gate : Component
{
    [Authored] public StageScenery? scenery;

    /// <summary>The piece of the scenery that goes when it opens.</summary>
    [Authored] public string door = "gate_door";

    /// <summary>The way through, off while the gate is closed.</summary>
    [Authored] public Collider? way;

    /// <summary>Shown once it is open.</summary>
    [Authored] public SceneObject? light;

    [Authored] public SceneObject? openEffect;
    [Authored] public AudioInstance? openSound;

    /// <summary>Darkens the picture on the way out.</summary>
    [Authored] public Tween? curtain;

    /// <summary>Leads back to the lobby at any time. Whoever has not come from there sees the toy box in its place.</summary>
    [Authored] public Button? home;
    [Authored] public SceneObject? toyBox;

    static bool IsFromLobby => ClientSession.HasInstance() && ClientSession.Instance.IsReadyForStart;

    protected override void OnStarted()
    {
        toyBox.SetVisible(!IsFromLobby);
        if (!home) return;
        home.Object.Active = IsFromLobby;
        home.Click.Listen(Leave);
    }

    public void Open()
    {
        scenery?.Show(door, false);
        openEffect.Play(Position);
        AudioSystem.PlayAudio(openSound, Placement);
        FollowCamera.Present?.Shake(0.3f);
        if (light is not null) light.Active = true;
        if (way is not null) way.Enabled = true;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Get<Hero>() is not null) Leave();
    }

    public void Leave() => Run(LeaveSteps());

    IEnumerator<Wait?> LeaveSteps()
    {
        curtain?.PlayBack();
        yield return Wait.RealSeconds(curtain?.length ?? 0);
        if (IsFromLobby) LobbyScene.ChangeToLobbyScene();
        else
        {
            // The next fight brings templates of its own, and the copies of this one's would never be taken again.
            MonoObjectPool.ClearPoolByType(MonoObjectPool.EPoolDeleteTime.Delete_Optimized);
            Scenes.Load(Scenes.Active.Name);
        }
    }
}
