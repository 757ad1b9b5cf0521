namespace Velmora.Battle;

/// <summary>On a unit's model: shows its tint, and its flash when it is hit. Enabled only while it flashes.</summary>
public sealed class EntityColorApplier : Component
{
    const float RimTime = 0.4f, RimStrength = 3;

    static readonly Colour noTint = new(1, 1, 1, 0);

    /// <summary>The name of the colour in the model's materials that takes the tint.</summary>
    [Authored] public string propertyName = "_Overlay";

    /// <summary>The tint also colours the models below this object.</summary>
    [Authored] public bool allChild = true;

    /// <summary>The colour that covers the whole figure at the moment of a hit.</summary>
    [Authored] public Colour flash = new(1, 1, 1, 0.75f);

    /// <summary>
    /// Seconds until the flash has given way to the tint. Keep
    /// it short on foes, so that it never hides their red flush.
    /// </summary>
    [Authored] public float flashTime = 0.12f;

    List<ModelRenderer> renderers = [];
    Colour tint = noTint;
    float lastDamageTime = float.MaxValue;

    /// <summary>The colour that lies over the figure at this moment.</summary>
    public Colour Shown
    {
        get
        {
            float faded = MathF.Pow(Math.Min(1, lastDamageTime / flashTime), 2);
            return flash.Toward(tint.A > 0 || faded == 1 ? tint : flash with { A = 0 }, faded);
        }
    }

    public void Init()
    {
        renderers = Object.GetAllBelow<ModelRenderer>();
        if (!allChild) renderers.RemoveAll(renderer => renderer.Object != Object);
        Enabled = false;
    }

    public void OnColorChange(Colour color, bool defaultColor)
    {
        tint = defaultColor ? noTint : color;
        Write();
    }

    public void OnDamage()
    {
        lastDamageTime = 0;
        Enabled = true;
        Write();
    }

    protected override void OnFrame()
    {
        lastDamageTime += Clock.FrameTime;
        Write();
        Enabled = lastDamageTime < Math.Max(RimTime, flashTime);
    }

    void Write()
    {
        float rim = Math.Max(0, 1 - lastDamageTime / RimTime) * RimStrength;
        foreach (var renderer in renderers)
        {
            renderer.Set(propertyName, Shown);
            renderer.Set("_DamageRim", rim);
        }
    }
}
