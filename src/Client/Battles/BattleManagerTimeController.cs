using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The battle's pace: paused, or as fast as the player likes it.</summary>
public sealed class BattleManagerTimeController(GameEngine engine)
{
    private const string SpeedKey = "Battle.TimeScale";
    private const string AutoKey = "Battle.PlayerSkillInputAuto";
    private const float Fastest = 5;

    public bool IsBattlePaused { get; private set; }

    public float BattleTimeScale { get; private set; } = 1;

    /// <summary>The pace that the player chose last, 1 to 5.</summary>
    public float LastBattleTimeScale
    {
        get => Math.Clamp(LocalInfo.GetFloat(SpeedKey), 1, Fastest);
        private set => LocalInfo.SetFloat(SpeedKey, value);
    }

    /// <summary>The player's skills are fired as soon as a computer player would do it.</summary>
    public bool IsPlayerSkillInputAuto
    {
        get => LocalInfo.GetBool(AutoKey);
        set => LocalInfo.SetBool(AutoKey, value);
    }

    internal void PauseAndPlay()
    {
        IsBattlePaused = !IsBattlePaused;
        Apply();
    }

    internal void SetTimeScale(float scale)
    {
        BattleTimeScale = LastBattleTimeScale = scale;
        Apply();
    }

    /// <summary>Gives the game its usual pace back.</summary>
    internal void Reset()
    {
        IsBattlePaused = false;
        BattleTimeScale = 1;
        Apply();
    }

    private void Apply() => engine.Time.Scale = IsBattlePaused ? 0 : BattleTimeScale;
}
