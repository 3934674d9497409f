using Vantor;

namespace ZOLT;

/// <summary>Blends between two moods of the mix.</summary>
public sealed class SnapshotTransition : Script
{
    public MixingDesk mixer { get; set; } = null!;

    public float duration { get; set; }

    /// <summary>Two names.</summary>
    public List<string> snapshots { get; } = [];

    /// <param name="triggerNr">1 for the first mood, 2 for the second; others change nothing.</param>
    public void BlendSnapshot(int triggerNr)
    {
        if (triggerNr is 1 or 2)
        {
            Engine.Part<SoundStage>().MoveTo(mixer, snapshots[triggerNr - 1], duration);
        }
    }
}

/// <summary>Changes the mood when something, mostly the camera, comes into its place.</summary>
public sealed class SnapshotTrigger : Script, IContactListener
{
    public SnapshotTransition snapshotTransition { get; set; } = null!;

    public int triggerNr { get; set; }

    public void OnContactBegan(Collider other) => snapshotTransition.BlendSnapshot(triggerNr);
}
