/*
 * Lists five small bosses that share a name and a tag and differ in id and mesh: boss 3 is 700003
 * with mesh Collossal_Squid_3. StaticBossTournamentConfig names the same ids.
 */
namespace ZOLT;

public sealed class StaticBossBreedConfig : BossBreedConfig, IBuiltInTable
{
    public StaticBossBreedConfig()
    {
        for (int boss = 1; boss <= 5; boss++)
        {
            breed_list.Add(new()
            {
                breed_id = $"{700000 + boss}",
                breed_name = "Collossal_Squid",
                mesh_id = $"Collossal_Squid_{boss}",
                para_tag = $"{700000 + boss}",
                tag = "SmallBoss",
            });
        }

        configKey = nameof(GameConfigKey.BossBreed);
    }
}
