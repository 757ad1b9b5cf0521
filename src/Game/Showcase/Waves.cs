using Velmora.Net;
using Velmora.Screens;

namespace Velmora.Showcase;

/// <summary>Who comes together.</summary>
[ContentKind]
public sealed class Wave
{
    [Authored] public List<Foe> foes = [];

    /// <summary>Written across the picture before they come; none for usual ones.</summary>
    [Authored] public string title = "";

    /// <summary>Path of the music that begins with them; none lets the old one go on.</summary>
    [Authored] public string music = "";
}

/// <summary>Sends wave after wave at the hero, and opens the gate behind the last one.</summary>
public sealed class Waves : Component
{
    [Authored] public List<Wave> waves = [];

    /// <summary>Seconds between a wave's end and the next one, and in which newcomers arrive.</summary>
    [Authored] public float pause = 1.2f, arrival = 0.5f;

    /// <summary>Foes come from this part of the ground: middle, half width, half depth.</summary>
    [Authored] public Vector3 from = new(3.5f, 4.2f, 3);

    [Authored] public SceneObject? arriveEffect;
    [Authored] public Banner? banner;
    [Authored] public StageScenery? scenery;
    [Authored] public AudioInstance? clearSound, failSound, gateSound, warnSound;

    protected override void OnStarted() => Run(Play());

    IEnumerator<Wait?> Play()
    {
        foreach (var wave in waves)
        {
            yield return Wait.Seconds(pause);
            if (wave.title != "")
            {
                banner?.Show(wave.title);
                AudioSystem.PlayAudio(warnSound);
                yield return Wait.Seconds(pause);
            }
            if (wave.music != "") AudioSystem.Instance?.PlayMusic(wave.music, immediate: false);
            foreach (var foe in wave.foes) Run(Arrive(foe));
            yield return Wait.Seconds(arrival + 0.2f);
            while (Anybody() && IsHeroUp) yield return null;
            if (!IsHeroUp) break;
        }
        AudioSystem.PlayAudio(IsHeroUp ? clearSound : failSound);
        banner?.Show(IsHeroUp ? "Stage clear!" : "Once more…");
        yield return Wait.Seconds(1.5f);
        if (IsHeroUp)
        {
            AudioSystem.PlayAudio(gateSound, scenery?.Placement);
            scenery?.Show("gate_door", false);
        }
        yield return Wait.Seconds(4);
        // Who came from the lobby goes back there.
        if (ClientSession.HasInstance() && ClientSession.Instance.IsReadyForStart) Velmora_Lobby.ChangeToLobbyScene(); else Scenes.Load(Scenes.Active.Name);
    }

    static bool IsHeroUp => Hero.Present is { Fighter.IsAlive: true };

    static bool Anybody()
    {
        foreach (var foe in Foe.All) if (foe.Fighter.IsAlive) return true;
        return false;
    }

    IEnumerator<Wait?> Arrive(Foe foe)
    {
        var place = Navigation.NearestFree(new(Chance.Between(-from.X, from.X), 0, from.Y + Chance.Between(-from.Z, from.Z)));
        arriveEffect.Spawn(place);
        yield return Wait.Seconds(arrival);
        foe.Spawn(place, Angles.FromYaw(180));
    }
}
