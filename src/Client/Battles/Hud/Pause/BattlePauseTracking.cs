/*
 * Reports pause, retreat, speed and auto-skill changes to the tracker, each stamped with the
 * battle's session and its time in seconds.
 */
namespace ZOLT;

/// <summary>Tells what players do with the pace of a battle.</summary>
internal static class BattlePauseTracking
{
    /// <summary>
    /// Time is counted in battle frames, not by the clock: frame 450 at 30 FPS gives 15. The cast
    /// keeps the fraction; without a battle the result is 0.
    /// </summary>
    public static float TimeOf(BattleManager battles) => battles.Service is { } battle ? battle.Frame / (float)battle.Log.FPS : 0;

    public static void Pause(BattleManager battles) => ClientTracker.Send(
        new ClientTracker_BATTLE_PAUSE { battle_start_id = SessionOf(battles), trigger_time = TimeOf(battles) });

    public static void Retreat(BattleManager battles) => ClientTracker.Send(
        new ClientTracker_BATTLE_RETREAT { battle_start_id = SessionOf(battles), trigger_time = TimeOf(battles) });

    /// <summary>
    /// The cast drops any fraction, so 1.5 would be sent as 1.
    /// </summary>
    public static void Speed(BattleManager battles, float speed) => ClientTracker.Send(
        new ClientTracker_BATTLE_SPEED_SET { battle_start_id = SessionOf(battles), trigger_time = TimeOf(battles), speed_factor = (int)speed });

    /// <summary>
    /// Reads the flag from the timer, so callers must set it before they call this.
    /// </summary>
    public static void Auto(BattleManager battles) => ClientTracker.Send(new ClientTracker_BATTLE_AUTO_BATTLE_SET
    {
        battle_start_id = SessionOf(battles), trigger_time = TimeOf(battles), is_auto = battles.Timer.IsPlayerSkillInputAuto ? 1 : 0,
    });

    private static string? SessionOf(BattleManager battles) => battles.Service?.Log.Session;
}
