namespace ZOLT;

/// <summary>How large each place of the game shows a shark of a level.</summary>
/// <remarks>Sharks grow with every tenth level from the fiftieth on; below, they are babies.</remarks>
public sealed class GlobalSharkScaleConfig : DataAsset, IAuthoredCheck
{
    private const int LevelsPerStep = 10;
    private const int FirstGrowing = 5;

    private float[]? scales;

    public enum eFeature
    {
        DEFAULT,
        VILLAGE,
        BATTLE,
        STAGE_FEED,
        STAGE_BREED,
        STAGE_TRAIN,
        STAGE_ADULT,
        UI_SHARKPEDIA,
    }

    public float BabySharkScale { get; set; } = 1;

    /// <summary>From which displayed level on a shark grows by how much with each further one.</summary>
    public List<SharkScaleLevelStep> LevelScaleSteps { get; } = [];

    /// <summary>How each place turns a shark's growth into a size. A place without a curve shows the growth itself.</summary>
    public Dictionary<eFeature, SharkScaleFeatureConfig> Features { get; } = [];

    /// <param name="sharkLevel">Beyond the last step, sharks stay as large as there.</param>
    public float GetSharkScale(eFeature feature, int sharkLevel)
    {
        int shown = Math.Max(1, sharkLevel / LevelsPerStep);
        scales ??= GenerateLevelScaleMapper();
        float growth = shown < FirstGrowing ? BabySharkScale : scales[Math.Min(shown, scales.Length) - 1];
        return Features.TryGetValue(feature, out SharkScaleFeatureConfig? curve) ? curve.scale * MathF.Pow(growth, curve.levelPow) : growth;
    }

    /// <summary>The step whose size a displayed level has.</summary>
    public SharkScaleLevelStep GetStep(int shownLevel) =>
        LevelScaleSteps.Where(step => step.level <= shownLevel).MaxBy(static step => step.scale) ?? LevelScaleSteps[0];

    /// <summary>Text key of what the size of a shark is called.</summary>
    public string GetSizeLoc(int sharkLevel) => GetStep(sharkLevel / LevelsPerStep).sizeLoc;

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (LevelScaleSteps.Count == 0)
        {
            report("there is no step of growth");
        }
    }

    private float[] GenerateLevelScaleMapper()
    {
        float[] mapper = new float[Math.Max(FirstGrowing, LevelScaleSteps.Select(static step => step.level).DefaultIfEmpty(0).Max())];
        Array.Fill(mapper, 1);
        for (int i = FirstGrowing; i < mapper.Length; i++)
        {
            mapper[i] = mapper[i - 1] + MathF.Max(0, GetStep(i).scale);
        }

        return mapper;
    }
}

/// <summary>A stretch of levels over which sharks grow evenly.</summary>
[Authored]
public sealed record SharkScaleLevelStep
{
    public int level { get; init; }

    /// <summary>Growth with each level.</summary>
    public float scale { get; init; }

    /// <summary>Text key of what sharks of this size are called.</summary>
    public string sizeLoc { get; init; } = "";
}

/// <summary>scale × growth to the power of levelPow.</summary>
[Authored]
public sealed record SharkScaleFeatureConfig
{
    public float levelPow { get; init; } = 1;

    public float scale { get; init; } = 1;
}
