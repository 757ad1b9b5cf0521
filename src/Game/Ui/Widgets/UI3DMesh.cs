namespace Velmora.Ui;

/// <summary>Shows a 3D model in a window. An animator on the same object poses it.</summary>
public sealed class UI3DMesh : ModelPicture
{
    /// <summary>The model that is shown.</summary>
    [Authored] public ModelData? TheMesh;

    /// <summary>The name of a figure's skin, or of one piece of the model; empty = the model as it is.</summary>
    [Authored] public string skin = "";

    /// <summary>The material with which the model is drawn; without one nothing is.</summary>
    [Authored] public Material? material;

    ModelRenderer? shown;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ResetData();
    }

    /// <summary>Applies a change of the model, skin or material.</summary>
    public void ResetData()
    {
        if (!shown)
        {
            var model = new SceneObject("Model", Object);
            model.Placement.LocalRotation = Angles.FromYaw(180);        // its face to the viewer
            shown = model.Add<ModelRenderer>();
        }
        shown.model = TheMesh;
        shown.skin = skin;
        shown.material = material;
    }
}
