namespace Velmora.Core;

/// <summary>Helpers to restart a routine by its handle, and cached waits.</summary>
public static class RoutineUtil
{
    public static readonly Wait
        ms_wait_TickTime = Wait.Seconds(0.01666f), ms_wait_0_01 = Wait.Seconds(0.01f),
        ms_wait_0_05 = Wait.Seconds(0.05f),
        ms_wait_0_1 = Wait.Seconds(0.1f), ms_wait_0_15 = Wait.Seconds(0.15f), ms_wait_0_2 = Wait.Seconds(0.2f),
        ms_wait_0_25 = Wait.Seconds(0.25f),
        ms_wait_0_3 = Wait.Seconds(0.3f), ms_wait_0_5 = Wait.Seconds(0.5f), ms_wait_1_0 = Wait.Seconds(1),
        ms_wait_2_0 = Wait.Seconds(2),
        ms_wait_3_0 = Wait.Seconds(3), ms_wait_5_0 = Wait.Seconds(5), ms_wait_10_0 = Wait.Seconds(10);

    /// <summary>
    /// Starts a routine in place of the one in the handle. An owner that is not active leaves everything as it is.
    /// </summary>
    public static void StartRoutine(ref Routine? handle, Component? owner, IEnumerator<Wait?> routine)
    {
        if (owner.OrNone() is not { Object.IsActive: true } o) return;
        StopRoutine(ref handle, o);
        handle = o.Run(routine);
    }

    public static void StopRoutine(ref Routine? handle, Component? owner)
    {
        if (handle is null || !owner) return;
        handle.Stop();
        handle = null;
    }

    public static Wait GetWaitForSeconds(float seconds) => seconds switch
    {
        0.05f => ms_wait_0_05,
        0.1f => ms_wait_0_1,
        0.2f => ms_wait_0_2,
        0.25f => ms_wait_0_25,
        0.3f => ms_wait_0_3,
        0.5f => ms_wait_0_5,
        1 => ms_wait_1_0,
        _ => Wait.Seconds(seconds),
    };
}
