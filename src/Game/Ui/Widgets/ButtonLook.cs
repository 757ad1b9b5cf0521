namespace Velmora.Ui;

/// <summary>The colours of a button, as the word "button" names them.</summary>
public enum ButtonLook { Primary, Confirm, Neutral, Icon }

public static class ButtonLooks
{
    /// <summary>Changes the look of a button whose meaning changes, as from a price to "Free".</summary>
    public static void SetLook(this Button button, ButtonLook look)
    {
        string name = $"Resources/UI/Sprites/button_{look.ToString().ToLowerInvariant()}";
        var disabled = look == ButtonLook.Icon ? null : Load("disabled");
        button.Object.Get<SpriteLook>()?.SetSprites(Load("normal"), Load("pressed"), disabled);

        Sprite? Load(string state) => ResourceManager.LoadOrCache<Sprite>($"{name}_{state}", true);
    }
}
