using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The three beats of a death: the last blow, the fall, and the puff in which the body goes.</summary>
public sealed class EntityDeathEffects : Component
{
    const float BossShakeTime = 0.3f;

    /// <summary>The height of the body for which the effects are made; others scale them.</summary>
    const float UsualHeight = 1.6f;

    static readonly Vector3 bossShake = new(0.22f, 0.22f, 0);

    /// <summary>The effect at the chest at the moment of death, for common foes and for bosses.</summary>
    [Authored] public SceneObject? lastBlow, bossLastBlow;

    /// <summary>
    /// The effect on the ground as the body falls, at the mark
    /// "shake" of the clip "Die"; for common foes and for bosses.
    /// </summary>
    [Authored] public SceneObject? fall, bossFall;

    /// <summary>The puff in which the body disappears, for common foes and for bosses.</summary>
    [Authored] public SceneObject? puff, bossPuff;

    Entity owner = null!;

    bool IsBoss => owner.monsterGrade == MonsterGrade.eBoss;
    float Size => Math.Clamp(owner.fHeight / UsualHeight, 0.7f, 2.4f);

    protected override void OnCreated() => owner = Object.Get<Entity>()!;

    public void ShowLastBlow() => Show(IsBoss ? bossLastBlow : lastBlow, owner.fHeight / 2);

    public void ShowFall() => Show(IsBoss ? bossFall : fall, 0);

    public void ShowPuff() => Show(IsBoss ? bossPuff : puff, owner.fHeight / 4);

    void Show(SceneObject? effect, float height)
    {
        FXHandler.CreateInstance(effect, Position + height * Vector3.UnitY, Size);
        if (IsBoss) CameraShake.SetValues(bossShake, BossShakeTime);
    }
}
