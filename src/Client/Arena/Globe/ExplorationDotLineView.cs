using ZOLT.Art;

namespace ZOLT;

/// <summary>The dotted border around a sea that belongs to the player, unless he is fighting there.</summary>
public sealed class ExplorationDotLineView : Base
{
    private ExplorationView context = null!;
    private SeaBorder? border;

    public void Register(ExplorationView view) => context = view;

    public void Refresh()
    {
        SceneObject.Active = (context.State, context.GroupState) switch
        {
            (ArenaProxy.AreaState.Unlocked, _) or (ArenaProxy.AreaState.Current, ExplorationGroupState.EXPLORING) => true,
            (ArenaProxy.AreaState.Current, ExplorationGroupState.UNKNOWN) => SceneObject.Active,
            _ => false,
        };
        if (SceneObject.Active)
        {
            border ??= SceneObject.AddScript<SeaBorder>(line => line.Sight = context.Sight);
        }
    }
}
