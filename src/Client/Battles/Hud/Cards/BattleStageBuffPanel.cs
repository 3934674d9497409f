using Vantor;

namespace ZOLT;

/// <summary>What strengthens or ails a shark, as a row of small pictures. Each tells its name when it comes.</summary>
public sealed class BattleStageBuffPanel : View
{
    private const float HintDelay = 1;
    private const float HintSeconds = 1;

    private readonly List<BattleStageBuffUIInstance> entries = [];
    private IBattleSharkDataInfo? data;

    /// <summary>Places of the pictures, in order. What has no place is not shown.</summary>
    public List<SceneObject> Anchors { get; } = [];

    public Template BuffUIInstance { get; set; } = null!;

    public Template BuffHintInstance { get; set; } = null!;

    public SceneObject BuffHintAnchor { get; set; } = null!;

    public void Init(IBattleSharkDataInfo shark) => data = shark;

    /// <summary>Says what a buff is called.</summary>
    public void ShowHint(IBattleBuffInfo buff)
    {
        SceneObject hint = BuffHintInstance.Copy(BuffHintAnchor);
        hint.GetScript<BattleStageHintAnimation>()!.SetData(LumentaLocalization.TryGet(buff.SO.ShortDesLoc), null);
        hint.Destroy(HintSeconds);
    }

    protected override void OnUpdate()
    {
        if (data is null)
        {
            return;
        }

        IBattleBuffInfo[] shown = data.IsDead ? [] : [.. data.BuffsInfo.Where(static buff => buff.Icon.Length > 0)];
        foreach (BattleStageBuffUIInstance gone in entries.FindAll(entry => !shown.Contains(entry.Buff)))
        {
            entries.Remove(gone);
            gone.SceneObject.Destroy();
        }

        foreach (IBattleBuffInfo buff in shown)
        {
            if (!entries.Exists(entry => entry.Buff == buff))
            {
                entries.Add(Make(buff));
            }
        }

        for (int i = 0; i < entries.Count; i++)
        {
            entries[i].SceneObject.Active = i < Anchors.Count;
            if (i < Anchors.Count && entries[i].SceneObject.Parent != Anchors[i])
            {
                entries[i].SceneObject.Parent = Anchors[i];
            }
        }
    }

    private BattleStageBuffUIInstance Make(IBattleBuffInfo buff)
    {
        BattleStageBuffUIInstance entry = BuffUIInstance.Copy(SceneObject).GetScript<BattleStageBuffUIInstance>()!;
        entry.LoadBuff(buff);
        StartRoutine(DelayFunc(HintDelay, () =>
        {
            if (!buff.IsDestroyed)
            {
                ShowHint(buff);
            }
        }));
        return entry;
    }
}
