namespace Velmora.Battle;

/// <summary>
/// On a unit's model: shakes it for a moment. Only the picture moves, never the body that shots aim at.
/// Enabled only while it shakes.
/// </summary>
public sealed class EntityShake : Component
{
    [Authored] public ShakeBase shakeBase = new();

    ModelRenderer? model;

    protected override void OnCreated() => model = Object.Get<ModelRenderer>();

    public void Shake()
    {
        shakeBase.lastShakeTime = Clock.GameTime;
        shakeBase.randomShift = (2 * Random.Shared.NextSingle() - 1) * MathF.PI;
        Enabled = true;
    }

    protected override void OnFrame()
    {
        model?.DrawnShift = shakeBase.GetCurForce();
        Enabled = shakeBase.IsShakeTime();
    }
}
