using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>
/// A player's hand on a hero in the arena. Each of the hero's five skills only notes where it was aimed.
/// </summary>
sealed class Hand : IBattleHud, IDisposable
{
    /// <summary>A point of the screen that no widget covers.</summary>
    public static readonly Vector2 Field = new(500, 900);

    readonly float frameTime;

    public Hand(float framesASecond = 60, ControlScheme scheme = ControlScheme.Standard)
    {
        frameTime = 1 / framesASecond;
        Arena = new(framesASecond: framesASecond);
        Arena.Range.Hud = this;
        Scenes.Find<RangeControls>()!.Scheme = scheme;
        Hero = Arena.Hero();
        for (int slot = 0; slot < 5; slot++) Hero.skillManager.SetSkill(slot, UnitSetUp.Skill(new()));
        Hero.skillManager.callBackExcuteSkill = NoteUse;
        Frames(3);
    }

    public Arena Arena { get; }
    public Unit Hero { get; }
    public List<(int Slot, Vector3 Aim)> Used { get; } = [];
    public List<string> Messages { get; } = [];

    public EnityController_VorrinStyle Controller => Hero.Object.Get<EnityController_VorrinStyle>()!;
    public static RangeSkillBar Bar => Scenes.Find<RangeSkillBar>()!;

    public SkillInfo Skill(int slot) => Hero.skillManager.GetSkill(slot)!.skill;

    public static Vector2 Over(Vector3 world) => Camera.Main!.WorldToScreen(world).AsVector2();
    public static Vector2 Over(UiComponent widget) => widget.Position.AsVector2();

    public void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++) Runtime.Step(frameTime);
    }

    public void Press(Vector2 at) { InputFeed.Press(0, at); Frames(); }
    public void Move(Vector2 to) { InputFeed.Move(0, to); Frames(); }
    public void Lift() { InputFeed.Release(0); Frames(); }
    public void Click(Vector2 at) { Press(at); Lift(); }

    public void Press(Key key) { InputFeed.Press(key); Frames(); }
    public void Lift(Key key) { InputFeed.Release(key); Frames(); }
    public void Tap(Key key) { Press(key); Lift(key); }

    /// <summary>Moves the finger evenly from where it is, and lifts it while it still moves.</summary>
    public void Stroke(Vector2 way, float seconds)
    {
        var from = Input.PointerPosition;
        int frames = (int)MathF.Round(seconds / frameTime);
        for (int i = 1; i < frames; i++) Move(from + way * i / frames);
        InputFeed.Move(0, from + way);
        Lift();
    }

    /// <summary>Rests a finger on the battlefield for long enough to ready a skill.</summary>
    public void Hold()
    {
        Press(Field);
        Arena.Play(0.4f);
    }

    void NoteUse(SkillExcuteFailReason result)
    {
        int slot = Hero.skillManager.skills.FindIndex(asset => asset.skill == Hero.skillManager.currentSkill);
        if (result == SkillExcuteFailReason.Success && slot >= 0)
            Used.Add((slot, Hero.currentState.runner.skillUseData!.inputData.GetPosition()));
    }

    void IBattleHud.AddUnit(Unit unit) { }
    void IBattleHud.AddNewMsg(LocalizedKeyArgs message, bool removeOldMsg) => Messages.Add(message.key!);
    void IBattleHud.ShowCharActiveSkillUI(float showTime) { }

    public void Dispose() => Arena.Dispose();
}
