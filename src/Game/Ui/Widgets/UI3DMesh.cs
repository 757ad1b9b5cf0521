namespace Velmora.Ui;

/// <summary>Shows a 3D model in a window. An animator on the same object poses it.</summary>
public sealed class UI3DMesh : ModelPicture
{
    /// <summary>What it shows.</summary>
    [Authored] public ModelData? TheMesh;

    /// <summary>A skin of a figure or the name of a piece; none: the model as it is.</summary>
    [Authored] public string skin = "";

    /// <summary>Without a material nothing is drawn.</summary>
    [Authored] public Material? material;

    ModelRenderer? shown;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ResetData();
    }

    /// <summary>Call it after changing the model, skin or material.</summary>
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
