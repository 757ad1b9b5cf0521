/*
 * Starts the sound at the script's placement and returns true, so the script's other due steps
 * need not wait.
 */
namespace Velmora.Battle;

/// <summary>Plays a sound.</summary>
[ContentKind]
public sealed class TimeScript_SpawnSound : TimeScriptBase
{
    [Authored, PlaysOnce] public AudioInstance sound = null!;

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        AudioSystem.PlayAudio(sound, script.transform);
        return true;
    }
}
