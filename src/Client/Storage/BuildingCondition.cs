namespace ZOLT;

/// <summary>Decides whether a building's goods may be collected, and tells the player why not.</summary>
public class BuildingCondition : Base
{
    /// <summary>Why a player needs a building of a type.</summary>
    private static readonly Dictionary<BuildingType, string> ConstructHints = new() { [BuildingType.STORAGE] = "STORAGE_MISS" };

    /// <summary>Whether it holds; the player hears nothing.</summary>
    public virtual bool MatchConditon(object? argument) => false;

    /// <summary>Whether it holds; if not, the player is told.</summary>
    public virtual bool CheckCondtion(object? argument) => MatchConditon(argument);

    /// <summary>Buildings that are still being built count too.</summary>
    public static bool IsBuildingConstructed(BuildingType type) => Client.DataManager.Buildings!.GetWithType(type).Count > 0;

    /// <summary>A player without one reads why he needs it, for as long as he likes, and is led to where he can build it.</summary>
    public bool CheckBuildingConstructed(BuildingType type)
    {
        bool isConstructed = IsBuildingConstructed(type);
        if (!isConstructed)
        {
            BuildingConfigItem kind = Client.DataManager.ConfigBuilding.GetWithType(type)!;
            ShowDialog(kind.GetShopItem().loc_name, ConstructHints[type], Build, LumentaLocalization.TryGet("HUD_BUILD"));

            void Build(ErrorHandlingUIView.Choose choice)
            {
                if (choice == ErrorHandlingUIView.Choose.YES)
                {
                    new GoToOwnBuildingBehaviour(this, [SceneType.VILLAGE], kind.id).Go();
                }
            }
        }

        return isConstructed;
    }

    protected void ShowDialog(string title, string content, Action<ErrorHandlingUIView.Choose>? callback = null, string confirm = "") => PageManager?.PopUpPage(
        PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_FROM_RIGHT,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet(title), LumentaLocalization.TryGet(content), callback, confirm), single: true);
}
