using Vantor;

namespace ZOLT.Art;

/// <summary>A giant scallop with its dais.</summary>
public sealed class ScallopStage : StageScenery
{
    private protected override LitScenery Set => SharkStageSet.Instance;

    /// <summary>Draws the set ahead, so that it is there when the stage opens.</summary>
    public static void Prepare() => PatientThreads.Usual.StartNew(static () => SharkStageSet.Instance);
}
