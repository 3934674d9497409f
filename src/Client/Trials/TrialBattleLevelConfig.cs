using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One battle of the trials.</summary>
public sealed class TrialBattleLevelConfig
{
    private readonly Lazy<BattleVirtualData> virtualData;
    private readonly Lazy<int> suggestPower;

    /// <summary>Opponents are put together and weighed when somebody asks for them: the start of the game need not read the skills of all.</summary>
    private TrialBattleLevelConfig(BattleServiceConfigSourceCollection sources, Func<BattleVirtualData> makeData)
    {
        virtualData = new(makeData);
        suggestPower = new(() => TrialVirtualMatch.GetOpponentPowerFromVirtualData(VirtualData, sources));
    }

    public enum eLevelType
    {
        NORMAL = 0,

        /// <summary>The section's master leads the opponents.</summary>
        MASTER = 1,
    }

    /// <summary>The section's id, "_" and the level's number.</summary>
    public required string Id { get; init; }

    public BattleVirtualData VirtualData => virtualData.Value;

    /// <summary>What the opponents are worth when the fight begins.</summary>
    public int SuggestPower => suggestPower.Value;

    public eLevelType LevelType { get; init; }

    /// <summary>Opponents fire their skills. Those of the first sections only bite.</summary>
    public bool isAIAvailable { get; init; } = true;

    public float SkillChargeFactor { get; init; } = 1;

    /// <summary>The battle has no pause, and so nobody can give it up.</summary>
    public bool IsBlockPause { get; init; }

    /// <summary>The levels of a section, with their opponents. A section that is only a farm has none.</summary>
    public static List<TrialBattleLevelConfig> MakeAll(BattleServiceConfigSourceCollection sources, TrialBattleSectionConfig section)
    {
        TrialConfigSection row = sources.Configs.GetTrialConfig().GetSection(section.Id)
            ?? throw new KeyNotFoundException($"The tables have no trial section {section.Id}");
        return !row.is_battle_mode ? [] :
        [
            .. row.levels.Select((level, place) => new TrialBattleLevelConfig(sources, () => new BattleVirtualData
            {
                Name = $"{section.Id}_{level.section_level}",
                OpponentTeam = TrialOpponents.Make(sources, row, place, (section.FirstPower, section.LastPower)),
                LevelId = row.area_id,
            })
            {
                Id = TrialDataProxy.BuildLevelId(section.Id, level.section_level),
                SkillChargeFactor = section.SkillChargeFactor,
                isAIAvailable = place >= section.LevelsWithoutSkills,
                IsBlockPause = place < section.LevelsWithoutPause,
                LevelType = place == row.levels.Count - 1 ? eLevelType.MASTER : eLevelType.NORMAL,
            }),
        ];
    }
}
