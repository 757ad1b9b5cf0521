namespace Velmora.GameData.Balance;

/// <summary>
/// How the dodging bot fares in an arena, scaled to a first stage and the reference hero.
/// </summary>
/// <param name="Fights">The number of fights on which the figures rest.</param>
/// <param name="Harm">The part of his health that the hero loses in a second.</param>
/// <param name="Mended">The part of his health that hearts, cards and gear give back in the whole stage.</param>
sealed record MeasuredFight(string Arena, int Fights, float Seconds, float Harm, float Mended)
{
    /// <summary>The rating of the reference hero, who has played one or two chapters.</summary>
    const float Damage = 500, Health = 2500;

    /// <summary>
    /// How the length of a stage and of a boss fight follows the foes' health.
    /// Most of a stage's time goes into waves and walking, so it follows less.
    /// </summary>
    const float StageExponent = 0.5f, BossExponent = 0.87f;

    /// <summary>
    /// How the harm in a second follows the foes' health: foes who stand
    /// longer are also more at a time, and bosses get to their worst moves.
    /// </summary>
    const float HarmExponent = 0.45f;

    /// <summary>
    /// How the harm follows the hero's health: heroes with more of it
    /// also have more abilities on their gear, which guard them besides.
    /// </summary>
    const float HealthExponent = 1.1f;

    /// <summary>What the cards of each stage leave of a fight's length, and of the harm in a second.</summary>
    const float CardsShorten = 0.97f, CardsGuard = 0.925f;

    /// <summary>By how much a stage is longer for this hero, and each of its seconds more harmful.</summary>
    /// <param name="no">The stage's number in its chapter, from 0 on.</param>
    public static (float Length, float Harm) Scale(Rating hero, StageInfo stage, int no)
    {
        var (health, attack, exponent) = stage.StageType == EStageType.eBoss
            ? (stage.Boss_HP_Multiple, stage.Boss_ATK_Multiple, BossExponent)
            : (stage.HP_Multiple, stage.ATK_Multiple, StageExponent);
        float toughness = health * Damage / hero.Damage, frailty = MathF.Pow(Health / hero.Health, HealthExponent);
        return (
            MathF.Pow(toughness, exponent) * MathF.Pow(CardsShorten, no),
            MathF.Pow(toughness, HarmExponent) * attack * frailty * MathF.Pow(CardsGuard, no));
    }
}
