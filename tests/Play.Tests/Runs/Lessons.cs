using Velmora.Bots;
using static Velmora.Battle.EnityController_VorrinStyle;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>A pupil's way through the tutorial stage, by pointer and keys.</summary>
static class Lessons
{
    /// <summary>
    /// The number of the finger that is used. It is not the first: in a window, the real mouse moves that one.
    /// </summary>
    const int Finger = 1;

    /// <summary>A point of the battlefield that no widget covers.</summary>
    static Vector2 Field => Screen.Size * new Vector2(0.4f, 0.35f);

    static bool IsFoeNear => Foes.Exists(foe => Vector3.Distance(foe.Position, Hero.Position) < 6);

    public static Velmora_Tutorial LessonOn(EControl control) =>
        Scenes.FindAll<Velmora_Tutorial>().Single(one => one.controlType == control);

    public static void LearnAll(this Runner player)
    {
        foreach (var control in new[] { EControl.eSwipe, EControl.eDoubleTab, EControl.eChargeSkill })
            player.Learn(control);
    }

    /// <summary>Learns a gesture in the tutorial, whose picture goes on for the right one only.</summary>
    public static void Learn(this Runner player, EControl control)
    {
        var lesson = player.WalkInto(control);
        var frozen = (Hero.Position, Hero.statManager.hp, lesson.actionEnemy!.Position);
        player.Press(control == EControl.eSwipe ? Key.E : Key.Space);
        if (control != EControl.eChargeSkill) InputFeed.Press(Key.Digit1);
        player.Wait(1.5f);
        Assert.True(lesson.IsAsking);
        Assert.False(Hero.Object.Get<EnityController_VorrinStyle>()!.IsSkillReady);
        InputFeed.Release(Key.Digit1);
        Assert.Equal(frozen, (Hero.Position, Hero.statManager.hp, lesson.actionEnemy.Position));
        if (Window.IsOpen) Picture.Save($"Tutorial {control}.png");

        MakeGesture(player, control);
        player.Wait(0.2f);
        Assert.False(lesson.IsAsking, $"The lesson on {control} goes on");
    }

    /// <summary>Fights and walks on until the picture stops.</summary>
    public static Velmora_Tutorial WalkInto(this Runner player, EControl control)
    {
        var lesson = LessonOn(control);
        var keys = new Controls();
        player.Hands = () => keys.Steer(IsFoeNear ? Vector3.Zero : new(-Hero.Position.X, 0, 1));
        player.Until(() => lesson.IsAsking);
        player.Hands = null;
        keys.Steer(Vector3.Zero);
        return lesson;
    }

    static void MakeGesture(Runner player, EControl control)
    {
        if (control == EControl.eDoubleTab)
        {
            player.Click(Field);
            player.Click(Field);
            return;
        }
        InputFeed.Press(Finger, Field);
        player.Wait(control == EControl.eSwipe ? 0.05f : 0.8f);
        var stroke = control == EControl.eSwipe ? new Vector2(0.3f, 0) : new(0, 0.1f);
        InputFeed.Move(Finger, Field + Screen.Size * stroke);
        if (control == EControl.eChargeSkill) player.Wait(0.2f);
        if (Window.IsOpen && control == EControl.eChargeSkill) Picture.Save("Tutorial Aim.png");
        InputFeed.Release(Finger);
    }
}
