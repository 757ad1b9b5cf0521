namespace Velmora.Core;

/// <summary>The game's state of one mixer group: volume, mute, ducking and burst limit.</summary>
/// <param name="pauseEnable">Sounds of the group pause with the game.</param>
/// <param name="mostInBurst">The most sounds that may start within <see cref="Burst"/> seconds.</param>
sealed class MixerGroup(string name, bool pauseEnable = false, int mostInBurst = int.MaxValue)
{
    const double Burst = 0.1;
    const float Floor = 0.0001f;

    readonly string parameter = name + "_Volume";
    double burstBegan = double.NegativeInfinity;
    int inBurst;

    public string Name => name;
    public bool PauseEnable => pauseEnable;
    public bool Mute { get; set; }
    public float Volume { get; set => field = value.Held(Floor, 1); } = 1;

    /// <summary>The factor of the volume while an important sound plays; 1 = as usual.</summary>
    public float Ducking { get; set; } = 1;

    /// <summary>Whether the group can be heard.</summary>
    public bool NeedPlay => !Mute && Volume > Floor;

    public void Apply() =>
        Engine.Audio.Mixer.Set(parameter, Mute ? -80 : 20 * MathF.Log10(MathF.Max(Floor, Volume * Ducking)));

    public bool TakesAnother()
    {
        if (Clock.RealTime - burstBegan >= Burst)
        {
            burstBegan = Clock.RealTime;
            inBurst = 0;
        }
        return ++inBurst <= mostInBurst;
    }
}
