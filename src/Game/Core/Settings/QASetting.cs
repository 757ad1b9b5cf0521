namespace Velmora.Core;

/// <summary>Switches for testers, kept from run to run in the preferences.</summary>
public sealed class QASetting
{
    const string Key = "QASetting";

    public sealed class SettingValues
    {
        public EntitySetting Monster = new(), Player = new();
        public bool AutoNextStage, AutoPlay;
        public float AutoNextStageAtkRatio = 10000, AutoPlayTimeScale = 3;
        public bool ShowDPS;

        /// <param name="isPlayer">The player's own units. If not, the monsters.</param>
        public EntitySetting GetEntitySetting(bool isPlayer) => isPlayer ? Player : Monster;
    }

    /// <summary>What the units of one side may do.</summary>
    public sealed class EntitySetting
    {
        public bool Enable = true, Move = true, Skill = true, BaseAttack = true, HitDamage = true, Die = true,
            PauseSkill, PauseBaseAttack;

        public bool IsMoveEnable() => Enable && Move;
        public bool IsSkillEnable() => Enable && Skill;
        public bool IsBaseAttackEnable() => Enable && BaseAttack;
        public bool IsHitDamageEnable() => Enable && HitDamage;
        public bool IsDieEnable() => Enable && Die;
        public bool PauseOnSkill() => Enable && PauseSkill;
        public bool PauseOnBaseAttack() => Enable && PauseBaseAttack;
    }

    /// <summary>
    /// The switches count. Only the developers' program sets this; in
    /// all others the defaults hold, whatever the preference says.
    /// </summary>
    public static ref bool IsInUse => ref isInUse.Value;
    static readonly PerRun<bool> isInUse = new();

    public static QASetting Instance => ofRun.Value;
    static readonly PerRun<QASetting> ofRun = new(() => new());

    SettingValues? _settings;

    public SettingValues settings => _settings ??= Read();

    static SettingValues Read()
    {
        if (!IsInUse || Preferences.GetText(Key) is not { Length: > 0 } text) return new();
        try { return Json.Read<SettingValues>(text) ?? new(); }
        catch (System.Text.Json.JsonException e)
        {
            Debug.LogError($"The preference {Key} is broken, its defaults hold: {e.Message}");
            return new();
        }
    }

    public void Save()
    {
        if (_settings is null) return;
        Preferences.Set(Key, Json.Write(_settings));
        Preferences.Flush();
    }

    /// <summary>Sets all switches back to their defaults.</summary>
    public void Reset()
    {
        _settings = null;
        Preferences.Set(Key, "");
        Preferences.Flush();
    }
}
