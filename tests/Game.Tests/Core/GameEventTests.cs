/*
 * Checks that an event goes to the listeners registered when it is raised, whatever they do to the
 * list meanwhile.
 */
using static Velmora.Core.GameEventSystem;

namespace Velmora.Core.Tests;

public class GameEventTests
{
    [Fact]
    public void All_listeners_of_the_moment_hear_an_event_even_when_one_fails()
    {
        using var world = new World();
        var heard = "";
        void Fail(EventInfo? info) => throw new InvalidOperationException("fails alone");
        void Late(EventInfo? info) => heard += "late ";
        void Once(EventInfo? info)
        {
            heard += "once ";
            // Changing the list during the event must neither break the round nor let Late hear
            // this same event.
            RemoveListner(EventType.StageClear, Once);
            AddListner(EventType.StageClear, Late);
        }
        AddListner(EventType.StageClear, Fail);
        AddListner(EventType.StageClear, Once);
        OnEvent(EventType.StageClear);
        // No one listens to this event, so nothing is heard and no error is logged.
        OnEvent(EventType.StageFail);
        Assert.Equal("once ", heard);
        OnEvent(EventType.StageClear);
        Assert.Equal("once late ", heard);

        RemoveListner(EventType.StageClear, Fail);
        RemoveListner(EventType.StageClear, Late);
        // Fail threw at both StageClear events; each exception was logged and the others were
        // still called.
        Assert.Equal(2, world.Errors.Count);
    }
}
