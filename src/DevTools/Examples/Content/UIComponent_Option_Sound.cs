namespace Velmora.DevTools;

/// <summary>The row of one mixer group. Its object is named after the group.</summary>
public sealed class UIComponent_Option_Sound : Component
{
    /// <summary>The toggle that is on while the mixer group is heard.</summary>
    [Authored] public Toggle mute = null!;
    [Authored] public Slider volume = null!;

    public ContentEvent<bool> onMuteChange { get => mute.Changed; set => mute.Changed = value; }
    public ContentEvent<float> onVolumeChanged { get => volume.Changed; set => volume.Changed = value; }

    public void SetUserOption()
    {
        Selection.Select(mute.Object);
        volume.Value = 1;
    }
}
