using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What a complete family brings once. It waits in the list of lands until the player takes it.</summary>
internal static class FamilyTreasure
{
    /// <summary>One waits there.</summary>
    /// <param name="sections">Whose lands are looked at.</param>
    public static bool IsAnyWaiting(IEnumerable<string> sections)
    {
        FamilyFarmProxy farms = DataManager.FamilyFarm!;
        return sections.Select(FarmLand.AreaOf).Any(area => farms.IsLandUnlocked(area) && farms.HasFamilyReward(area)) || FindLandlessFamily() is not null;
    }

    /// <summary>The first family without a land of which one waits; null without any.</summary>
    public static int? FindLandlessFamily()
    {
        List<FamilyFarmConfigElement> fields = DataManager.GameConfigCollection.GetFamilyFarmConfig().FarmFields;
        return DataManager.FishFamilyDatas!.GetAllBreedFamily().Select(static family => family.family_id)
            .Where(family => !fields.Exists(field => field.family_id == family) && SharkPediaHelper.IsRewardWaiting(family)).Cast<int?>().FirstOrDefault();
    }

    /// <summary>Gives it to the player and shows it.</summary>
    /// <returns>False when the rules refuse it.</returns>
    public static bool Collect(Base page, int family)
    {
        CollectSharkFamilyReward collect = new() { familyID = family };
        if (!page.GameActionManager.TryRunAction(collect, out List<Item>? rewards))
        {
            return false;
        }

        page.PageManager?.PopUpPage(
            PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards ?? [] }, single: true);
        return true;
    }
}
