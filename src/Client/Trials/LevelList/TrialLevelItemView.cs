using Vantor;

namespace ZOLT;

/// <summary>A row of the list of trials. A line of water leads through all rows.</summary>
public abstract class TrialLevelItemView : Cell
{
    private Routine? flow;

    [NotAuthored]
    public TrialLevelItemData? Data { get; private set; }

    public TrialLevelLine _line { get; set; } = null!;

    protected TrialListState State { get; private set; } = null!;

    public void SetData(TrialListState state, TrialLevelItemData data)
    {
        flow?.Stop();
        (State, Data) = (state, data);
        Refresh();
    }

    /// <summary>The level has just been won.</summary>
    public virtual void PlayComplete()
    {
    }

    /// <summary>The level is the next one from now on.</summary>
    public virtual void PlayUnlock()
    {
    }

    /// <summary>The water flows on to the row above.</summary>
    public void PlayExitAnim(float duration) => Flow(duration, 0.5f, 1);

    /// <summary>The water comes from the row below.</summary>
    public virtual void PlayEnterAnim(float duration) => Flow(duration, 0, 0.5f);

    protected void Flow(float duration, float from, float to)
    {
        flow?.Stop();
        flow = StartRoutine(PlayLineFlowAnim(duration * 0.9f, from, to));
    }

    private IEnumerator<Wait?> PlayLineFlowAnim(float duration, float from, float to)
    {
        yield return Wait.Over(duration, Easing.Linear, share => _line.Level = float.Lerp(from, to, share));
    }
}
