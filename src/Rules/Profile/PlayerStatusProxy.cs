/*
 * Reads and changes the player's status record: level and experience, village layout, unlocked
 * area, one-off flags and download stages. Experience is handed on to the record's PlayerExp,
 * which works out the levels itself but needs the level table that PostLoad gives it. OnMigration
 * brings old records up to date in place. The methods here only change the record; callers such as
 * ExpAction save the player data afterwards.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's level, village and progress.</summary>
public sealed class PlayerStatusProxy : RecordProxy<PlayerStatus>
{
    public int Level => Record.exp.PlayerLevel;

    /// <summary>Counted from the start of the level.</summary>
    public int Exp => Record.exp.ExpAmount;

    /// <summary>The highest unlocked reef area.</summary>
    public int UnlockedProgress
    {
        get => Record.unlockedProgress;
        set => Record.unlockedProgress = value;
    }

    public int MountainId
    {
        get => Record.mountainId;
        set => Record.mountainId = value;
    }

    /// <summary>The download stages reached: stage n is bit n.</summary>
    public int PlayerOTAStage => Record.PlayerOTAStage;

    public override void OnMigration()
    {
        // Stage 1 cannot be reached before stage 0; old records only noted the last one.
        if (Record.PlayerOTAStage == 0b10)
        {
            Record.PlayerOTAStage = 0b11;
        }

        // A record at version 0 goes to 1; at 1 the test fails, so a later run leaves it alone.
        if (Record.ConfigMigrationVersion <= PlayerStatus.ConfigMigrationVersionUpdateAreaUnlockProgress)
        {
            Record.ConfigMigrationVersion++;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        // Has to run before GetCurrentExpMax or AddPlayerExp, which throw
        // InvalidOperationException while PlayerExp has no table.
        Record.exp.SetPlayerLevelConfig(gameConfigCollection.GetPlayerLevelConfig());
    }

    public int GetCurrentExpMax() => Record.exp.GetTarget();

    public void AddPlayerExp(int amount) => Record.exp.AddExp(amount);

    /// <summary>
    /// At progress 3, areas 1 to 3 are open and 4 is not.
    /// </summary>
    public bool AreaUnlocked(int areaId) => Record.unlockedProgress >= areaId;

    public bool HasFlag(PlayerStatus.ePlayerFlag flag) => Record.flags.Contains((int)flag);

    public void AddFlag(PlayerStatus.ePlayerFlag flag)
    {
        if (!HasFlag(flag))
        {
            Record.flags.Add((int)flag);
        }
    }

    public void RemoveFlag(PlayerStatus.ePlayerFlag flag) => Record.flags.RemoveAll(held => held == (int)flag);

    public void SetOldPlayer(bool isOldPlayer) => Record.isOldPlayer = isOldPlayer;

    /// <summary>
    /// Stages add up: stage 2 on 0b011 gives 0b111, and setting it again changes nothing.
    /// </summary>
    public void SetPlayerOTAStage(int stage) => Record.PlayerOTAStage |= 1 << stage;

    public void ResetPlayerOTAStage() => Record.PlayerOTAStage = 0;
}
