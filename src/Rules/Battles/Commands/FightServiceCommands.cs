namespace ZOLT;

public sealed class BattleServiceCommand_ON_FIGHT_START() : BattleServiceCommand(eType.ON_FIGHT_START);

public sealed class BattleServiceCommand_ON_FIGHT_END() : BattleServiceCommand(eType.ON_FIGHT_END);

/// <summary>The life of some shark may have changed.</summary>
public sealed class BattleServiceCommand_ON_FIGHT_LIFE_UPDATE() : BattleServiceCommand(eType.ON_FIGHT_LIFE_UPDATE);

/// <summary>An attack goes on; sent for each slice of its time.</summary>
public sealed class BattleServiceCommand_ON_FIGHT_ATTACK_UPDATE() : BattleServiceCommand(eType.ON_FIGHT_ATTACK_UPDATE)
{
    /// <summary>Seconds that the attack has lasted.</summary>
    public float Duration { get; private set; }

    public float DeltaTime { get; private set; }

    public string Attacker { get; private set; } = "";

    public string Victim { get; private set; } = "";

    public BattleSharkFightAnimationData? RhythmData { get; private set; }

    /// <summary>Where the rhythm's clock stands.</summary>
    public float RhythmTime { get; private set; }

    public void Init(
        float duration, string attacker, string victim, float deltaTime, BattleSharkFightAnimationData? rhythmData, float rhythmTime)
    {
        Duration = duration;
        Attacker = attacker;
        Victim = victim;
        DeltaTime = deltaTime;
        RhythmData = rhythmData;
        RhythmTime = rhythmTime;
    }
}

/// <summary>An attack has played its rhythm to the end and begins it again.</summary>
public sealed class BattleServiceCommand_ON_FIGHT_ATTACK_LOOP() : BattleServiceCommand(eType.ON_FIGHT_ATTACK_LOOP)
{
    public int LoopTimes { get; private set; }

    public string Attacker { get; private set; } = "";

    public string Victim { get; private set; } = "";

    public BattleSharkFightAnimationData? RhythmData { get; private set; }

    public float RhythmTime { get; private set; }

    public void Init(int loop, string attacker, string victim, BattleSharkFightAnimationData? rhythmData, float rhythmTime)
    {
        LoopTimes = loop;
        Attacker = attacker;
        Victim = victim;
        RhythmData = rhythmData;
        RhythmTime = rhythmTime;
    }
}
