namespace ZOLT;

/// <summary>Tells pages which skills a shark has.</summary>
public static class SkillDescriptionService
{
    /// <summary>The skills as a battle would have them.</summary>
    public static IReadOnlyList<BattleSharkSkill> GetBattleSkills(int teamPos, FishData fishData, IBattleAssets assets) =>
        new BattleSharkData(
            Battle.BattleGroup.PLAYER, teamPos, new FishDataBattleWrapper(fishData), assets.GetGlobalConfig(), assets).Skills;
}
