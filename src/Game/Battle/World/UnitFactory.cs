using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Puts heroes, pets and monsters together from their templates and table rows.</summary>
public static class UnitFactory
{
    /// <summary>The factor by which a pet walks faster than its hero, by its stat for speed.</summary>
    const float PetHaste = 1.5f;

    /// <param name="statName">
    /// The key of the foe's stats, as in "monster_goblin". Its template has the same name.
    /// </param>
    public static string FoePath(string statName) => $"entity_monster/units/{statName}";

    /// <summary>Makes a hero in a costume, not yet initialised: the caller may still set his level and items.</summary>
    public static Unit Hero(UnitInfo hero, AvatarInfo avatar, Vector3 position)
    {
        var unit = Asleep(hero.LoadAsset(), hero.HeroPath + hero.PrefabName, position);
        avatar.LoadAsset()?.Copy(unit.Object);
        unit.Object.Active = true;
        return unit;
    }

    /// <summary>Makes any unit that carries its own model, not yet initialised.</summary>
    public static Unit Place(SceneObject template, Vector3 position, int team = 0)
    {
        var unit = Asleep(template, template.Name, position);
        unit.team = team;
        unit.Object.Active = true;
        return unit;
    }

    /// <summary>Makes the hero's pet, ready to fight with that share of his stats.</summary>
    public static Unit Pet(PetInfo pet, Unit hero, float statRatio, Vector3 position)
    {
        var unit = Asleep(pet.LoadAsset(), pet.PetPath + pet.UnitPrefab, position);
        unit.entityType = EntityType.ePet;
        unit.entityOwner = hero;
        unit.parentUID = hero.uid;
        unit.team = hero.team;
        unit.Object.Active = true;
        unit.Init();
        unit.ChangeScale(pet.Scale, immediate: true);
        TakeOwnersStats(unit, hero, statRatio);
        unit.statManager.baseStat.moveSpeed = MathF.Round(hero.statManager.finalStat.moveSpeed * PetHaste);
        EntityPlayerIndicator.AttachTo(unit);
        return unit;
    }

    /// <summary>Makes an initialised unit a pet: it has a share of its owner's stats, and no body to hit.</summary>
    public static void TakeOwnersStats(Entity pet, Entity owner, float statRatio)
    {
        var stats = pet.statManager;
        stats.baseStat.Reset();
        stats.baseStat.Add(owner.statManager.finalStat, statRatio);
        stats.SetHP(stats.MaxHP);
        pet.boneTransform?.SetEnableCollider(false);

        // The stats are summed again at the next reading, so that the caller may still change single ones.
        stats.baseStat.dirty = true;
    }

    /// <summary>
    /// Gives the unit an ability. A passive is set to that level, 0 = one above its present one; a skill is run once.
    /// </summary>
    public static void GiveAbility(Entity unit, SkillAssetRoot ability, int level = 0)
    {
        if (ability is PassiveSkillAsset passive) GivePassive(unit, passive, level);
        if (ability is not BattleSkillAsset asset) return;
        using var use = SkillUseData.Borrow(unit, ESkillType.eActive, asset.skill, asset);
        unit.skillManager.ExcuteExtraRunner(use, bExternalTimeScript: false);
    }

    /// <summary>Gives the unit a passive. Health rises as much as its maximum, and never stays above it.</summary>
    static void GivePassive(Entity unit, PassiveSkillAsset passive, int level)
    {
        var skills = unit.skillManager;
        var stats = unit.statManager;
        float maxBefore = stats.MaxHP;
        skills.SetPassiveSkill(passive, level > 0 ? level : skills.GetSkillLevel(passive) + 1);

        if (stats.MaxHP > maxBefore) unit.ChangeHP(stats.MaxHP - maxBefore, unit);
        else if (stats.hp > stats.MaxHP) stats.SetHP(stats.MaxHP);
    }

    static Unit Asleep(SceneObject? template, string path, Vector3 position)
    {
        var unit = template?.CopyAsleep().Get<Unit>()
            ?? throw new InvalidDataException($"{path} is no unit's template");
        unit.Position = position;
        return unit;
    }
}
