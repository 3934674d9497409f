namespace ZOLT;

/// <summary>The storage: it swallows what other buildings send.</summary>
[BuildingView(BuildingType.STORAGE)]
public sealed class StorageBuilding : BuildingBase
{
    /// <summary>Something that flew here has arrived.</summary>
    public void Receive()
    {
        Motion.Swallow();
        AudioManager?.Play("ZOLT_BU_StorageSwallow_Rnd");
    }
}
