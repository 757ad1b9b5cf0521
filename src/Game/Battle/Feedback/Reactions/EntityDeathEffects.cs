using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The three beats of a death: the last blow, the fall, and the puff in which the body goes.</summary>
public sealed class EntityDeathEffects : Component
{
    const float BossShakeTime = 0.3f;

    /// <summary>The effects are made for a body of this height.</summary>
    const float UsualHeight = 1.6f;

    static readonly Vector3 bossShake = new(0.22f, 0.22f, 0);

    /// <summary>At the chest, at the moment of death.</summary>
    [Authored] public SceneObject? lastBlow, bossLastBlow;

    /// <summary>On the ground, at the mark "shake" of its clip "Die".</summary>
    [Authored] public SceneObject? fall, bossFall;

    /// <summary>Where the body lay.</summary>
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
