/*
 * Makes the fight parameters of a species from its built-in row and its class. The constructor
 * reads the rows, and Build adds the columns that the first digit of the id decides. Listed holds
 * what differs within a class.
 */
namespace ZOLT;

public sealed class StaticBreedFightParaConfig : BreedFightParaConfig, IBuiltInTable
{
    public StaticBreedFightParaConfig()
    {
        elements = BuiltInRows.Read<Listed>("BreedFightPara").ConvertAll(Build);
        configKey = nameof(GameConfigKey.BreedFightPara);
    }

    /// <summary>
    /// The id must not be empty, since its first character is read. Only ids that begin with
    /// neither 1 nor 2 get a block rate, 20; the block damage of 50 is set for the others too,
    /// beside a rate of 0.
    /// </summary>
    private static BreedFightParaConfigElement Build(Listed row)
    {
        (int hitSpeed, int criticalDamage, int blockRate, int moveSpeed) = row.breed_id[0] switch
        {
            '1' => (40, 150, 0, 40),
            '2' => (80, 100, 0, 50),
            _ => (120, 100, 20, 50),
        };
        return new BreedFightParaConfigElement
        {
            breed_id = row.breed_id,
            hit_speed = hitSpeed,
            critical_rate = row.critical_rate,
            critical_damage = criticalDamage,
            block_rate = blockRate,
            block_damage = 50,
            move_speed = moveSpeed,
            exp_para = row.exp_para,
            produce_para = row.produce_para,
        };
    }

    private sealed class Listed
    {
        public string breed_id { get; init; } = "";

        public int critical_rate { get; init; }

        public int exp_para { get; init; }

        public int produce_para { get; init; }
    }
}
