using System.Text;

namespace ZOLT;

/// <summary>Makes sharks that nobody owns.</summary>
public static class BattleVirtualTeam
{
    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public static BattleFishList GenerateVirtualSharkTeam(
        IEnumerable<BattleVirtualSharkConfig> configs, Battle.BattleGroup group, BreedRepository breeds) =>
        new(configs.Select((config, place) =>
        {
            string id = $"Virtual_{group}_{place}";
            return new FishData(
                id,
                Convert.ToBase64String(Encoding.UTF8.GetBytes(id)),
                breeds.Get<Breed>(config.BreedId),
                config.SharkLevel,
                [.. config.SkillLevel],
                isNew: false,
                config.SkinId);
        }).ToList());

    /// <exception cref="BreedNotExistException">There is no such boss.</exception>
    public static ArenaBoss GenerateVirualSharkBossTeam(BattleVirtualSharkConfig config, BreedRepository breeds) =>
        new(breeds.Get<BossBreed>(config.BreedId), config.SharkLevel, [.. config.SkillLevel]);
}
