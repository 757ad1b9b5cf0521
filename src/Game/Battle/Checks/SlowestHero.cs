using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// The hero for whom it is hardest to walk out of a mark: as slow as the slowest of all, and as wide as the widest.
/// </summary>
/// <param name="Speed">Units a second, before any bonus.</param>
readonly record struct SlowestHero(float Speed, float Radius)
{
    static readonly PerRun<SlowestHero?> found = new();

    public static SlowestHero Instance => found.Value ??= Find();

    static SlowestHero Find()
    {
        var heroes = GameInfoManager.Instance.unit;
        return new(
            heroes.table.GetCurrent().Values.Min(SpeedOf),
            heroes.table_Avatar.GetCurrent().Values.Max(RadiusOf));
    }

    static float SpeedOf(UnitInfo hero) =>
        EntityStatManager.MoveSpeedOf(GameInfoManager.Instance.unitStat.FindByStringKey($"{hero.HeroType}")!);

    static float RadiusOf(AvatarInfo costume) =>
        UnitCheck.RadiusOf(Assets.Load<SceneObject>(costume.unitInfo!.HeroPath + costume.AvatarPath)!);
}
