namespace Velmora.Ui;

/// <summary>The colours of a button, as the word "button" names them.</summary>
public enum ButtonLook { Primary, Confirm, Neutral }

public static class ButtonLooks
{
    /// <summary>For buttons whose meaning changes, as from a price to "Free".</summary>
    public static void SetLook(this Button button, ButtonLook look)
    {
        string name = $"Resources/UI/Sprites/button_{look.ToString().ToLowerInvariant()}";
        button.Object.Get<SpriteLook>()?.SetSprites(Load("normal"), Load("pressed"), Load("disabled"));

        Sprite? Load(string state) => ResourceManager.LoadOrCache<Sprite>($"{name}_{state}", true);
    }
}
