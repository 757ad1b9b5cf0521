namespace Velmora.Battle;

/// <summary>Names a follow-up skill. The script never fires it: the unit's state reserves and starts it.</summary>
[ContentKind]
public sealed class TimeScript_Combo
{
    [Authored] public ComboInfo comboInfo = null!;
}
