using System.Text.Json;

namespace Velmora.Ui;

using static ZBeginnerGuideData;

/// <summary>
/// Plays task-list guides for queued quests, one at a time. It neither clears nor rewards a quest: the code that does
/// reports the guide's next state with <see cref="InsertChangeGuideState"/>.
/// </summary>
public sealed class ZBeginnerGuideManager : MonoSingleton<ZBeginnerGuideManager>
{
    /// <summary>The folder in the package that holds a JSON file for each guide.</summary>
    const string Folder = "BrindleworksFramework/Systems/BeginnerGuideSystem";

    /// <summary>The guide that a quest plays.</summary>
    public sealed record ZGuideQuestInfo(int iQuestID, string strPlayGuideName);

    /// <summary>The guides of quests. The code that queues quests fills the list.</summary>
    public List<ZGuideQuestInfo> listGuideQuestInfo { get; } = [];

    readonly List<ZBeginnerGuideData> m_listData = [];
    readonly List<int> m_listGuideQuest = [], m_listErrorQuest = [];
    readonly Queue<(int Quest, EBeginnerGuideState State)> m_listChangeGuideState = [];
    ZBeginnerGuideData? m_kCurGuideData;
    bool m_bInitialize;

    /// <summary>The canvas on which guides find their widgets, and which the overlay covers.</summary>
    public static SceneObject? GetGUIRoot() =>
        Scenes.FindAll<Canvas>().Find(static canvas => canvas.Name == "Canvas")?.Object;

    public bool Initialize()
    {
        if (m_bInitialize) return true;
        m_bInitialize = true;
        var folder = Path.Combine(Folders.Package, Folder);
        if (!Directory.Exists(folder)) return true;
        foreach (var file in Directory.EnumerateFiles(folder, "*.json")) LoadGuide(file);
        return true;
    }

    void LoadGuide(string file)
    {
        try
        {
            var tasks = Json.Read<List<ZBeginnerGuideTask>>(File.ReadAllText(file)) ?? [];
            m_listData.Add(new(Path.GetFileNameWithoutExtension(file), tasks));
        }
        catch (Exception e) when (e is JsonException || e.IsFileError()) { Debug.LogError($"{file}: {e.Message}"); }
    }

    // ---- quests ----

    public void InsertBeginnerGuide(int questID)
    {
        if (!m_listGuideQuest.Contains(questID)) m_listGuideQuest.Add(questID);
    }

    /// <summary>Queues a quest whose condition was met without its guide: only the reward is requested.</summary>
    public void InsertErrorConditionSatisfied(int questID)
    {
        if (!m_listErrorQuest.Contains(questID)) m_listErrorQuest.Add(questID);
    }

    public bool IsErrorConditionSatisfiedGuideQuest(int questID) => m_kCurGuideData?.m_iGuideQuestID != questID;

    public void InsertChangeGuideState(int questID, EBeginnerGuideState state)
    {
        if (!IsCurrent(questID, $"유효하지 않은 초보자 가이드 스테이트 전환 외부 요청. ID : {questID}, State : {state}")) return;
        m_listChangeGuideState.Enqueue((questID, state));
    }

    public bool IsRunningGuide() => m_kCurGuideData is not null;
    public ZBeginnerGuideData? GetCurQuestData() => m_kCurGuideData;
    public ZBeginnerGuideData? GetBeginnerGuideData(string name) => m_listData.Find(g => g.GuideName == name);
    public int GetRemainTaskCount(string name) => GetBeginnerGuideData(name)?.GetRemainTaskCount() ?? -1;

    public void ResetGuide(string name)
    {
        if (m_kCurGuideData?.GuideName == name) LeaveTask();
        GetBeginnerGuideData(name)?.Reset();
    }

    /// <summary>The running guide starts over when its turn comes again.</summary>
    public void ResetCurGuideQuest()
    {
        if (m_kCurGuideData is not { } guide) return;
        ResetGuide(guide.GuideName);
        m_kCurGuideData = null;
        InsertBeginnerGuide(guide.m_iGuideQuestID);
    }

    public void ForceComplete(int questID)
    {
        if (m_kCurGuideData is null) Debug.LogError($"현재 진행 중인 GuideQuest가 없는데 강제 종료 이벤트가 들어옴 QustID : {questID}");
        else IsCurrent(questID, "현재 진행 중인 GuideQuest와 다른 GuideQuest의 강제 완료가 들어옴 "
            + $"CurGuideID : {m_kCurGuideData.m_iGuideQuestID}, ForceCompleteQuestID : {questID}");
        m_kCurGuideData?.ForceComplete(log: false);
        LeaveTask();
    }

    /// <summary>Ends a finished guide, so that another one may run.</summary>
    public void ClearGuideQuest(ZBeginnerGuideData guide)
    {
        IsCurrent(guide.m_iGuideQuestID, $"현재 진행중인 가이드가 아닌데 최종 종료 들어옴. ID : {guide.m_iGuideQuestID}");
        m_kCurGuideData = null;
        LeaveTask();
    }

    /// <summary>Whether this is the running guide's quest. Logs the error if another guide is running.</summary>
    bool IsCurrent(int questID, string otherwise)
    {
        if (m_kCurGuideData is null) return false;
        if (m_kCurGuideData.m_iGuideQuestID == questID) return true;
        Debug.LogError(otherwise);
        return false;
    }

    /// <summary>Checks the quest, and no more: the server has no such request.</summary>
    public void Send_GS_GUIDE_QUEST_CLEAR_REQ(int questID) =>
        IsCurrent(questID, $"현재 진행중인 가이드가 아닌데 조건 완료 요청 들어옴. ID : {questID}");

    /// <inheritdoc cref="Send_GS_GUIDE_QUEST_CLEAR_REQ"/>
    public void Send_GS_GUIDE_QUEST_REWARD_REQ(int questID, bool force)
    {
        if (!force) IsCurrent(questID, $"현재 진행중인 가이드가 아닌데 보상 요청 들어옴. ID : {questID}");
    }

    // ---- once a frame ----

    protected override void OnLate()
    {
        ApplyNextStateChange();
        if (m_kCurGuideData is not null) m_kCurGuideData.UpdateTask();
        else if (m_listErrorQuest.Count > 0)
        {
            Send_GS_GUIDE_QUEST_REWARD_REQ(m_listErrorQuest[0], force: true);
            m_listErrorQuest.RemoveAt(0);
        }
        else _RunGuideQuest();
    }

    void ApplyNextStateChange()
    {
        if (!m_listChangeGuideState.TryDequeue(out var change)) return;
        if (IsCurrent(change.Quest, $"유효하지 않은 초보자 가이드 스테이트 전환. ID : {change.Quest}, State : {change.State}"))
            m_kCurGuideData?.ChangeGuideState(change.State);
    }

    void _RunGuideQuest()
    {
        foreach (int quest in m_listGuideQuest)
        {
            var name = listGuideQuestInfo.Find(i => i.iQuestID == quest)?.strPlayGuideName ?? "";
            var guide = GetBeginnerGuideData(name);
            if (guide is null) Debug.LogError($"해당 초보자 가이드 Task설정을 찾을 수 없음. Name : {name}");
            else if (guide.IsEnableStartGuide()) RunGuide(name, quest);
            else continue;
            m_listGuideQuest.Remove(quest);
            return;
        }
    }

    public bool RunGuide(string name, int questID)
    {
        if (m_kCurGuideData is not null || GetBeginnerGuideData(name) is not { } guide || !guide.Run()) return false;
        guide.m_iGuideQuestID = questID;
        m_kCurGuideData = guide;
        return true;
    }

    // ---- tasks that wait ----

    ZBeginnerGuideTask? m_kCurTask;
    Routine? waiting;

    public void WaitTimeForTask(RectPlacement widget, ZBeginnerGuideTask task)
    {
        SkipWaitTimeTask();
        m_kCurTask = task;
        UIManager.Instance.OnClickAny += SkipWaitTimeTask;
        RoutineUtil.StartRoutine(ref waiting, this, WaitTime(widget, Clock.RealTime + task.m_fWaitActionTime));
    }

    IEnumerator<Wait?> WaitTime(RectPlacement widget, double until)
    {
        yield return null;
        while (Clock.RealTime < until && widget && widget.Object.IsActive) yield return null;
        SkipWaitTimeTask();
    }

    /// <summary>Completes the waiting task now. A click beside the widget calls this too.</summary>
    public void SkipWaitTimeTask()
    {
        var task = m_kCurTask;
        StopWaiting();
        task?.CompleteTask();
    }

    void StopWaiting()
    {
        if (m_kCurTask is null) return;
        m_kCurTask = null;
        UIManager.Instance.OnClickAny -= SkipWaitTimeTask;
        RoutineUtil.StopRoutine(ref waiting, this);
    }

    /// <summary>Gives the screen back to the player, whatever the guide was waiting for.</summary>
    void LeaveTask()
    {
        StopWaiting();
        UIManager.Instance.HideGuideUI();
    }
}
