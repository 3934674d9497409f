using Vantor;

namespace ZOLT;

/// <summary>The endless strip of the lottery. Its few fields stay where they are: the skills move through them.</summary>
/// <remarks>Positions count fields. Only the mark of the field on which the strip stops is true; the others are decoration.</remarks>
public sealed class TrainingLottarySkillListView : Script
{
    /// <summary>One field in so many pretends to give two levels.</summary>
    private const int DoubleOdds = 5;

    private readonly List<TrainLottarySkillData> datas = [];
    private IReadOnlyList<SkillItemViewData> targetSkills = [];
    private float animPosition;
    private int targetAnimPosition;
    private int targetAddLevel;

    /// <summary>The fields, side by side; it is moved by parts of a field.</summary>
    public UIList controlPoint { get; set; } = null!;

    public int itemCount { get; set; } = 7;

    /// <summary>From the middle of one field to that of the next.</summary>
    public float viewUnitLength { get; set; }

    /// <summary>Where the strip stands within one round of its skills.</summary>
    public float ViewPosition => animPosition % targetSkills.Count;

    /// <summary>The field under the pointer.</summary>
    public TrainLottarySkillData Center => datas[centerViewIndex];

    private int centerViewIndex => itemCount / 2;

    public void Init(IReadOnlyList<SkillItemViewData> skills)
    {
        targetSkills = skills;
        animPosition = centerViewIndex % skills.Count;
        datas.Clear();
        datas.AddRange(Enumerable.Range(0, itemCount).Select(i => CreateField(i % skills.Count)));
        controlPoint.Fill(datas);
    }

    /// <summary>Chooses the place at which the strip will show what was drawn.</summary>
    /// <param name="result">What was drawn.</param>
    /// <param name="fields">About so many fields lie before it.</param>
    public float AnimStart(TrainSkillData result, int fields)
    {
        int count = targetSkills.Count;
        int rounds = (fields + count - 1) / count;
        animPosition = ViewPosition;
        targetAnimPosition = targetSkills.Index().First(pair => pair.Item.Slot == result.skillIndex).Index + (rounds * count);
        targetAddLevel = result.addLevel;
        return targetAnimPosition;
    }

    /// <summary>Moves the strip on, however far.</summary>
    public void UpdateViewPosition(float position)
    {
        for (int passed = (int)animPosition + 1; passed <= (int)position; passed++)
        {
            TrainLottarySkillData entering = CreateField((datas[^1].viewIndex + 1) % targetSkills.Count);
            datas.RemoveAt(0);
            datas.Add(passed + datas.Count - centerViewIndex == targetAnimPosition ? entering with { addLevel = targetAddLevel } : entering);
        }

        if ((int)position != (int)animPosition)
        {
            for (int i = 0; i < datas.Count; i++)
            {
                controlPoint.SetData(i, datas[i]);
            }
        }

        controlPoint.SceneObject.GetScript<Placement>()!.CentreX = -(position % 1) * viewUnitLength;
        animPosition = position;
    }

    /// <summary>The field on which the strip has stopped leaps.</summary>
    public void AnimFinish() => controlPoint[centerViewIndex].GetScript<Animator>()!.SetTrigger("Shine");

    private TrainLottarySkillData CreateField(int viewIndex) => new(targetSkills[viewIndex], viewIndex, GetRandomAddLevel(targetSkills[viewIndex]));

    private int GetRandomAddLevel(SkillItemViewData skill) => Math.Min(skill.MaxLevel - skill.Level, Engine.Random.Range(0, DoubleOdds) == 0 ? 2 : 1);
}
