namespace Velmora.Screens;

/// <summary>A talent's icon in a plant that grows with its level.</summary>
public sealed class TalentFlower : UiComponent
{
    [Authored] public Image plant = null!, img = null!;

    /// <summary>Not open yet; level 0; from level 1; from <see cref="bloomLevel"/>; the highest level.</summary>
    [Authored] public Sprite seed = null!, bud = null!, daisy = null!, bloom = null!, sunflower = null!;
    [Authored] public int bloomLevel = 4;

    /// <summary>The icon's offset on seed and bud, which are lower than the flowers.</summary>
    [Authored] public Vector2 lowOffset, highOffset;

    /// <summary>Greys the icon of a seed.</summary>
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
