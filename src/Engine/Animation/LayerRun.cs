namespace Velmora.Engine;

/// <summary>One running layer of one animator: its state, its time and its clip events.</summary>
sealed class LayerRun(Animator animator, LayerPlan plan, float[] parameters)
{
    /// <summary>This layer's own copies of the settings, for each state.</summary>
    readonly StateSettings[][] settings = Array.ConvertAll(plan.States, state => CopiesOf(state, animator));

    StateSettings[] running = [];
    int passes, nextCall, restsSince;
    float time;

    public readonly LayerPlan Plan = plan;
    public float Weight = plan.Authored.weight;

    public StatePlan? State { get; private set; }

    /// <summary>Counts the states that were entered.</summary>
    public int Entries { get; private set; }

    /// <summary>Seconds of the cross-fade into this state.</summary>
    public float Blend { get; private set; }

    /// <summary>Seconds since the state was entered, at the speed of the animator.</summary>
    public float Age { get; private set; }

    /// <summary>Seconds into the clip, at most its length.</summary>
    public float ClipTime => State is null ? 0 : Math.Min(time, State.Length);

    float Factor => State is { SpeedBy: >= 0 } s ? parameters[s.SpeedBy] : 1;

    public StateReading Read()
    {
        if (State is not { } s) return default;
        float played = passes + time / s.Length;
        return new(s.Authored, s.NameHash, s.PathHash, s.Length, s.Authored.speed, Factor, s.Loops, played, Age);
    }

    public T? Settings<T>() where T : StateSettings
    {
        if (State is not { } s) return null;
        foreach (var one in SettingsOf(s)) if (one is T found) return found;
        return null;
    }

    // ---- states ----

    /// <summary>
    /// Starts the layer over: in the default state, with the authored weight. Open transitions are taken at once.
    /// </summary>
    public void Restart()
    {
        Weight = Plan.Authored.weight;
        if (Plan.States.Length == 0) return;
        State = null;
        Enter(Plan.States[0], 0, 0, flows: false);
        TakeTransitions(flows: false);
        WriteFields();
    }

    /// <summary>Enters a state.</summary>
    /// <param name="from">The point in the state at which it begins, 0 to 1.</param>
    /// <param name="flows">false: animated fields start at their first keys, not at their present values.</param>
    public void Enter(StatePlan next, float from, float blend, bool flows = true)
    {
        var before = State;
        State = next;
        Blend = blend;
        Age = 0;
        passes = 0;
        time = from * next.Length;
        nextCall = 0;
        while (nextCall < next.Calls.Length && next.Calls[nextCall].At < time) nextCall++;
        int entry = ++Entries;
        if (before?.Fields is not null || next.Fields is not null)
            animator.Fields.Change(before?.Fields, next.Fields, flows);

        Leave();
        if (entry == Entries) Resume();
    }

    /// <summary>Calls OnLeft of the old state's settings; the layer already reports the new state.</summary>
    public void Leave()
    {
        var left = running;
        running = [];
        foreach (var one in left)
            try { one.OnLeft(); } catch (Exception e) { Log.Exception(e, animator); }
    }

    /// <summary>Calls OnEntered of the running state's settings.</summary>
    public void Resume()
    {
        if (State is null) return;
        running = SettingsOf(State);
        int entry = Entries;
        foreach (var one in running)
        {
            try { one.OnEntered(); } catch (Exception e) { Log.Exception(e, animator); }
            if (entry != Entries) return;
        }
    }

    StateSettings[] SettingsOf(StatePlan state) => settings[state.Index];

    static StateSettings[] CopiesOf(StatePlan state, Animator animator) =>
        [.. state.Authored.settings.Select(one => one.For(animator))];

    // ---- time ----

    /// <summary>Takes transitions by parameter until none is open.</summary>
    public void TakeTransitions(bool flows = true)
    {
        // The number of steps is limited, since transitions may form a circle.
        for (int i = 0; i < Plan.States.Length && State is { } s && OpenWay(s) is { } way; i++)
            Enter(Plan.States[way.To], 0, way.Blend, flows);
    }

    Way? OpenWay(StatePlan s)
    {
        foreach (var way in s.OnFlag)
        {
            if (way.When >= 0 && parameters[way.When] <= 0) continue;
            if (way.Unless >= 0 && parameters[way.Unless] > 0) continue;
            if (way.When >= 0) animator.Take(way.When);
            return way;
        }
        return null;
    }

    /// <summary>Advances by that many seconds, through as many states and loops as fit into them.</summary>
    public void Advance(float seconds)
    {
        while (State is { } s)
        {
            float pace = s.Authored.speed * Factor, goal = time + seconds * pace;
            var (end, exit) = s.EndOfPass(passes);
            bool ends = pace > 0 && goal >= end, goesOn = ends && (exit is not null || s.Loops);
            float left = goesOn ? Math.Min(seconds, (goal - end) / pace) : 0;
            int entry = Entries;
            Age += seconds - left;
            RunCalls(s, !ends ? goal : end < s.Length ? end : float.PositiveInfinity);
            if (entry != Entries || !animator.IsOn) return;
            if (!goesOn)
            {
                time = goal;
                return;
            }
            if (exit is { } way)
            {
                Enter(Plan.States[way.To], 0, way.Blend);
                TakeTransitions();
            }
            else
            {
                time = 0;
                nextCall = 0;
                passes++;
            }
            seconds = left;
        }
    }

    /// <summary>Runs the clip events that are due, each once a loop.</summary>
    void RunCalls(StatePlan s, float until)
    {
        for (int entry = Entries; nextCall < s.Calls.Length && s.Calls[nextCall].At < until;)
        {
            s.Calls[nextCall++].Call.Run(animator.Object);
            if (entry != Entries || !animator.IsOn) return;
        }
    }

    // ---- written fields ----

    /// <summary>Writes the property clip's fields. After its end it stops, so that code can set them.</summary>
    public void WriteFields()
    {
        if (State?.Fields is not { } clip) return;
        bool rests = time >= State.Length && !State.Loops;
        if (rests && restsSince == Entries) return;
        animator.Fields.Write(clip, ClipTime);
        if (rests) restsSince = Entries;
    }
}
