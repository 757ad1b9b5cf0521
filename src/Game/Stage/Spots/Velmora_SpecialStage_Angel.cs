using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The angel: offers her gifts in a close-up, and stays until the choice is made.</summary>
public sealed class Velmora_SpecialStage_Angel : Velmora_Stage_Bounus_Collider
{
    /// <summary>The cutscene that is enabled for as long as the player chooses.</summary>
    [Authored] public Cutscene audience = null!;

    /// <summary>The place of the hero in the close-up: beside the angel, since he would hide her face.</summary>
    [Authored] public Placement guestPlace = null!;

    Unit? guest;
    Vector3 arrival;

    /// <summary>Whether the hero has not visited the angel of the running stage yet.</summary>
    public static bool IsWaiting => enabledStageBonus.Exists(static spot => spot is Velmora_SpecialStage_Angel);

    static SceneObject? CloseUp => Stage.Current?.angelCamera?.Object;

    protected override void OnStarted() => Object.ChangeLayerAll(Layers.Number("PlayerOnlyCollision"));

    protected override bool _ProcessTrigger()
    {
        if (audience.Enabled || Velmora_BattleScene.Instance is not { myUnit: { } hero } scene) return false;
        enabledStageBonus.Remove(this);
        audience.Enabled = true;
        CloseUp.SetVisible(true);
        figure?.Greet();
        Receive(hero);

        scene.ShowAbiltySelectFromAngel(OnSelect);
        return false;
    }

    /// <summary>Puts the hero beside the angel, and keeps him breathing while the game's time stands still.</summary>
    void Receive(Unit hero)
    {
        guest = hero;
        arrival = hero.Position;
        if (CloseUp is not null) hero.Placement.Place(guestPlace.Position, guestPlace.Rotation);
        hero.moveBehaviour.Cancel();
        hero.ChangeAnimation("Idle");
        hero.animator?.realTime = true;
    }

    /// <summary>Gives the stage back to the player.</summary>
    public void OnSelect()
    {
        if (!audience.IsOn) return;
        guest.OrNone()?.Position = arrival;
        guest.OrNone()?.animator?.realTime = false;
        CloseUp.SetVisible(false);
        Close();
    }
}
