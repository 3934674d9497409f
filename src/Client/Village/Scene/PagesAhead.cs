using Vantor;
using ZOLT.UI.State;

namespace ZOLT;

/// <summary>Reads what the largest pages are made of while the player looks at the village, so that the tap which opens one doesn't wait for it.</summary>
public sealed class PagesAhead : Base
{
    private const float BeginsAfter = 4;
    private const float Pause = 0.25f;
    private const string Steps = "pages/Sharks/SharkInfo.xml";

    /// <summary>Parts stand before the pages that consist of them: no frame has much to read.</summary>
    private static readonly string[] Files =
    [
        "pages/Cards/ParentSpeciesCard.prefab", "pages/Sharks/Strengths.prefab", "pages/Sharks/Tabs.prefab", "pages/Sharks/SHARK_LIST_INFO.prefab",
        "battle/skills/ELECTRIC_SHOCK.asset",
        "pages/Encyclopedia/Family.prefab", "pages/Sharks/SHARK_LIST.prefab",
        "pages/Breeding/Pair.prefab", "pages/Breeding/BREED_ENTRANCE.prefab",
    ];

    /// <summary>What somebody holds outlives the sweeps of unused assets.</summary>
    private readonly List<object?> read = [];

    protected override void OnCreated() => StartTimer(nameof(ReadNext), BeginsAfter, ReadNext, Pause);

    private void ReadNext()
    {
        if (!CameraManager.IntroFinish || PageManager?.IsAnyPageShowed() != false)
        {
            return;
        }

        if (read.Count < Files.Length)
        {
            read.Add(Engine.Assets.Load<object>(Files[read.Count]));
            return;
        }

        // The first state machine of a run has to wait for the system's reader of XML.
        StopTimer(nameof(ReadNext));
        if (Engine.Assets.Load<TextAsset>(Steps)?.Text is { } steps)
        {
            PatientThreads.Usual.StartNew(() => StateMachineBuilder.BuildFromXML(steps));
        }
    }
}
