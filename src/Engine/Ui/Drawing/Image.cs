namespace Velmora.Engine;

public enum FillKind { None, Horizontal, Vertical, Round }

/// <summary>A sprite in the widget's rectangle; without one a plain area.</summary>
public class Image : Graphic
{
    /// <summary>The picture.</summary>
    [field: Authored("sprite")] public Sprite? Sprite { get; set => Change(ref field, value); }

    /// <summary>How a part of the picture is shown.</summary>
    [field: Authored("fill")] public FillKind Fill { get; set => Change(ref field, value); }

    /// <summary>The shown part, 0 to 1.</summary>
    [field: Authored("fillAmount")] public float FillAmount { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Fills from the right, from the top or counter-clockwise.</summary>
    [field: Authored("fillsBack")] public bool FillsBack { get; set => Change(ref field, value); }

    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    [field: Authored("keepsShape")] public bool KeepsShape { get; set => Change(ref field, value); }

    public override Texture? Texture => Sprite?.Texture;

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void TakeSpriteSize()
    {
        if (Sprite is not { } sprite) return;
        Placement.SetSize(Axis.Horizontal, sprite.Size.X);
        Placement.SetSize(Axis.Vertical, sprite.Size.Y);
    }
}
