namespace Velmora.Play.Tests;

/// <summary>A hero in a run without a battle, so that the ability panel can be tried by itself.</summary>
sealed class PanelHero : IAbilityTaker
{
    public IReadOnlyList<AbilityInfo> Abilities { get; init; } = [.. Of(EHeroType.eQuessa), .. Of(EHeroType.eCommon)];
    public float hpRate { get; init; } = 1;
    public float BaseHP => 5120;

    public static StagePlayData Run => GameDataManager.Instance.data.playData;
    public static List<long> Taken => Run.stageData.newAbility;

    public static List<AbilityInfo> Rows(params long[] ids) => [.. ids.Select(id => Table.Get(id)!)];
    public static List<AbilityInfo> Of(EHeroType owner) => Table.FindAllAbilities(owner)!.FindAll(row => row.IsAbility);

    static AbilityInfoManager Table => GameInfoManager.Instance.ability;

    public void Take(AbilityInfo row, bool isShown) => Taken.Add(row.ID);

    /// <summary>Starts his run and opens the HUD; its ability panel is still closed.</summary>
    public Velmora_AbilitySelect Enter(int level = 2, params long[] owned)
    {
        Run.stage = 1;
        Run.startData.DungeonType = DungeonType.WORLD;
        Run.historyData.abilityIDs = [.. owned];
        Run.stageData = new() { rogueLikeLevel = level };
        Run.stageStartData.randomAbility = new(7);
        var hud = UISystem.Instance.Show<Velmora_HUD>()!;
        hud.mainCanvas.Active = false;
        hud.abilitySelect.taker = this;
        return hud.abilitySelect;
    }
}
