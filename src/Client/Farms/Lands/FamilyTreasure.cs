using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What a complete family brings once. It waits on the family's land until the player takes it.</summary>
internal static class FamilyTreasure
{
    /// <summary>The first area on which one waits; null without any.</summary>
    public static string? FindArea(TrialManager trials)
    {
        FamilyFarmProxy farms = DataManager.FamilyFarm!;
        return trials.TrialBattleConfiguration.Sections.Where(static section => !section.Disable).Select(static section => FarmLand.AreaOf(section.Id))
            .FirstOrDefault(area => farms.IsLandUnlocked(area) && farms.HasFamilyReward(area));
    }

    /// <summary>Gives it to the player and shows it.</summary>
    /// <returns>False when the rules refuse it.</returns>
    public static bool Collect(Base page, string area)
    {
        CollectSharkFamilyReward collect = new() { familyID = DataManager.FamilyFarm!.GetFamilyID(area) };
        if (!page.GameActionManager.TryRunAction(collect, out List<Item>? rewards))
        {
            return false;
        }

        page.PageManager?.PopUpPage(
            PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards ?? [] }, single: true);
        return true;
    }
}
