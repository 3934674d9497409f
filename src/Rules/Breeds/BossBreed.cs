/*
 * Gives a boss the fight values and power figures of a species, read from three config tables.
 * ResolveGameConfig has to run before anything but Id is read, since the other members go straight
 * to the rows it stores. A boss is not a Breed, so code that asks for a Breed, such as
 * BreedFacade.GetStar, does not count it as one.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A boss: it fights, and nobody owns one.</summary>
public sealed class BossBreed : IBreedIdentifiable, IBreedFightable
{
    /// <summary>The table of fight values lists the sharks only. A boss without a row fights like a plain tank.</summary>
    private static readonly BreedFightParaConfigElement PlainTank =
        new() { hit_speed = 120, critical_damage = 100, block_rate = 20, block_damage = 50, move_speed = 50 };

    private BossBreedConfigItem row = null!;
    private BreedFightParaConfigElement fightParaConfig = null!;
    private BreedParaConfigItem paraConfig = null!;

    public string Id { get; private set; } = "";

    public string VisualId => row.mesh_id;

    public string Name => row.breed_name;

    public int Speed => fightParaConfig.move_speed;

    /// <summary>
    /// Uses the same unit as sharks do: the 120 of PlainTank becomes 1200.
    /// </summary>
    public int HitSpeed => fightParaConfig.hit_speed * Breed.HitSpeedUnit;

    public int DodgeRate => 0;

    public int BlockRate => fightParaConfig.block_rate;

    public int BlockDamage => fightParaConfig.block_damage;

    public int CriticalRate => fightParaConfig.critical_rate;

    public int CriticalDamage => fightParaConfig.critical_damage;

    public string BattleTag => row.tag;

    public void ResolveGameConfig(GameConfigCollection gameConfigCollection, string breedId)
    {
        Id = breedId;
        // This row is required, while the fight values on the next line may fall back to
        // PlainTank.
        row = gameConfigCollection.GetBossBreedConfig().Get(breedId) ?? throw new BreedNotExistException(breedId);
        fightParaConfig = gameConfigCollection.GetBreedFightParaConfig().Get(breedId) ?? PlainTank;
        paraConfig = gameConfigCollection.GetBreedParaConfig().Get(breedId);
    }

    public bool EqualTo(IBreedIdentifiable other) => Id == other.Id;

    public bool EqualTo(string otherId) => Id == otherId;

    public int ComputeAttack(int level) => paraConfig.GetAttack(level);

    public int ComputeLife(int level) => paraConfig.GetLife(level);

    public int ComputePower(int level) => paraConfig.GetPower(level);

    /// <summary>
    /// Skill levels are ignored, so a boss is matched by the power of its level alone.
    /// </summary>
    public int ComputeMatchmakingPower(int level, IReadOnlyList<int> skillLevel) => ComputePower(level);

    /// <remarks>A boss's skills belong to its fight and count nothing here.</remarks>
    public int ComputeSkillPower(IReadOnlyList<int> skillLevel) => 0;
}
