using Vantor;

namespace ZOLT;

/// <summary>Lets the parts of a result appear one after the other. A tap anywhere hurries them.</summary>
public sealed class BattleResultSteps : Widget, IPointerClick
{
    private readonly HashSet<SceneObject> unwanted = [];
    private BattleResultStepSettingElement? current;
    private int stepIndex = -1;
    private double stepEnd;

    public BattleResultSteps() => TakesTouches = true;

    public event Action<BattleResultStepSetting.Type>? Entered;

    /// <summary>Everything shows.</summary>
    public event Action? Finished;

    public List<BattleResultStepSetting> battleResultStepSetting { get; } = [];

    /// <summary>Chooses the variant of each step.</summary>
    [NotAuthored]
    public BattleResultData.Result Result { get; set; }

    public bool IsFinished => stepIndex >= battleResultStepSetting.Count;

    /// <summary>Keeps a part away that has nothing to say.</summary>
    public void Leave(SceneObject part) => unwanted.Add(part);

    public void OnPlayerTouch()
    {
        if (!IsFinished && current is { skipable: true })
        {
            EnterNext();
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => OnPlayerTouch();

    /// <remarks>Not before: what has never been active cannot be filled.</remarks>
    protected override void OnStart()
    {
        foreach (BattleResultStepSettingElement element in battleResultStepSetting.SelectMany(static step => step.battleResultStepSettingElements))
        {
            element.fadeIn.ForEach(static part => part.Active = false);
        }
    }

    protected override void OnUpdate()
    {
        if (!IsFinished && Now >= stepEnd)
        {
            EnterNext();
        }
    }

    private void EnterNext()
    {
        current?.fadeOut.ForEach(static part => part.Active = false);
        stepIndex++;
        if (IsFinished)
        {
            TakesTouches = false;
            Finished?.Invoke();
            return;
        }

        BattleResultStepSetting step = battleResultStepSetting[stepIndex];
        current = step.ElementFor(Result);
        current.fadeIn.ForEach(part => part.Active = !unwanted.Contains(part));
        stepEnd = Now + current.duration;
        Entered?.Invoke(step.type);
    }
}
