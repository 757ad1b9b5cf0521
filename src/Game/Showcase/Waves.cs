namespace Velmora.Showcase;

/// <summary>Sends wave after wave at the hero, and opens the gate behind the last one.</summary>
public sealed class Waves : Component
{
    /// <summary>Game speed while a boss falls, and the game seconds that it lasts.</summary>
    const float SlowMotion = 0.25f, SlowTime = 0.35f;

    [Authored] public List<Wave> waves = [];

    /// <summary>Seconds between a wave's end and the next one, and in which newcomers arrive.</summary>
    [Authored] public float pause = 1.2f, arrival = 0.7f;

    /// <summary>Foes come from this part of the ground: half width, then the nearest and the farthest of its rows.</summary>
    [Authored] public Vector3 from = new(4, 2, 7);

    [Authored] public SceneObject? arriveEffect;
    [Authored] public Banner banner = null!;
    [Authored] public HealthBar bossBar = null!;
    [Authored] public Gate gate = null!;
    [Authored] public AudioInstance? clearSound, failSound, warnSound;

    protected override void OnStarted() => Run(Play());
    protected override void OnDisabled() => Clock.TimeFactor = 1;

    IEnumerator<Wait?> Play()
    {
        foreach (var wave in waves)
        {
            yield return Wait.Seconds(pause);
            if (wave.music != "") AudioSystem.Instance?.PlayMusic(wave.music, immediate: false);
            bool isBoss = wave.boss != "";
            if (isBoss) yield return Run(Announce(wave));
            for (int i = 0; i < wave.foes.Count; i++) Run(Arrive(wave, i));
            yield return Wait.Seconds(arrival + 0.2f);
            while (Anybody() && IsHeroUp) yield return null;
            if (!IsHeroUp) break;
            if (isBoss) yield return Run(Admire());
        }
        yield return Run(IsHeroUp ? Win() : Lose());
    }

    IEnumerator<Wait?> Announce(Wave wave)
    {
        banner.Show(wave.boss);
        AudioSystem.PlayAudio(warnSound);
        yield return Wait.Seconds(pause);
    }

    /// <summary>A great one falls slowly.</summary>
    static IEnumerator<Wait?> Admire()
    {
        Clock.TimeFactor = SlowMotion;
        yield return Wait.Seconds(SlowTime);
        Clock.TimeFactor = 1;
        yield return Wait.Seconds(1.5f);
    }

    IEnumerator<Wait?> Win()
    {
        AudioSystem.Instance?.PlayMusic("", immediate: false);
        AudioSystem.PlayAudio(clearSound);
        banner.Show("Showcase_Clear");
        Hero.Present?.Cheer();
        yield return Wait.Seconds(1.5f);
        gate.Open();
    }

    IEnumerator<Wait?> Lose()
    {
        AudioSystem.Instance?.PlayMusic("", immediate: false);
        AudioSystem.PlayAudio(failSound);
        banner.Show("Showcase_Again");
        yield return Wait.Seconds(2.5f);
        gate.Leave();
    }

    static bool IsHeroUp => Hero.Present is { Fighter.IsAlive: true };

    static bool Anybody()
    {
        foreach (var foe in Foe.All) if (foe.Fighter.IsAlive) return true;
        return false;
    }

    /// <summary>Side by side, so that nobody arrives in another one.</summary>
    Vector3 PlaceOf(int number, int count)
    {
        float slot = 2 * from.X / count;
        return new(-from.X + slot * (number + Chance.Between(0.3f, 0.7f)), 0, Chance.Between(from.Y, from.Z));
    }

    IEnumerator<Wait?> Arrive(Wave wave, int number)
    {
        bool isBoss = wave.boss != "";
        var place = Navigation.NearestFree(isBoss ? new(0, 0, (from.Y + from.Z) / 2) : PlaceOf(number, wave.foes.Count));
        arriveEffect.Play(place);
        yield return Wait.Seconds(arrival);
        var foe = wave.foes[number].Spawn(place, Angles.FromYaw(180))!;
        if (!isBoss) yield break;
        FollowCamera.Present?.Visit(foe, 2);
        bossBar.Watch(foe.Fighter, wave.boss);
    }
}
