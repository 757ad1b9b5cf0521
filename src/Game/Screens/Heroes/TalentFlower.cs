namespace Velmora.Screens;

/// <summary>A talent's icon in a plant that grows with its level.</summary>
public sealed class TalentFlower : UiComponent
{
    [Authored] public Image plant = null!, img = null!;

    /// <summary>
    /// The pictures of the plant: for a talent that is not open yet, at level 0, from level 1,
    /// from <see cref="bloomLevel"/>, and at the highest level.
    /// </summary>
    [Authored] public Sprite seed = null!, bud = null!, daisy = null!, bloom = null!, sunflower = null!;

    /// <summary>The talent's level from which on its plant blooms.</summary>
    [Authored] public int bloomLevel = 4;

    /// <summary>The offset of the icon on seed and bud, which are low, and on the flowers, which are higher.</summary>
    [Authored] public Vector2 lowOffset, highOffset;

    /// <summary>The material that makes the icon of a seed grey.</summary>
    [Authored] public Material seedLook = null!;

    [Authored] public Animator animator = null!;

    /// <param name="isLocked">The next level waits for the account's level.</param>
    public void Show(int level, bool isMax, bool isLocked)
    {
        plant.Sprite = isMax ? sunflower : level >= bloomLevel ? bloom : level > 0 ? daisy : isLocked ? seed : bud;
        img.Material = plant.Sprite == seed ? seedLook : null;
        img.Placement.AnchoredPosition = level > 0 ? highOffset : lowOffset;
    }

    public void Spring() => animator.Play("Spring");
    public void Droop() => animator.Play("Droop");
}
