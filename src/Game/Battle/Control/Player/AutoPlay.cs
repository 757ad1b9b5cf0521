using Velmora.Account;
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>In the endless boss battle the hero seeks foes and casts by himself while there is no input.</summary>
public sealed class AutoPlay(Entity owner)
{
    /// <summary>The key under which the setting "walk by yourself" is stored on this device.</summary>
    public const string AutoMoveKey = "InfiniteSetting_AutoMove";

    /// <summary>Real seconds after the player's last input until the auto play takes over.</summary>
    const float Patience = 3;

    /// <summary>The distance at which the hero notices foes while he plays by himself: all over the stage.</summary>
    const float SeekDistance = 30;

    readonly List<long> allowedSkills = [];
    (long ID, string Key)[]? activeSkills;

    public static bool IsEndlessBattle => GameDataManager.Instance.data.playData.bossInfiniteBattle;

    public static bool IsEnableAutoMove => IsOn(AutoMoveKey);

    /// <summary>The key under which the setting "cast this skill by yourself" is stored on this device.</summary>
    public static string SkillKey(long abilityID) => $"InfiniteSetting_Skill-{abilityID}";

    /// <summary>A setting is on until the player switches it off.</summary>
    public static bool IsOn(string key) => Preferences.GetNumber(key, 1) == 1;

    internal void UpdateInfiniteDungeonMove(double secondsSinceInput, bool isStickShown)
    {
        if (!IsEndlessBattle) return;
        bool isLeftAlone = secondsSinceInput >= Patience;
        owner.statManager.forceAggroDistance = isLeftAlone && IsEnableAutoMove ? SeekDistance : 0;
        owner.aggroComp?.UpdateAggroRadius();

        if (isLeftAlone) ReadAllowedSkills();
        owner.skillManager.autoSkill = isLeftAlone && !isStickShown && allowedSkills.Count > 0;
    }

    /// <summary>Reads the settings anew in every frame, since the player can change them during the fight.</summary>
    void ReadAllowedSkills()
    {
        allowedSkills.Clear();
        foreach (var (id, key) in activeSkills ??= FindActiveSkills())
            if (IsOn(key)) allowedSkills.Add(id);
        owner.skillManager.SetAutoSkillList(allowedSkills);
    }

    (long, string)[] FindActiveSkills()
    {
        var hero = owner.Object.Get<EntityAbilityList>()?.heroType ?? GameDataManager.Instance.currentHeroType;
        return [.. GameInfoManager.Instance.ability.GetActiveSkill(hero).Select(row => (row.ID, SkillKey(row.ID)))];
    }
}
