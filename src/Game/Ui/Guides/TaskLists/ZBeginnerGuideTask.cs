using System.Text.Json.Serialization;

namespace Velmora.Ui;

/// <summary>
/// One step of a task-list guide: a widget, and what has to happen to it. Read from the guide's JSON file.
/// </summary>
public sealed class ZBeginnerGuideTask
{
    /// <summary>
    /// The task's role: it may start the guide, continues it, meets the quest's condition, or comes after that.
    /// </summary>
    [JsonConverter(typeof(JsonStringEnumConverter<ETaskProcessType>))]
    public enum ETaskProcessType { eStart, eProcess, eEndPoint, eEndProcess, eNone }

    /// <summary>What completes the task: a press on the widget, some time, or nothing at all.</summary>
    [JsonConverter(typeof(JsonStringEnumConverter<ETaskActionType>))]
    public enum ETaskActionType { eUserAction, eTimeWait, eSystemAction }

    public enum ETaskState { eWait, eStart, eDoingAction, eComplete, eNone }
    public enum ETaskResultType { eOK, eFail, eFail_EnableSkip, eAlreadyComplete, eWating }

    /// <summary>Seconds to wait for a hidden widget before the guide gives up.</summary>
    const float m_fMaxResultWaitTime = 5;

    public ETaskProcessType m_eProcessType = ETaskProcessType.eProcess;
    public ETaskActionType m_eActionType;

    /// <summary>Seconds that a task lasts if time completes it.</summary>
    public float m_fWaitActionTime = 5;

    /// <summary>The number of the task in the guide's list, from 0 on.</summary>
    public int m_iTaskIndex;

    public bool m_bIsShowOnMsgBox;

    /// <summary>
    /// The <see cref="ZBeginnerGuideCustomKey"/> of the widget, which is
    /// searched for below the path; empty = the path leads to the widget itself.
    /// </summary>
    public string keyPath = "";

    /// <summary>The task begins only when the widget is a button that can be pressed.</summary>
    public bool m_bIsEnableButton;

    /// <summary>The guide waits for a hidden widget. If not, it fails.</summary>
    public bool m_bWaitForActive = true;

    /// <summary>The names of the objects from below "Canvas" down to the widget, as in "Lobby/Play".</summary>
    public string jsontarget = "";

    [JsonIgnore] public ETaskState m_eState;

    /// <summary>Called when the task is complete, with the number of the next one.</summary>
    internal Action<int>? funcCompleteTask;
    float m_fAccumeResultWaitTime;

    internal void Reset()
    {
        m_eState = ETaskState.eWait;
        m_fAccumeResultWaitTime = 0;
    }

    internal bool IsOverMaxWaitTime(float seconds) => (m_fAccumeResultWaitTime += seconds) > m_fMaxResultWaitTime;

    /// <summary>Whether the task can begin: its widget is there, and can be pressed if it has to be.</summary>
    public bool IsEnableStart() => m_eState != ETaskState.eComplete && FindWidget() is { } widget && IsFit(widget);

    bool IsFit(RectPlacement widget) => !m_bIsEnableButton || widget.Object.Get<Button>() is { Interactable: true };

    public ETaskResultType DoTask()
    {
        if (FindWidget() is not { } widget) return ETaskResultType.eFail;
        if (!widget.Object.IsActive) return ETaskResultType.eWating;
        if (!IsFit(widget)) return ETaskResultType.eFail;
        if (m_eActionType != ETaskActionType.eSystemAction) UIManager.Instance.SetGuideTarget(widget);
        if (m_eActionType == ETaskActionType.eSystemAction) CompleteTask();
        else if (m_eActionType == ETaskActionType.eTimeWait)
            ZBeginnerGuideManager.Instance.WaitTimeForTask(widget, this);
        else if (widget.Object.Get<Button>() is { } button) WaitForClick(button);
        return ETaskResultType.eOK;
    }

    void WaitForClick(Button button)
    {
        button.Click.Listen(OnActionClick);
        void OnActionClick()
        {
            button.Click.Unlisten(OnActionClick);
            CompleteTask();
        }
    }

    /// <summary>Completes the task, unless it is not in progress, as after a reset of its guide.</summary>
    public void CompleteTask()
    {
        if (m_eState is not (ETaskState.eStart or ETaskState.eDoingAction)) return;
        m_eState = ETaskState.eComplete;
        UIManager.Instance.HideGuideUI();
        funcCompleteTask?.Invoke(m_iTaskIndex + 1);
    }

    // ---- finding the widget ----

    RectPlacement? FindWidget()
    {
        var found = ZBeginnerGuideManager.GetGUIRoot();
        var names = jsontarget.Split('/', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        foreach (var name in names) found = found?.Find(name);
        if (found is null || jsontarget == "") return null;
        if (keyPath != "") found = FindByKey(found) ?? found;
        return found.IsActive || m_bWaitForActive ? found.Placement as RectPlacement : null;
    }

    SceneObject? FindByKey(SceneObject below) =>
        below.GetAllBelow<ZBeginnerGuideCustomKey>(inactiveToo: true)
            .FindLast(key => key.keyPath == keyPath && key.keyScene == Scenes.Active.Name)?.Object;
}
