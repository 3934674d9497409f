namespace ZOLT;

/// <summary>What a feature hands over to start a battle: who fights whom, and under which rules.</summary>
/// <param name="battleGame">The battle's record. Its session seeds all chance.</param>
public class BattleMatch(BattleGame battleGame, BattleMatch.Rule rule, ArenaParticipable player, ArenaParticipable opponent)
{
    public BattleGame BattleGameData => battleGame;

    public ArenaParticipable Player => player;

    public ArenaParticipable Opponent => opponent;

    public BattleService.eGameplayMode GameplayModel { get; init; } = BattleService.eGameplayMode.DUEL_SWITCH;

    /// <summary>Life at the start by place in the team; null is full life.</summary>
    public List<int>? PlayerTeamLife { get; init; }

    public List<int>? OpponentTeamLife { get; init; }

    /// <summary>Ids of skills that a shark gets on top of its own, by place.</summary>
    public List<List<string>?>? PlayerAddionalSkills { get; init; }

    public List<List<string>?>? OpponentAddionalSkills { get; init; }

    /// <summary>What changes a shark for this battle, by place.</summary>
    public List<BattleSharkPatchData?>? PlayerSharkPatches { get; init; }

    public List<BattleSharkPatchData?>? OpponentSharkPatches { get; init; }

    /// <summary>The stage to show; null is that of the battle's area.</summary>
    public int? LevelId { get; init; }

    public Rule GetRule() => rule;

    /// <summary>The battle's record before its first frame.</summary>
    /// <param name="battleFieldId">The area whose bubbles drift through the battle.</param>
    /// <param name="collectedBubbles">Bubbles collected earlier today, by id.</param>
    public BattleLog CreateLog(string playerId, string playerName, int battleFieldId, Dictionary<string, int> collectedBubbles) => new()
    {
        Session = battleGame.BattleSession,
        PlayerId = playerId,
        PlayerName = playerName,
        OpponentId = opponent.Id,
        OpponentName = opponent.Name,
        BattleFieldId = battleFieldId,
        PlayerTeam = GetLogSharks(player),
        OpponentTeam = GetLogSharks(opponent),
        PlayerTeamLife = PlayerTeamLife,
        OpponentTeamLife = OpponentTeamLife,
        PlayerAddionalSkills = PlayerAddionalSkills,
        OpponentAddionalSkills = OpponentAddionalSkills,
        PlayerSharkPatches = PlayerSharkPatches?.ConvertAll(static patch => patch?.Name),
        OpponentSharkPatches = OpponentSharkPatches?.ConvertAll(static patch => patch?.Name),
        FPS = (int)MathF.Round(1 / rule.updateTimeStep),
        IsAIAvailable = rule.isAIAvailable,
        IsBubbleAvailable = rule.isBubbleAvailable,
        AIReactionOffset = rule.AIReactionOffset,
        SkillChargeFactor = rule.SkillChargeFactor,
        BiteDamageFactor = rule.BiteDamageFactor,
        CollectedBubblesBeforeBattle = collectedBubbles,
        Model = battleGame.Mode,
    };

    private static List<BattleLog_Shark> GetLogSharks(ArenaParticipable side) => side.GetTeamMembers().ConvertAll(static unit =>
        new BattleLog_Shark
        {
            uid = unit.Id,
            name_base64 = unit.Name,
            level = unit.Level,
            breedId = unit.BreedId,
            skillLevel = [.. unit.GetSkillLevel()],
            skin = unit.Skin,
        });

    /// <summary>The settings of one battle.</summary>
    public sealed class Rule
    {
        /// <summary>Seconds of game time from one batch of logic frames to the next.</summary>
        public float updateTimeStep = 0.1f;

        /// <summary>Logic frames in a batch.</summary>
        public int updateSpeedFactor = 1;

        /// <summary>The opponent fires its skills.</summary>
        public bool isAIAvailable = true;

        /// <summary>Seconds that it waits longer before it does.</summary>
        public int AIReactionOffset;
        public float SkillChargeFactor = 1;
        public float BiteDamageFactor = 1;
        public bool isBubbleAvailable = true;

        /// <summary>Portraits don't show how skills charge.</summary>
        public bool blockUIAvatarVFX;

        /// <summary>The arena's area; -1 is the one that the player explores.</summary>
        public int battleFieldId = -1;
    }
}
