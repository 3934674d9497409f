namespace ZOLT;

/// <summary>Decides whether a building's goods may be collected, and tells the player why not.</summary>
public class BuildingCondition : Base
{
    /// <summary>What a player without a building of a type is told.</summary>
    private static readonly Dictionary<BuildingType, string> ConstructHints = new() { [BuildingType.STORAGE] = "STORAGE_MISS" };

    /// <summary>Whether it holds; the player hears nothing.</summary>
    public virtual bool MatchConditon(object? argument) => false;

    /// <summary>Whether it holds; if not, the player is told.</summary>
    public virtual bool CheckCondtion(object? argument) => MatchConditon(argument);

    /// <summary>Buildings that are still being built count too.</summary>
    public static bool IsBuildingConstructed(BuildingType type) => Client.DataManager.Buildings!.GetWithType(type).Count > 0;

    public bool CheckBuildingConstructed(BuildingType type)
    {
        bool isConstructed = IsBuildingConstructed(type);
        if (!isConstructed)
        {
            facade.ShowHint(ConstructHints[type]);
        }

        return isConstructed;
    }
}
