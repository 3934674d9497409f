using Vantor;

namespace ZOLT.Art;

/// <summary>The ring of a training hall, seen from its open side.</summary>
public sealed class TrainingRingStage : StageScenery
{
    /// <summary>Purple and gold instead of blue and stone.</summary>
    public bool IsGolden { get; set; }

    private protected override LitScenery Set => TrainingRingSet.Of(IsGolden);

    /// <inheritdoc cref="ScallopStage.Prepare"/>
    public static void Prepare(bool isGolden) => PatientThreads.Usual.StartNew(() => TrainingRingSet.Of(isGolden));
}
