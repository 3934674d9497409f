using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Two teams that designers put together: for lessons, trials and tests.</summary>
public sealed class BattleVirtualData : DataAsset
{
    public List<BattleVirtualSharkConfig> PlayerTeam = [];

    public List<BattleVirtualSharkConfig> OpponentTeam = [];

    /// <summary>The stage.</summary>
    public int LevelId;

    /// <summary>Seconds that the opponent waits longer before it fires a skill.</summary>
    public int AIReactionOffset;
}

[Authored]
public sealed record BattleVirtualSharkConfig
{
    public string BreedId = "";

    public int SharkLevel = 1;

    /// <summary>One level for each skill slot; 0 is locked.</summary>
    public List<int> SkillLevel = [1, 1, 1];

    public int SkinId;

    public BattleSharkPatchData? Patch;
}
