namespace Velmora.DevTools;

/// <summary>Shows a crowd of cheap effects, or of costly ones, to compare what they take to move and draw.</summary>
public sealed class ParticleBatchingExample : Component, IChecked
{
    const int EffectCount = 100;
    const float Lifetime = 1;

    [Authored] public SceneObject[] templateOptimized = [], templateNonOptimized = [];
    [Authored] public Button btnOptimized = null!, btnNonOptimized = null!;

    /// <summary>The parent of the effects. They appear 1 to 5 units from it along each axis.</summary>
    [Authored] public SceneObject particleWorldPosition = null!;

    protected override void OnStarted()
    {
        btnOptimized.Click.Listen(() => Spawn(templateOptimized));
        btnNonOptimized.Click.Listen(() => Spawn(templateNonOptimized));
    }

    void Spawn(SceneObject[] templates)
    {
        for (int i = 0; i < EffectCount; i++)
        {
            var effect = templates[Chance.Between(0, templates.Length)].CopyAsleep(particleWorldPosition);
            effect.Placement.LocalPosition = new(AnyOffset(), AnyOffset(), AnyOffset());
            effect.Active = true;
            effect.Destroy(Lifetime);
        }
    }

    static float AnyOffset() => Chance.Between(1f, 5f);

    public IEnumerable<string> FindMistakes()
    {
        if (templateOptimized is []) yield return $"{nameof(templateOptimized)} needs an effect";
        if (templateNonOptimized is []) yield return $"{nameof(templateNonOptimized)} needs an effect";
    }
}
