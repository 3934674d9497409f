using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>Makes sharks that nobody owns.</summary>
public static class BattleVirtualTeam
{
    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public static BattleFishList GenerateVirtualSharkTeam(
        IEnumerable<BattleVirtualSharkConfig> configs, Battle.BattleGroup group, BreedRepository breeds) =>
        new(configs.Select((config, place) =>
        {
            string id = PrefixOf(group) + place;
            return new FishData(
                id,
                Base64Util.Encode(id),
                breeds.Get<Breed>(config.BreedId),
                config.SharkLevel,
                [.. config.SkillLevel],
                isNew: false,
                config.SkinId);
        }).ToList());

    /// <summary>Whether a name is one that such a team gives. A shark that is won as a prize brings it along.</summary>
    public static bool IsPlaceName(string name) =>
        Enum.GetValues<Battle.BattleGroup>().Any(group => name.StartsWith(PrefixOf(group), StringComparison.Ordinal));

    /// <exception cref="BreedNotExistException">There is no such boss.</exception>
    public static ArenaBoss GenerateVirualSharkBossTeam(BattleVirtualSharkConfig config, BreedRepository breeds) =>
        new(breeds.Get<BossBreed>(config.BreedId), config.SharkLevel, [.. config.SkillLevel]);

    private static string PrefixOf(Battle.BattleGroup group) => $"Virtual_{group}_";
}
