namespace Velmora.Engine;

/// <summary>Banks of mist along both sides of a stage. They drift, and lie below figures and marks.</summary>
[ContentKind]
public struct MistBanks
{
    /// <summary>How strong the mist is, from 0 to 1; 0 = there is none.</summary>
    [Authored] public float strength;

    /// <summary>Units from the middle of the stage to the banks at each side.</summary>
    [Authored] public float side;

    /// <summary>Units from the middle of the stage to the first bank, and to the last.</summary>
    [Authored] public float end;
}
