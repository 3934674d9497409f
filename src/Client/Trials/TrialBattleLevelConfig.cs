using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One battle of the trials.</summary>
public sealed class TrialBattleLevelConfig
{
    private const int FullStrength = 100;

    public enum eLevelType
    {
        NORMAL = 0,

        /// <summary>The section's master leads the opponents.</summary>
        MASTER = 1,
    }

    /// <summary>The section's id, "_" and the level's number.</summary>
    public required string Id { get; init; }

    public required BattleVirtualData VirtualData { get; init; }

    /// <summary>What a player's team should be worth. The trials' benchmark fits the opponents to it.</summary>
    public required int SuggestPower { get; init; }

    public eLevelType LevelType { get; init; }

    /// <summary>Opponents fire their skills. Those of the very first battle only bite.</summary>
    public bool isAIAvailable { get; init; } = true;

    public float SkillChargeFactor { get; init; } = 1;

    /// <summary>The battle has no pause, and so nobody can give it up.</summary>
    public bool IsBlockPause { get; init; }

    /// <summary>The patch that leaves a shark so many hundredths of its life and attack; null for all of them.</summary>
    public static string? PatchNameOf(int strength) => strength == FullStrength ? null : $"Trial{strength}";

    /// <summary>The levels of a section, with their opponents. A section that is only a farm has none.</summary>
    public static List<TrialBattleLevelConfig> MakeAll(BattleServiceConfigSourceCollection sources, TrialBattleSectionConfig section)
    {
        GameConfigCollection configs = sources.Configs;
        TrialConfigSection row = configs.GetTrialConfig().GetSection(section.Id)
            ?? throw new KeyNotFoundException($"The tables have no trial section {section.Id}");
        return !row.is_battle_mode ? [] :
        [
            .. TrialOpponents.Make(configs, row, (section.FirstPower, section.LastPower)).Select((team, place) => new TrialBattleLevelConfig
            {
                Id = TrialDataProxy.BuildLevelId(section.Id, row.levels[place].section_level),
                SuggestPower = TrialOpponents.PowerAt(place, row.levels.Count, (section.FirstPower, section.LastPower)),
                SkillChargeFactor = section.SkillChargeFactor,
                isAIAvailable = place >= section.LevelsWithoutSkills,
                IsBlockPause = place < section.LevelsWithoutPause,
                LevelType = place == row.levels.Count - 1 ? eLevelType.MASTER : eLevelType.NORMAL,
                VirtualData = new BattleVirtualData
                {
                    Name = $"{section.Id}_{row.levels[place].section_level}",
                    OpponentTeam = Patched(team, sources.Assets, place < section.Strengths.Count ? section.Strengths[place] : FullStrength),
                    LevelId = row.area_id,
                    AIReactionOffset = section.AIReactionOffset,
                },
            }),
        ];
    }

    private static List<BattleVirtualSharkConfig> Patched(List<BattleVirtualSharkConfig> team, IBattleAssets assets, int strength)
    {
        BattleSharkPatchData? patch = PatchNameOf(strength) is { } name ? assets.GetPatch(name) : null;
        team.ForEach(shark => shark.Patch = patch);
        return team;
    }
}
