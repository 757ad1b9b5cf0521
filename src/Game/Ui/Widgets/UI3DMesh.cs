namespace Velmora.Ui;

/// <summary>Shows a model among the widgets of a window: a thing as it is, a figure in the pose that an animator on the same object gives it.</summary>
public sealed class UI3DMesh : ModelPicture
{
    /// <summary>What it shows.</summary>
    [Authored] public ModelData? TheMesh;

    /// <summary>A skin of a figure or the name of a piece; none: the model as it is.</summary>
    [Authored] public string skin = "";

    /// <summary>Has the colours; without one nothing is seen.</summary>
    [Authored] public Material? material;

    ModelRenderer? shown;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ResetData();
    }

    /// <summary>For code that has given it another model.</summary>
    public void ResetData()
    {
        if (!shown)
        {
            var model = new SceneObject("Model", Object);
            model.Placement.LocalRotation = Angles.FromYaw(180);        // its face to the viewer
            shown = model.Add<ModelRenderer>();
        }
        (shown.model, shown.skin, shown.material) = (TheMesh, skin, material);
    }
}
