/*
 * Writes authored values into animator parameters as a state begins or ends. Both callbacks go to
 * ExcuteTasks, which walks the one shared list in order and applies the tasks whose Condition
 * matches.
 */
using Vantor;

namespace ZOLT;

/// <summary>Sets parameters of the animator when a state is entered or left.</summary>
public sealed class SharkAnimatorBehaviorListener : StateScript
{
    public enum eCondition
    {
        ENTER,
        EXIT,
    }

    public enum eTaskParamType
    {
        BOOL,
        INT,
        FLOAT,
        TRIGGER,
    }

    public List<SharkAnimatorBehaviorListenerTask> Tasks { get; } = [];

    public override void OnEnter(Animator animator, int layer) => ExcuteTasks(eCondition.ENTER, animator);

    public override void OnExit(Animator animator, int layer) => ExcuteTasks(eCondition.EXIT, animator);

    public void ExcuteTasks(eCondition condition, Animator animator)
    {
        foreach (SharkAnimatorBehaviorListenerTask task in Tasks)
        {
            if (task.Condition == condition)
            {
                // The arms mix int and float, so the switch yields a float: a BOOL of false
                // becomes 0, an INT of 3 becomes 3, and whole numbers beyond 16,777,216 may be
                // rounded. TRIGGER has no arm of its own and takes the last one, 1.
                animator.Set(task.Parameter, task.Type switch
                {
                    eTaskParamType.BOOL => task.BOOL_Value ? 1 : 0,
                    eTaskParamType.INT => task.INT_Value,
                    eTaskParamType.FLOAT => task.FLOAT_Value,
                    _ => 1,
                });
            }
        }
    }
}

[Authored]
public sealed class SharkAnimatorBehaviorListenerTask
{
    public SharkAnimatorBehaviorListener.eCondition Condition { get; set; }

    /// <summary>
    /// Picks which of the three values below is read; the other two are ignored, and TRIGGER reads
    /// none.
    /// </summary>
    public SharkAnimatorBehaviorListener.eTaskParamType Type { get; set; }

    public string Parameter { get; set; } = "";

    public bool BOOL_Value { get; set; } = true;

    public int INT_Value { get; set; }

    public float FLOAT_Value { get; set; }
}
