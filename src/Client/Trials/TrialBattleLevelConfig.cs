using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One battle of the trials.</summary>
public sealed class TrialBattleLevelConfig
{
    public enum eLevelType
    {
        NORMAL = 0,

        /// <summary>The section's master leads the opponents.</summary>
        MASTER = 1,
    }

    /// <summary>The section's id, "_" and the level's number.</summary>
    public required string Id { get; init; }

    public required BattleVirtualData VirtualData { get; init; }

    /// <summary>What the opponents are worth when the fight begins.</summary>
    public required int SuggestPower { get; init; }

    public eLevelType LevelType { get; init; }

    /// <summary>Opponents fire their skills. Those of the very first battle only bite.</summary>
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
            .. TrialOpponents.Make(sources, row, (section.FirstPower, section.LastPower)).Select((team, place) =>
            {
                BattleVirtualData data = new()
                {
                    Name = $"{section.Id}_{row.levels[place].section_level}",
                    OpponentTeam = team,
                    LevelId = row.area_id,
                };
                return new TrialBattleLevelConfig
                {
                    Id = TrialDataProxy.BuildLevelId(section.Id, row.levels[place].section_level),
                    VirtualData = data,
                    SuggestPower = TrialVirtualMatch.GetOpponentPowerFromVirtualData(data, sources),
                    SkillChargeFactor = section.SkillChargeFactor,
                    isAIAvailable = place >= section.LevelsWithoutSkills,
                    IsBlockPause = place < section.LevelsWithoutPause,
                    LevelType = place == row.levels.Count - 1 ? eLevelType.MASTER : eLevelType.NORMAL,
                };
            }),
        ];
    }
}
