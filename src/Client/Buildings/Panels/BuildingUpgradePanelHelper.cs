using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The rules of raising one building by a level, for pages and lists that offer it.</summary>
public sealed class BuildingUpgradePanelHelper : Base
{
    private BuildingData buildingData = null!;
    private UpgradeBuilding upgradeBuildingAction = new();

    /// <summary>Runs when the upgrade has begun.</summary>
    [NotAuthored]
    public Action? Callback { get; set; }

    public void Init(string buildingId)
    {
        buildingData = DataManager.Buildings!.Get(buildingId)!;
        upgradeBuildingAction = new UpgradeBuilding { buildingId = buildingId };
    }

    public bool IsMaxLevel() => buildingData.NextLevelIllusion is null;

    /// <summary>The player level that the next step asks for.</summary>
    public int GetUnlockLevel() => buildingData.NextLevelIllusion?.PlayerLevelForUnlock ?? 0;

    public bool CanUpgrade() => !UpgradeBuildingHelper.IsLocked(upgradeBuildingAction, DataManager.PlayerData!);

    /// <summary>Dearer while the player is below that level.</summary>
    public List<Item> GetCosts() =>
        UpgradeBuildingHelper.GetCosts(upgradeBuildingAction, DataManager.GameConfigCollection, DataManager.PlayerData!);

    public bool Affordable(ItemActionContext items) =>
        UpgradeBuildingHelper.Affordable(upgradeBuildingAction, DataManager.GameConfigCollection, DataManager.PlayerData!, items);

    /// <summary>What the next level costs a player who has reached it.</summary>
    public List<Item> GetNextCosts() =>
        UpgradeBuildingHelper.GetNextCosts(upgradeBuildingAction, DataManager.GameConfigCollection, DataManager.PlayerData!);

    /// <summary>Begins the upgrade, or says what stands in its way. While another goes on, that one can be ended.</summary>
    public void UpgradeBuilding()
    {
        if (IsMaxLevel())
        {
            AudioManager.Play("ZOLTPlaceholderOs");
            facade.ShowHint("VILLAGE_BUILDING_MAX_LEVEL");
        }
        else if (!buildingData.IsWorking())
        {
            PageManager?.PopUpPage(
                PageEnum.BUILDING_CONSTRUCT_SKIP, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(buildingData.Id), single: true);
        }
        else if (Affordable(ItemService.CreateItemActionContext()))
        {
            Upgrade();
        }
        else
        {
            List<Item> missing = UpgradeBuildingHelper.ComputeMissingResource(
                upgradeBuildingAction, DataManager.GameConfigCollection, DataManager.PlayerData!, ItemService.CreateItemActionContext());
            facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam(missing, Upgrade)
            {
                Title = LumentaLocalization.TryGet("VILLAGE_BUILDING_MISS_UPGRADE_RESOURCE_TITLE"),
                Content = LumentaLocalization.TryGet("VILLAGE_BUILDING_MISS_UPGRADE_RESOURCE"),
            });
        }
    }

    private void Upgrade()
    {
        if (GameActionManager.TryRunAction(upgradeBuildingAction))
        {
            AudioManager.Play("ZOLTPlaceholderOs");
            Callback?.Invoke();
        }
    }
}
