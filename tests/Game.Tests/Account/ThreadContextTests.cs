/*
 * Checks that a ThreadContext replaces the clock and the tables only for the code that entered it.
 * Disposing what Enter returns brings back the earlier values; without that, the change ends with
 * the async method that made it.
 */
using Velmora.Data;

namespace Velmora.Account.Tests;

public class ThreadContextTests
{
    static readonly DateTime noon = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void Contexts_nest_and_each_gives_back_what_was_there_before()
    {
        var tables = new GameInfoManager();
        using (new ThreadContext { Clock = () => noon, Tables = tables }.Enter())
        {
            using (new ThreadContext { Clock = () => noon.AddDays(1) }.Enter())
            {
                Assert.Equal(noon.AddDays(1), LocalDateTime.UtcNow);
                // The inner context names no tables, so those of the outer one stay in force.
                Assert.Same(tables, GameInfoManager.Instance);
            }
            Assert.Equal(noon, LocalDateTime.UtcNow);
        }
        Assert.NotEqual(noon, LocalDateTime.UtcNow);
    }

    [Fact]
    public async Task A_context_that_nobody_leaves_ends_with_its_async_method()
    {
        async Task StayAtNoon()
        {
            new ThreadContext { Clock = () => noon }.Enter();
            // The method may go on in another thread after this, and its clock must come along.
            await Task.Delay(1);
            Assert.Equal(noon, LocalDateTime.UtcNow);
        }

        await StayAtNoon();
        Assert.NotEqual(noon, LocalDateTime.UtcNow);
    }
}
