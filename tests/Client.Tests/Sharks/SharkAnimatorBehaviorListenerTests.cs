/*
 * Plays two states of an Animator by name and reads the parameters that the listener on one of
 * them sets. The listener sits in the state's scripts and the Animator runs it when a frame passes
 * after Play.
 */
using Vantor;
using static ZOLT.SharkAnimatorBehaviorListener;

namespace ZOLT.Client.Tests.Sharks;

public sealed class SharkAnimatorBehaviorListenerTests
{
    [Fact]
    public void TasksRunWhenTheirStateIsEnteredOrLeft()
    {
        using HeadlessGame game = new();
        SharkAnimatorBehaviorListener listener = new();
        // A task left at its defaults sets a bool to true on entry, as the first assertion shows.
        listener.Tasks.Add(new() { Parameter = "Eating" });
        listener.Tasks.Add(new() { Condition = eCondition.EXIT, Parameter = "Eating", BOOL_Value = false });
        listener.Tasks.Add(new() { Condition = eCondition.EXIT, Type = eTaskParamType.INT, Parameter = "Bites", INT_Value = 3 });
        AnimationState eat = new() { Name = "Eat", Scripts = { listener } };
        AnimationController controller = new()
        {
            Parameters = { ["Eating"] = "false", ["Bites"] = "0" },
            Layers = { new AnimationLayer { States = { new AnimationState { Name = "Idle" }, eat } } },
        };
        Animator shark = new SceneObject("Shark").AddScript<Animator>(animator => animator.Controller = controller);

        shark.Play("Eat");
        game.Frame();
        // Bites is still 0 here, since its task waits for the exit.
        Assert.Equal((true, 0), (shark.GetBool("Eating"), shark.GetInt("Bites")));
        shark.Play("Idle");
        game.Frame();
        Assert.Equal((false, 3), (shark.GetBool("Eating"), shark.GetInt("Bites")));
    }
}
