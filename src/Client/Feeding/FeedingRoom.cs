namespace ZOLT.Feed;

/// <summary>The feeding bay. The camera flies to it when it is tapped.</summary>
[BuildingView(BuildingType.FEEDING_ROOM)]
public sealed class FeedingRoom : BuildingBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SelectToFocusCamera = true;
    }
}
