namespace Velmora.Ui;

using static ZBeginnerGuideTask;

/// <summary>A guide that is written as a list of tasks, and how far the player has come with it.</summary>
public sealed class ZBeginnerGuideData(string guideName, List<ZBeginnerGuideTask> tasks)
{
    public enum EBeginnerGuideState
    {
        eWait, eOpenTitleUI, eRunning, eConditionSatisfied, eRequestReward, ePostProcess, eEnd, eIgnore, eNone,
    }

    int m_iCursor;
    bool m_bIsForceComplete;

    public string GuideName => guideName;

    /// <summary>The quest for which the guide is played.</summary>
    public int m_iGuideQuestID { get; set; }

    public EBeginnerGuideState m_eGuideState { get; private set; }

    ZBeginnerGuideTask? Current => m_iCursor < tasks.Count ? tasks[m_iCursor] : null;
    bool IsLastComplete =>
        m_iCursor >= tasks.Count - 1 && tasks.LastOrDefault()?.m_eState is null or ETaskState.eComplete;

    /// <summary>Whether the guide's tasks are in progress. A guide that is not running can be started.</summary>
    public bool IsRunning() => m_eGuideState is not (
        EBeginnerGuideState.eWait or EBeginnerGuideState.eOpenTitleUI
        or EBeginnerGuideState.eEnd or EBeginnerGuideState.eNone);

    public int GetRemainTaskCount() => tasks.Count - m_iCursor;
    public bool IsShowOnMsgBox() => Current is { m_bIsShowOnMsgBox: true };
    public ETaskState GetCurTaskState() => Current?.m_eState ?? ETaskState.eNone;

    /// <summary>Whether a start task's widget is on the screen. If so, the cursor moves to that task.</summary>
    public bool IsEnableStartGuide()
    {
        if (m_eGuideState != EBeginnerGuideState.eWait) return false;
        var first = tasks.Find(task => task.m_eProcessType == ETaskProcessType.eStart && task.IsEnableStart());
        if (first is null) return false;
        m_iCursor = first.m_iTaskIndex;
        return true;
    }

    public bool Run()
    {
        if (IsRunning() || Current is not { } first) return false;
        foreach (var task in tasks)
        {
            task.Reset();
            task.funcCompleteTask = SetCursor;
        }
        first.m_eState = ETaskState.eStart;
        m_eGuideState = EBeginnerGuideState.eRunning;
        return true;
    }

    public void Reset()
    {
        tasks.ForEach(task => task.Reset());
        m_iCursor = 0;
        m_bIsForceComplete = false;
        m_eGuideState = EBeginnerGuideState.eWait;
    }

    public void ForceComplete(bool log)
    {
        m_bIsForceComplete = true;
        if (log) Debug.LogError($"초보자 가이드 퀘스트 수행 실패로 인한 강제 완료 시작. QuestID : {m_iGuideQuestID} TaskIndex : {m_iCursor}");
    }

    /// <summary>
    /// Enters a state, as asked by the server or by the guide itself, and sends what that state needs.
    /// </summary>
    public void ChangeGuideState(EBeginnerGuideState state)
    {
        var manager = ZBeginnerGuideManager.Instance;
        if (state == EBeginnerGuideState.eRequestReward) manager.Send_GS_GUIDE_QUEST_REWARD_REQ(m_iGuideQuestID, false);
        if (state == EBeginnerGuideState.eConditionSatisfied) manager.Send_GS_GUIDE_QUEST_CLEAR_REQ(m_iGuideQuestID);
        if (state == EBeginnerGuideState.eWait) m_iCursor = 0;
        m_eGuideState = state;
    }

    /// <summary>
    /// Goes on with the tasks; call it once a frame. A guide whose tasks
    /// are done ends only after the server's answer (ePostProcess).
    /// </summary>
    public void UpdateTask()
    {
        if (m_bIsForceComplete || IsLastComplete)
        {
            if (m_eGuideState == EBeginnerGuideState.ePostProcess) m_eGuideState = EBeginnerGuideState.eEnd;
        }
        else if (IsRunning() && Current is { m_eState: ETaskState.eStart } task) Do(task);
    }

    void Do(ZBeginnerGuideTask task)
    {
        var result = task.DoTask();
        bool hasBegun = result == ETaskResultType.eOK && task.m_eState == ETaskState.eStart;
        if (hasBegun) task.m_eState = ETaskState.eDoingAction;
        else if (result == ETaskResultType.eFail) ForceComplete(log: true);
        else if (result == ETaskResultType.eWating && task.IsOverMaxWaitTime(Clock.FrameTime)) GiveUp(task);
    }

    void GiveUp(ZBeginnerGuideTask task)
    {
        if (task.m_eProcessType is ETaskProcessType.eProcess or ETaskProcessType.eEndPoint) ForceComplete(log: true);
        else m_eGuideState = EBeginnerGuideState.eEnd;
    }

    void SetCursor(int next)
    {
        bool reachedGoal = Current is { m_eProcessType: ETaskProcessType.eEndPoint };
        if (reachedGoal && m_eGuideState == EBeginnerGuideState.eRunning)
            ChangeGuideState(EBeginnerGuideState.eConditionSatisfied);
        if (IsLastComplete) return;
        m_iCursor = Math.Min(next, tasks.Count - 1);
        Current!.m_eState = ETaskState.eStart;
    }
}
