/*
 * Turns on SelectToFocusCamera for the feeding building after the base class's own creation step.
 */
namespace ZOLT.Feed;

/// <summary>The feeding bay.</summary>
[BuildingView(BuildingType.FEEDING_ROOM)]
public sealed class FeedingRoom : BuildingBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SelectToFocusCamera = true;
    }
}
