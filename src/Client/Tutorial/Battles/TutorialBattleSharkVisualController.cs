using Vantor;

namespace ZOLT;

/// <summary>Lets sharks of a battle's stage shine when a lesson speaks of them.</summary>
/// <param name="sharks">The sharks of each side, in the order of their teams.</param>
public sealed class TutorialBattleSharkVisualController(IReadOnlyDictionary<Battle.BattleGroup, List<SceneObject>> sharks)
{
    private readonly List<(Battle.BattleGroup Group, int Index, SceneObject Effect)> effects = [];

    /// <summary>A further light comes beside those that a shark has; ending ends them all.</summary>
    public void ExcuteTutorialFlashSharkOrder(BattleTutorialFlashSharkCommand command)
    {
        if (!command.Display)
        {
            End(effects.FindAll(light => light.Group == command.Group && light.Index == command.Index));
        }
        else if (sharks.GetValueOrDefault(command.Group)?.ElementAtOrDefault(command.Index) is { } shark
            && command.FlashVFX?.Copy(shark) is { } effect)
        {
            effects.Add((command.Group, command.Index, effect));
        }
    }

    /// <summary>The stage gets other sharks.</summary>
    public void Clear() => End([.. effects]);

    private void End(List<(Battle.BattleGroup Group, int Index, SceneObject Effect)> ended)
    {
        foreach ((Battle.BattleGroup, int, SceneObject Effect) light in ended)
        {
            light.Effect.OrNull()?.Destroy();
            effects.Remove(light);
        }
    }
}
