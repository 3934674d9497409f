/*
 * Switches an Animator between two states and counts the effect's copies among the shark's
 * children, after a chosen time in each state.
 */
using Vantor;

namespace ZOLT.Client.Tests.Sharks;

public sealed class SharkVFXPlayByStateTests
{
    [Fact]
    public void AnEffectFadesAfterItsStateUnlessTheStateComesAgain()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.AddSource(new MemoryContent { ["Bubbles.prefab"] = "name: Bubbles" });
        SharkVFXPlayByState bubbles = new() { m_ParticlePrefab = game.Engine.Assets.Load<Template>("Bubbles") };
        AnimationState laugh = new() { Name = "Laugh", Scripts = { bubbles } };
        AnimationController controller = new() { Layers = { new AnimationLayer { States = { new AnimationState { Name = "Idle" }, laugh } } } };
        Animator shark = new SceneObject("Shark").AddScript<Animator>(animator => animator.Controller = controller);

        // The effect outlives its state by more than 1 second but less than 1.5. Coming back after
        // 1 second leaves one copy, not two, and the time starts anew: only the last, longer stay
        // in Idle removes it.
        Assert.Equal(1, EffectsAfter("Laugh", 0.1f));
        Assert.Equal(1, EffectsAfter("Idle", 1));
        Assert.Equal(1, EffectsAfter("Laugh", 0.1f));
        Assert.Equal(0, EffectsAfter("Idle", 1.5f));

        int EffectsAfter(string state, float seconds)
        {
            shark.Play(state);
            game.Run(seconds);
            return shark.SceneObject.Children.Count(static child => child.Name == "Bubbles");
        }
    }
}
