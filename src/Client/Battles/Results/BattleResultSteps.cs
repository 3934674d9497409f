using Vantor;

namespace ZOLT;

/// <summary>Lets the parts of a result appear one after the other. A tap anywhere hurries them.</summary>
public sealed class BattleResultSteps : Widget, IPointerClick
{
    private readonly HashSet<SceneObject> unwanted = [];
    private int step = -1;
    private double stepEnd;

    public BattleResultSteps() => TakesTouches = true;

    /// <summary>Everything shows.</summary>
    public event Action? Finished;

    public List<BattleResultStepSetting> Steps { get; } = [];

    public bool IsFinished => step >= Steps.Count;

    /// <summary>Keeps a part away that has nothing to say.</summary>
    public void Leave(SceneObject part) => unwanted.Add(part);

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (!IsFinished && step >= 0 && Steps[step].Skipable)
        {
            Enter(step + 1);
        }
    }

    /// <remarks>Not before: what has never been active cannot be filled.</remarks>
    protected override void OnStart()
    {
        foreach (SceneObject part in Steps.SelectMany(static each => each.Parts))
        {
            part.Active = false;
        }
    }

    protected override void OnUpdate()
    {
        if (!IsFinished && Now >= stepEnd)
        {
            Enter(step + 1);
        }
    }

    private void Enter(int next)
    {
        step = next;
        if (IsFinished)
        {
            TakesTouches = false;
            Finished?.Invoke();
            return;
        }

        SceneObject[] parts = [.. Steps[step].Parts.Where(part => !unwanted.Contains(part))];
        Array.ForEach(parts, static part => part.Active = true);
        stepEnd = Now + (parts.Length > 0 ? Steps[step].Duration : 0);
    }
}
