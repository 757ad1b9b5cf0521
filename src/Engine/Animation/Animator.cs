namespace Velmora.Engine;

/// <summary>
/// Plays the states of its data: movements of a figure, written fields, calls in between.
/// For code a state changes at one instant; blending is only seen.
/// </summary>
public sealed class Animator : Component
{
    [Authored] public AnimatorData? data;

    /// <summary>The figure whose movements the states play.</summary>
    [Authored] public ModelData? model;

    /// <summary>Runs on while the game stands still, as windows do.</summary>
    [Authored] public bool realTime;

    /// <summary>Goes on where it was when its object wakes again; else it starts over.</summary>
    [Authored] public bool keep;

    /// <summary>Playback speed; 0 freezes.</summary>
    public float Speed { get; set; } = 1;

    // ---- driving ----

    /// <summary>Changes the state inside this call, also to the one that already runs. An unknown name changes nothing.</summary>
    /// <param name="from">Where in the state to begin, 0 to 1.</param>
    public void Play(string state, int layer = 0, float from = 0) => throw new NotImplementedException();

    /// <summary>Takes transitions and moves time at once, whatever the playback speed.</summary>
    public void Advance(float seconds) => throw new NotImplementedException();

    public void SetBool(string parameter, bool value) => SetFloat(parameter, value ? 1 : 0);
    public void SetTrigger(string parameter) => SetFloat(parameter, 1);
    public void ResetTrigger(string parameter) => SetFloat(parameter, 0);
    public void SetFloat(string parameter, float value) => throw new NotImplementedException();

    public bool GetBool(string parameter) => GetFloat(parameter) > 0;
    public float GetFloat(string parameter) => throw new NotImplementedException();
    public bool HasParameter(string parameter) => throw new NotImplementedException();

    // ---- reading ----

    /// <summary>What a layer is doing.</summary>
    public StateReading State(int layer = 0) => throw new NotImplementedException();
    public bool HasState(string state, int layer = 0) => throw new NotImplementedException();

    /// <summary>The first settings of that class on the running state.</summary>
    public T? Settings<T>(int layer = 0) where T : StateSettings => throw new NotImplementedException();

    /// <summary>−1 when there is none of that name.</summary>
    public int LayerIndex(string layer) => throw new NotImplementedException();
    public float GetWeight(int layer) => throw new NotImplementedException();
    public void SetWeight(int layer, float weight) => throw new NotImplementedException();

    // ---- bones ----

    public bool IsHumanoid => throw new NotImplementedException();

    /// <summary>An object that follows the bone: trails, shots and bars hang there. None when the figure lacks it.</summary>
    public Placement? Bone(string name) => throw new NotImplementedException();

    /// <summary>The same by the number of a human bone, 0 to 54.</summary>
    public Placement? HumanBone(int number) => throw new NotImplementedException();
}
