namespace ZOLT;

/// <remarks>
/// Attack grows by a factor of 2.5 in ten rows, life by the curve of the species' grade, and power is their product by
/// the species' coefficient. All of it is counted in whole numbers: many values lie exactly on a half, which broken
/// numbers would round the wrong way.
/// Patches in content/server/tables change some of its values.
/// </remarks>
public sealed class StaticBreedParaConfig : BreedParaConfig, IBuiltInTable
{
    /// <summary>The power coefficients are hundred-thousandths.</summary>
    private const long PowerUnit = 100_000;

    private static readonly string[] Bosses = ["700001", "700002", "700003", "700004", "700005"];

    public StaticBreedParaConfig()
    {
        Dictionary<string, List<int>> curves =
            BuiltInRows.Read<Curve>("BreedPara2.curves").ToDictionary(one => one.curve, one => one.values);
        foreach (Species species in BuiltInRows.Read<Species>("BreedPara2"))
        {
            Add(species.breed_id, species.Rows(curves));
        }

        foreach (string boss in Bosses)
        {
            Add(boss, BuiltInRows.Read<BreedParaConfigItemLevel>("BreedPara2.boss"));
        }

        configKey = nameof(GameConfigKey.BreedPara2);
    }

    private void Add(string breed, List<BreedParaConfigItemLevel> rows) =>
        parameters.Add(breed, new BreedParaConfigItem { breed_id = breed, parameters = rows });

    private static long DivideRounded(long value, long by) => ((2 * value) + by) / (2 * by);

    private sealed class Curve
    {
        public string curve { get; init; } = "";

        public List<int> values { get; init; } = [];
    }

    private sealed class Species
    {
        public string breed_id { get; init; } = "";

        /// <summary>The attack of the first row is this many <see cref="per"/>ths.</summary>
        public int attack { get; init; }

        public int per { get; init; }

        public int power { get; init; }

        /// <summary>The curve that life follows.</summary>
        public string grade { get; init; } = "";

        /// <summary>The lives of a species that follows no curve; its rows begin at level 1.</summary>
        public List<int> lives { get; init; } = [];

        /// <summary>Sharks of the third class have a little less life than the curve.</summary>
        private int LifeFactor => breed_id[0] == '3' ? 9_900 : 10_000;

        public List<BreedParaConfigItemLevel> Rows(Dictionary<string, List<int>> curves)
        {
            List<int> attacks = curves["attack"];
            int firstLevel = lives.Count > 0 ? 1 : 0;
            List<BreedParaConfigItemLevel> rows = [];
            for (int i = 0; i + firstLevel < attacks.Count; i++)
            {
                long life = lives.Count > 0 ? lives[i] : DivideRounded((long)curves[grade][i] * LifeFactor, power);
                rows.Add(new BreedParaConfigItemLevel
                {
                    level = i + firstLevel,
                    attack = (int)DivideRounded((long)attack * attacks[i], per * attacks[0]),
                    life = (int)life,
                    power = (int)DivideRounded(power * attacks[i] * life, PowerUnit),
                });
            }

            return rows;
        }
    }
}
