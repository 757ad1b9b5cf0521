namespace Velmora.Core;

/// <summary>What the game keeps of a group of the mixer.</summary>
/// <param name="pauseEnable">Its sounds stop with the game.</param>
/// <param name="mostInBurst">So many of its sounds may begin within <see cref="Burst"/>: more only blur.</param>
sealed class MixerGroup(string name, bool pauseEnable = false, int mostInBurst = int.MaxValue)
{
    const double Burst = 0.1;
    const float Floor = 0.0001f;

    double burstBegan = double.NegativeInfinity;
    int inBurst;

    public string Name => name;
    public bool PauseEnable => pauseEnable;
    public bool Mute { get; set; }
    public float Volume { get; set => field = value.Held(Floor, 1); } = 1;

    /// <summary>Part of the loudness that is left while something more important sounds.</summary>
    public float Room { get; set; } = 1;

    /// <summary>It would be heard.</summary>
    public bool NeedPlay => !Mute && Volume > Floor;

    public void Apply() => Engine.Audio.Mixer.Set(name + "_Volume", Mute ? -80 : 20 * MathF.Log10(MathF.Max(Floor, Volume * Room)));

    public bool TakesAnother()
    {
        if (Clock.RealTime - burstBegan >= Burst) (burstBegan, inBurst) = (Clock.RealTime, 0);
        return ++inBurst <= mostInBurst;
    }
}
