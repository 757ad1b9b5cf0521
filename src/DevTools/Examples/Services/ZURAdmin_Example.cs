/*
 * Wires three buttons to the app-information service and shows each result as text. Startup and
 * login run as routines through a shared starter, and their reply states are turned into text by
 * one mapping per step, with a common fallback. A failure shows the exception's message instead.
 * The option is read at once, without a routine.
 */
using Velmora.Net;

namespace Velmora.DevTools;

/// <summary>Calls the app-information service, and says what each answer means for the start of the game.</summary>
public sealed class ZURAdmin_Example : SceneRoot
{
    const string Option = "cdnAddress";

    [Authored] public Button btnStartup = null!, btnLogin = null!, btnGetOption = null!;
    [Authored] public Text desc = null!;

    Routine? call;

    protected override void OnStarted()
    {
        var service = ZURAdmin.Instance;
        service.Init();
        btnStartup.Click.Listen(() => Call(service.Startup(reply => desc.Content = AfterStartup(reply.State), OnFail)));
        btnLogin.Click.Listen(() => Call(service.Login(reply => desc.Content = AfterLogin(reply.State), OnFail)));
        btnGetOption.Click.Listen(() => desc.Content = $"{Option} : {service.GetOption(Option)}");
    }

    void Call(IEnumerator<Wait?> steps)
    {
        // A click stops the routine of the click before it, so a late reply cannot overwrite the
        // newer one's text.
        call?.Stop();
        call = Run(steps);
    }

    void OnFail(Exception failure) => desc.Content = failure.Message;

    static string AfterStartup(string state) => state switch
    {
        "OK" => "Startup OK",
        "UpdateRecommand" => "업데이트 추천 띄워주고, 확인 클릭 시 다음 스텝으로 넘기기",
        "ForceUpdate" => "강업 메시지 띄우고, 다음 스텝 넘기지 말기 / 패치 과정과 고려해서 결정하기",
        _ => AfterEither(state),
    };

    static string AfterLogin(string state) => state switch
    {
        "OK" => "Login OK",
        "UpdateRecommand" => "업데이트 추천이 Startup에서 처리했다면, 여기서는 무시",
        "ForceUpdate" => "강업 메시지 띄우고, 다음 스텝 넘기지 말기",
        _ => AfterEither(state),
    };

    /// <summary>
    /// Fallback of both mappings: a state "X" that none of them names ends the error text as it
    /// came.
    /// </summary>
    static string AfterEither(string state) => state == "ServerDown" ? "서버 점검 중..." : "ZURAdmin erroo : " + state;
}
