using Vantor;

namespace ZOLT;

/// <summary>A row of the list of trials. A string of pearls winds through all rows.</summary>
public abstract class TrialLevelItemView : Cell
{
    private Routine? animation;

    [NotAuthored]
    public TrialLevelItemData? Data { get; private set; }

    public TrialLevelLine _line { get; set; } = null!;

    /// <summary>What stands on the line, which swings out to the left and to the right by turns.</summary>
    public Placement Stop { get; set; } = null!;

    /// <summary>What lies beside it.</summary>
    public Placement Body { get; set; } = null!;

    protected TrialListState State { get; private set; } = null!;

    public void SetData(TrialListState state, TrialLevelItemData data)
    {
        animation?.Stop();
        (State, Data) = (state, data);
        Refresh();
    }

    public override void Refresh()
    {
        bool isRight = _line.SwingsRight = Data!.DataIndex % 2 == 1;
        Stop.CentreX = (isRight ? 1 : -1) * TrialLevelLine.Swing;
        Body.CentreX = (isRight ? -1 : 1) * MathF.Abs(Body.CentreX ?? 0);
    }

    public void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case TriallevelItemViewCommandData_LevelUnlockAnim unlock when unlock.DataIndex == Data?.DataIndex:
                PlayUnlock(unlock.Duration);
                break;
            case TriallevelItemViewCommandData_LevelCompleteAnim complete when complete.DataIndex == Data?.DataIndex:
                PlayComplete(complete.Duration);
                break;
            case TriallevelItemViewCommandData_LineForwardAnim line:
                PlayLineForewardAnim(line);
                break;
        }
    }

    /// <summary>The level has just been won.</summary>
    protected virtual void PlayComplete(float duration)
    {
    }

    /// <summary>The level is the next one from now on.</summary>
    protected virtual void PlayUnlock(float duration)
    {
    }

    /// <summary>The pearls light up towards the row above.</summary>
    protected virtual void PlayExitAnim(float duration) => PlayLineFlowAnim(duration, 0.5f, 1);

    /// <summary>They light up from the row below.</summary>
    protected virtual void PlayEnterAnim(float duration) => PlayLineFlowAnim(duration, 0, 0.5f);

    /// <param name="level">0 to 1: how far from below the pearls shine.</param>
    protected void SetLineState(float level) => _line.Level = level;

    protected void PlayLineFlowAnim(float duration, float from, float to)
    {
        animation = StartRoutine(Flow());

        IEnumerator<Wait?> Flow()
        {
            yield return Wait.Over(duration * 0.9f, Easing.Linear, share => SetLineState(float.Lerp(from, to, share)));
        }
    }

    protected override void OnCreated() => SceneObject.AddScript<TrialLevelItemViewEventListener>(listener => listener.Init(this));

    private void PlayLineForewardAnim(TriallevelItemViewCommandData_LineForwardAnim line)
    {
        animation?.Stop();
        if (line.LineExitDataIndex == Data?.DataIndex)
        {
            PlayExitAnim(line.Duration);
        }
        else if (line.LineEnterDataIndex == Data?.DataIndex)
        {
            PlayEnterAnim(line.Duration);
        }
    }
}

/// <summary>Hears the list's commands for a row, which is no view itself.</summary>
public sealed class TrialLevelItemViewEventListener : View
{
    private TrialLevelItemView owner = null!;

    public void Init(TrialLevelItemView itemView) => owner = itemView;

    public override void OnMessage(IMessage message)
    {
        if (owner.IsRunning)
        {
            owner.OnMessage(message);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_LEVEL_UI_COMMAND);
        base.OnCreated();
    }
}
