using System.Globalization;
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

    /// <summary>What a player's team should be worth.</summary>
    public required int SuggestPower { get; init; }

    public eLevelType LevelType { get; init; }

    /// <summary>Opponents fire their skills. Those of the very first battle only bite.</summary>
    public bool IsAIAvailable { get; init; } = true;

    /// <summary>The battle has no pause, and so nobody can give it up.</summary>
    public bool IsBlockPause { get; init; }

    /// <summary>The levels of a section, with their opponents.</summary>
    public static List<TrialBattleLevelConfig> MakeAll(GameConfigCollection configs, TrialBattleSectionConfig section)
    {
        TrialConfigSection row = configs.GetTrialConfig().GetSection(section.Id)
            ?? throw new KeyNotFoundException($"The tables have no trial section {section.Id}");
        return
        [
            .. TrialOpponents.Make(configs, row, (section.FirstPower, section.LastPower)).Select((team, place) => new TrialBattleLevelConfig
            {
                Id = TrialDataProxy.BuildLevelId(section.Id, row.levels[place].section_level),
                SuggestPower = PreparedTeam.PowerOf(configs.GetBreedRepository(), team),
                IsAIAvailable = place >= section.LevelsWithoutSkills,
                IsBlockPause = place < section.LevelsWithoutPause,
                LevelType = place == row.levels.Count - 1 ? eLevelType.MASTER : eLevelType.NORMAL,
                VirtualData = new BattleVirtualData
                {
                    Name = string.Create(CultureInfo.InvariantCulture, $"{section.Id}_{row.levels[place].section_level}"),
                    OpponentTeam = team,
                    LevelId = row.area_id,
                    AIReactionOffset = section.AIReactionOffset,
                },
            }),
        ];
    }
}
