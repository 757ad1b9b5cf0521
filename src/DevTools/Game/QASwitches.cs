/*
 * Shows the settings of both sides as six toggles and writes each change back at once. On start
 * each toggle is filled from its setting, then gets a listener that stores the new value and saves
 * the settings.
 */
namespace Velmora.DevTools;

/// <summary>Edits what each side's units may do on their own. The choice is kept for the next start.</summary>
public sealed class QASwitches : Component
{
    [Authored] public Toggle playerMove = null!, playerSkill = null!, playerBaseAttack = null!;
    [Authored] public Toggle monsterMove = null!, monsterSkill = null!, monsterBaseAttack = null!;

    protected override void OnStarted()
    {
        var settings = QASetting.Instance.settings;
        BindSide(settings.Player, playerMove, playerSkill, playerBaseAttack);
        BindSide(settings.Monster, monsterMove, monsterSkill, monsterBaseAttack);
    }

    static void BindSide(QASetting.EntitySetting side, Toggle move, Toggle skill, Toggle baseAttack)
    {
        Bind(move, side.Move, on => side.Move = on);
        Bind(skill, side.Skill, on => side.Skill = on);
        Bind(baseAttack, side.BaseAttack, on => side.BaseAttack = on);
    }

    static void Bind(Toggle toggle, bool isOn, Action<bool> set)
    {
        // Set before the listener is added, so that filling in the toggles does not itself trigger
        // a save.
        toggle.Value = isOn;
        toggle.Changed.Listen(on =>
        {
            set(on);
            QASetting.Instance.Save();
        });
    }
}
