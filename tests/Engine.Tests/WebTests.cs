/*
 * Runs WebRequest, WebRoutes and Background against an HttpListener on a loopback port and a fresh
 * World. The constructor starts the listener and leaves Serve running beside the test; Dispose
 * closes the listener before it ends the run. Requests to the listener are awaited by Finish,
 * which blocks without stepping the world. Coroutines and Then callbacks go on only while frames
 * run, so those waits call world.Step in their condition.
 */
using System.Net;
using System.Net.Sockets;

namespace Velmora.Engine.Tests;

public sealed class WebTests : IDisposable
{
    sealed class Owner : Component;

    readonly World world = new();
    readonly HttpListener listener = new();
    readonly string root;

    public WebTests()
    {
        root = $"http://127.0.0.1:{FreePort()}/";
        listener.Prefixes.Add(root);
        listener.Start();
        // Not awaited, since the loop lasts until the listener closes. It runs up to its first
        // await here, so a call is already being waited for when the test begins.
        _ = Serve();
    }

    public void Dispose()
    {
        listener.Close();
        world.Dispose();
    }

    static int FreePort()
    {
        // Port 0 lets the system choose. The probe closes on return, so the port can be taken by
        // the listener, or stand for an address where nobody listens.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    /// <summary>
    /// Answers with the method, a header and the body of a request; "/missing" is refused, "/silent" never answers.
    /// </summary>
    async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            if (call.Request.Url!.AbsolutePath == "/silent") continue;
            call.Response.StatusCode = call.Request.Url.AbsolutePath == "/missing" ? 404 : 200;
            // The writer is disposed at the end of each pass, which flushes the text and closes
            // the stream. The status has to be set before that.
            using var answer = new StreamWriter(call.Response.OutputStream);
            var body = await new StreamReader(call.Request.InputStream).ReadToEndAsync();
            answer.Write($"{call.Request.HttpMethod} {call.Request.Headers["X-Name"]} {body}");
        }
    }

    /// <summary>Waits for a request. The main thread may also just sit and wait.</summary>
    static WebRequest Finish(WebRequest request)
    {
        Assert.True(SpinWait.SpinUntil(() => request.IsDone, 5000));
        return request;
    }

    [Fact]
    public void A_request_carries_all_its_parts_and_tells_refusal_from_failure()
    {
        var request = new WebRequest(root + "x", "POST")
        {
            Headers = { ["X-Name"] = "Hanna" }, Body = "abc"u8.ToArray(),
        };
        var good = Finish(request.Send());
        Assert.Equal(200, good.Status);
        Assert.Equal("POST Hanna abc", good.Text);
        Assert.False(good.IsNetworkFailure);
        Assert.Equal("", good.Error);

        var refused = Finish(new WebRequest(root + "missing").Send());
        Assert.Equal(404, refused.Status);
        Assert.True(refused.IsRefusal);
        Assert.False(refused.IsNetworkFailure);

        // Nobody listens on this port, so no status ever arrives: it stays 0, and the request
        // counts as a network failure, not as a refusal like the 404.
        var nobody = Finish(new WebRequest($"http://127.0.0.1:{FreePort()}/").Send());
        Assert.Equal(0, nobody.Status);
        Assert.False(nobody.IsRefusal);
        Assert.True(nobody.IsNetworkFailure);
    }

    [Fact]
    public void A_silent_server_is_given_up_in_time()
    {
        // The limit is far below the 5 seconds of Finish, so it is the request that gives up, not
        // the wait.
        var late = Finish(new WebRequest(root + "silent") { TimeLimit = 0.2f }.Send());
        Assert.True(late.IsNetworkFailure);
        Assert.Equal("No answer within 0.2 s", late.Error);
    }

    [Fact]
    public void Servers_inside_the_program_and_package_files_answer_the_same_way()
    {
        WebRoutes.Add("local", (request, _) => Task.FromResult(new WebAnswer(200, "hello " + request.Address)));
        string? heard = null;
        IEnumerator<Wait?> Ask()
        {
            var request = new WebRequest("local://greeter").Send();
            yield return request;
            heard = request.Text;
        }
        new SceneObject("owner").Add<Owner>().Run(Ask());
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); return heard is not null; }, 5000));
        Assert.Equal("hello local://greeter", heard);
        // Routes are static and would outlive this test.
        WebRoutes.Remove("local");

        Folders.Package = Folders.Persistent;
        File.WriteAllText(Path.Combine(Folders.Package, "list.txt"), "inside");
        Assert.Equal("inside", Finish(new WebRequest(Path.Combine(Folders.Package, "list.txt")).Send()).Text);
        // The path climbs out of the package folder and is answered with status 403.
        Assert.Equal(403, Finish(new WebRequest(Path.Combine(Folders.Package, "../other.txt")).Send()).Status);
    }

    [Fact]
    public void Background_work_comes_back_to_the_main_thread()
    {
        int main = Environment.CurrentManagedThreadId;
        // Both start as the opposite of what is expected, so the test passes only if both
        // callbacks have run.
        bool wasMain = true, isMain = false;
        Background.Run(() => wasMain = IsMain()).Then(_ => isMain = IsMain());
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); return isMain; }, 5000));
        Assert.False(wasMain);

        // The work throws, so Then is not called and isMain keeps its true. The exception shows up
        // in the error log once the world is stepped.
        Background.Run(() => throw new InvalidOperationException("broken")).Then(_ => isMain = false);
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); return world.Errors.Count == 1; }, 5000));
        Assert.Contains("broken", world.Errors[0].Message);
        Assert.True(isMain);

        bool IsMain() => Environment.CurrentManagedThreadId == main;
    }
}
