namespace Velmora.Ui;

using static ZBeginnerGuideTask;

/// <summary>A guide that is written as a list of tasks, and how far the player has come with it.</summary>
public sealed class ZBeginnerGuideData(string guideName, List<ZBeginnerGuideTask> tasks)
{
    public enum EBeginnerGuideState { eWait, eOpenTitleUI, eRunning, eConditionSatisfied, eRequestReward, ePostProcess, eEnd, eIgnore, eNone }

    int m_iCursor;
    bool m_bIsForceComplete;

    public string GuideName => guideName;

    /// <summary>What it is played for.</summary>
    public int m_iGuideQuestID { get; set; }

    public EBeginnerGuideState m_eGuideState { get; private set; }

    ZBeginnerGuideTask? Current => m_iCursor < tasks.Count ? tasks[m_iCursor] : null;
    bool IsLastComplete => m_iCursor >= tasks.Count - 1 && tasks.LastOrDefault()?.m_eState is null or ETaskState.eComplete;

    /// <summary>Its tasks are being done. Before and after that it can be started.</summary>
    public bool IsRunning() => m_eGuideState is not (EBeginnerGuideState.eWait or EBeginnerGuideState.eOpenTitleUI or EBeginnerGuideState.eEnd or EBeginnerGuideState.eNone);

    public int GetRemainTaskCount() => tasks.Count - m_iCursor;
    public bool IsShowOnMsgBox() => Current is { m_bIsShowOnMsgBox: true };
    public ETaskState GetCurTaskState() => Current?.m_eState ?? ETaskState.eNone;

    /// <summary>One of its first tasks has its widget on the screen; it begins there.</summary>
    public bool IsEnableStartGuide()
    {
        if (m_eGuideState != EBeginnerGuideState.eWait || tasks.Find(t => t.m_eProcessType == ETaskProcessType.eStart && t.IsEnableStart()) is not { } first) return false;
        m_iCursor = first.m_iTaskIndex;
        return true;
    }

    public bool Run()
    {
        if (IsRunning() || Current is not { } first) return false;
        foreach (var task in tasks) (task.m_eState, task.funcCompleteTask) = (ETaskState.eWait, SetCursor);
        first.m_eState = ETaskState.eStart;
        m_eGuideState = EBeginnerGuideState.eRunning;
        return true;
    }

    public void Reset()
    {
        foreach (var task in tasks) task.m_eState = ETaskState.eWait;
        (m_iCursor, m_bIsForceComplete, m_eGuideState) = (0, false, EBeginnerGuideState.eWait);
    }

    public void ForceComplete(bool log)
    {
        m_bIsForceComplete = true;
        if (log) Debug.LogError($"초보자 가이드 퀘스트 수행 실패로 인한 강제 완료 시작. QuestID : {m_iGuideQuestID} TaskIndex : {m_iCursor}");
    }

    /// <summary>What the game's server has decided, or the guide itself.</summary>
    public void ChangeGuideState(EBeginnerGuideState state)
    {
        if (state == EBeginnerGuideState.eRequestReward) ZBeginnerGuideManager.Instance.Send_GS_GUIDE_QUEST_REWARD_REQ(m_iGuideQuestID, false);
        if (state == EBeginnerGuideState.eConditionSatisfied) ZBeginnerGuideManager.Instance.Send_GS_GUIDE_QUEST_CLEAR_REQ(m_iGuideQuestID);
        if (state == EBeginnerGuideState.eWait) m_iCursor = 0;
        m_eGuideState = state;
    }

    /// <summary>Once a frame. A guide whose tasks are done waits for the server's last word.</summary>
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
        if (result == ETaskResultType.eOK && task.m_eState == ETaskState.eStart) task.m_eState = ETaskState.eDoingAction;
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
        if (Current is { m_eProcessType: ETaskProcessType.eEndPoint } && m_eGuideState == EBeginnerGuideState.eRunning) ChangeGuideState(EBeginnerGuideState.eConditionSatisfied);
        if (IsLastComplete) return;
        m_iCursor = Math.Min(next, tasks.Count - 1);
        Current!.m_eState = ETaskState.eStart;
    }
}
