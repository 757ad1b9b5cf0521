using Velmora.Battle;
using Velmora.Data;
using Velmora.Stage;

namespace Velmora.Practice;

/// <summary>
/// A fight without a run: any hero, abilities and pet against any foes on any stage plan.
/// Developers play it in the scene "Range"; tests and figures play the same fight without a window.
/// </summary>
public sealed partial class BattleRange : BattleScene
{
    /// <summary>The stages that can be fought on: each a map with its scenery and obstacles.</summary>
    [Authored] public List<SceneObject> stages = [];

    [Authored] public RangeHud hud = null!;

    SceneObject? map;

    /// <summary>Raised when a hero has entered with all his skills.</summary>
    public event Action<Unit>? HeroAdded;

    static GameInfoManager Tables => GameInfoManager.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        DamageTextController.CreateIfMissing();
        Hud = hud;
        Tables.Init();
        Tables.LoadAll();
    }

    /// <summary>Clears the field and sets up a stage. All that follows repeats exactly for the same seed.</summary>
    public void Begin(string stageName, int seed)
    {
        var stage = stages.Find(one => one.Name == stageName)
            ?? throw new ArgumentException($"The range has no stage \"{stageName}\"");
        Clear();
        if (map?.Name != stageName) SetUp(stage);
        Chance.Seed(seed);
        Clock.AlignPhysics();
    }

    void SetUp(SceneObject stage)
    {
        map.DestroyNow();
        map = new(stage.Name);
        StageFence.Build(stage.Copy(map));
        map.Add<BattleMap>().Init();
    }

    /// <summary>Removes all units and everything that their skills have left.</summary>
    public void Clear()
    {
        foreach (var unit in Entity.activeEntities.ToArray()) unit.LeaveScene();
        BattleObject.DestroyAll();
        FXHandler.DestroyAll();
        ClearFeedback();
        GameTimeManager.Instance.RemoveAll();
        Rule = null;
        ShowsBoss = false;
    }

    /// <summary>Adds the player's hero in his first costume, with all his skills.</summary>
    public Unit AddHero(EHeroType heroType, Vector3 position, int level = 0)
    {
        var row = Tables.unit.table.Find((long)heroType) ?? throw new ArgumentException($"There is no hero {heroType}");
        var hero = UnitFactory.Hero(row, Tables.unit.table_Avatar.Find(row.DefaultAvatar)!, position);
        hero.statLv = level;
        hero.destorySceneObject = false;
        myUnit = hero;
        hero.Init();

        int slot = EntitySkillManager.ACTIVE_SKILL_START_INDEX;
        foreach (var ability in Tables.ability.GetActiveSkill(heroType).OrderBy(skill => skill.openLevel))
            if (ability.LoadAsset<BattleSkillAsset>() is { } skill)
                hero.skillManager.SetSkill(slot++, skill, ability.ID);
        hud.SetPlayer(hero, row);
        HeroAdded?.Invoke(hero);
        return hero;
    }

    /// <summary>Adds a pet of the lowest grade beside the hero.</summary>
    public Unit AddPet(PetInfo pet, Unit hero) =>
        UnitFactory.Pet(pet, hero, pet.BaseStatRatio,
            BattleMap.GetNearValidPosition(hero.Position + 2 * Vector3.UnitX));

    /// <param name="statName">As in "monster_goblin": a foe's template is named after its stat row.</param>
    public Unit AddFoe(string statName, Vector3 position)
    {
        var template = ResourceManager.LoadOrCache<SceneObject>(UnitFactory.FoePath(statName), true)
            ?? throw new ArgumentException($"There is no foe \"{statName}\"");
        var foe = UnitFactory.Place(template, BattleMap.GetNearValidPosition(position));
        foe.Placement.Yaw = 180;
        foe.Init();
        return foe;
    }

    /// <param name="assetName">The name of its asset's file; "ability_" may be left out, as in "burning".</param>
    public static AbilityInfo FindAbility(string assetName) =>
        Tables.ability.table.GetCurrent().Values.FirstOrDefault(row =>
            row.AssetPath.EndsWith($"/{assetName}") || row.AssetPath.EndsWith($"/ability_{assetName}"))
        ?? throw new ArgumentException($"No ability has the asset \"{assetName}\"");

    /// <param name="level">0 = one above the unit's present one.</param>
    public static void Give(Entity unit, AbilityInfo ability, int level = 0)
    {
        if (ability.LoadAsset<SkillAssetRoot>() is { } asset) UnitFactory.GiveAbility(unit, asset, level);
    }
}
