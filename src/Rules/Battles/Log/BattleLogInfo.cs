/*
 * Wraps one BattleLog so that a running battle can read its setup and append inputs to it.
 * IBattleLogInfo is the reading side, which BattleServiceLog uses; BattleLogInfo adds InsertInput
 * and GetInput, with which BattleSubService_Input records or replays. Properties read the wrapped
 * log at each call, so later changes show through, and texts and collections that are null there
 * read as empty.
 */
namespace ZOLT;

/// <summary>A battle's record to read.</summary>
public interface IBattleLogInfo
{
    string Session { get; }

    string PlayerId { get; }

    string OpponentId { get; }

    string PlayerName { get; }

    string OpponentName { get; }

    int BattleFieldId { get; }

    IReadOnlyList<BattleLog_Shark> PlayerTeam { get; }

    IReadOnlyList<BattleLog_Shark> OpponentTeam { get; }

    /// <inheritdoc cref="BattleLog.PlayerTeamLife"/>
    IReadOnlyList<int> OpponentTeamLife { get; }

    IReadOnlyList<BattleLog_Input> Input { get; }

    int FPS { get; }

    bool IsAIAvailable { get; }

    bool IsBubbleAvailable { get; }

    float AIReactionOffset { get; }

    float SkillChargeFactor { get; }

    float BiteDamageFactor { get; }

    IReadOnlyDictionary<string, int> CollectedBubblesBeforeBattle { get; }

    BattleGame.BattleMode Model { get; }

    string ToJson();
}

/// <summary>The running battle's record: reads what was set up, and keeps the inputs that take effect.</summary>
public sealed class BattleLogInfo(BattleLog log) : IBattleLogInfo
{
    public string Session => log.Session ?? "";

    public string PlayerId => log.PlayerId ?? "";

    public string OpponentId => log.OpponentId ?? "";

    public string PlayerName => log.PlayerName ?? "";

    public string OpponentName => log.OpponentName ?? "";

    public int BattleFieldId => log.BattleFieldId;

    public IReadOnlyList<BattleLog_Shark> PlayerTeam => log.PlayerTeam ?? [];

    public IReadOnlyList<BattleLog_Shark> OpponentTeam => log.OpponentTeam ?? [];

    /// <summary>
    /// An empty list in place of null keeps its meaning, since a place without an entry starts at
    /// full life.
    /// </summary>
    public IReadOnlyList<int> OpponentTeamLife => log.OpponentTeamLife ?? [];

    /// <summary>
    /// The empty fallback isn't stored in the log; only InsertInput creates the list there, so
    /// reading leaves the written record unchanged.
    /// </summary>
    public IReadOnlyList<BattleLog_Input> Input => log.Input ?? [];

    public int FPS => log.FPS;

    public bool IsAIAvailable => log.IsAIAvailable;

    public bool IsBubbleAvailable => log.IsBubbleAvailable;

    public float AIReactionOffset => log.AIReactionOffset;

    public float SkillChargeFactor => log.SkillChargeFactor;

    public float BiteDamageFactor => log.BiteDamageFactor;

    public IReadOnlyDictionary<string, int> CollectedBubblesBeforeBattle => log.CollectedBubblesBeforeBattle ?? [];

    public BattleGame.BattleMode Model => log.Model;

    /// <summary>
    /// Writes the wrapped log as it is now, so the text holds just the inputs inserted so far;
    /// BattleOutcome takes it as the battle's record.
    /// </summary>
    public string ToJson() => log.ToJson();

    public void InsertInput(BattleLog_Input input) => (log.Input ??= []).Add(input);

    /// <summary>The inputs of one logic frame, in the order in which they took effect.</summary>
    public IEnumerable<BattleLog_Input> GetInput(int frame) => Input.Where(input => input.Frame == frame);
}
