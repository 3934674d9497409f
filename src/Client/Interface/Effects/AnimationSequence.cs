namespace ZOLT;

/// <summary>Plays stages one after the other, each for its duration.</summary>
public sealed class AnimationSequence : Base
{
    private bool isPlaying;
    private int stageIndex;
    private float timePassed;

    public List<AnimationSequenceStage> stages { get; } = [];

    /// <summary>Begins with the first stage, unless the sequence runs already.</summary>
    public void Run()
    {
        if (!isPlaying)
        {
            Enter(0);
        }
    }

    protected override void OnUpdate()
    {
        if (isPlaying && (timePassed += Engine.Time.FrameTime) >= stages[stageIndex].duration)
        {
            Enter(stageIndex + 1);
        }
    }

    private void Enter(int index)
    {
        stageIndex = index;
        timePassed = 0;
        isPlaying = index < stages.Count;
        if (isPlaying)
        {
            stages[index].Enter(SceneObject);
        }
    }
}
