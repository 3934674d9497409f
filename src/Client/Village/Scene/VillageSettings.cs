/*
 * Gives the village's shared settings by loading one asset per settings type from a common folder,
 * at each access to a property.
 */
using Vantor;

namespace ZOLT;

/// <summary>The sizes, limits and times that the village's parts share.</summary>
public sealed class VillageSettings(GameEngine engine)
{
    private const string Folder = "village/settings/";

    public static VillageSettings Instance => GameEngine.Current.Part<VillageSettings>();

    public GlobalVillageConfig Village => Load<GlobalVillageConfig>();

    public GlobalSharkScaleConfig SharkScale => Load<GlobalSharkScaleConfig>();

    public GlobalSharkAnimatorLayerConfig SharkLayers => Load<GlobalSharkAnimatorLayerConfig>();

    public GlobalFoodScaleConfig FoodScale => Load<GlobalFoodScaleConfig>();

    public GlobalBuildingScaleConfig BuildingScale => Load<GlobalBuildingScaleConfig>();

    public VillageSharkHabits SharkHabits => Load<VillageSharkHabits>();

    public EditModeColorSettings EditColors => Load<EditModeColorSettings>();

    /// <summary>
    /// The type's name is the asset's name: GlobalVillageConfig is read from
    /// village/settings/GlobalVillageConfig. Renaming a class therefore means renaming its asset,
    /// and a missing one throws here instead of giving null to the caller.
    /// </summary>
    private T Load<T>()
        where T : DataAsset =>
        engine.Assets.Load<T>(Folder + typeof(T).Name) ?? throw new FileNotFoundException($"The village lacks its settings ({typeof(T).Name}).");
}
