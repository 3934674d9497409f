using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What a complete family brings once. It waits on the family's land until the player takes it, or on any if the family has none.</summary>
internal static class FamilyTreasure
{
    /// <summary>The first family of which one waits; null without any.</summary>
    public static int? FindFamily(TrialManager trials) =>
        FindFamily(trials.TrialBattleConfiguration.Sections.Where(static section => !section.Disable).Select(static section => section.Id));

    /// <inheritdoc cref="FindFamily(TrialManager)"/>
    /// <param name="sections">Whose lands are looked at.</param>
    public static int? FindFamily(IEnumerable<string> sections)
    {
        FamilyFarmProxy farms = DataManager.FamilyFarm!;
        IEnumerable<int> withLand = sections.Select(FarmLand.AreaOf).Where(farms.IsLandUnlocked).Select(farms.GetFamilyID);
        return withLand.Where(SharkPediaHelper.IsRewardWaiting).Cast<int?>().FirstOrDefault() ?? FindLandlessFamily();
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

    /// <summary>The first family without a land of which one waits.</summary>
    private static int? FindLandlessFamily()
    {
        List<FamilyFarmConfigElement> fields = DataManager.GameConfigCollection.GetFamilyFarmConfig().FarmFields;
        return DataManager.FishFamilyDatas!.GetAllBreedFamily().Select(static family => family.family_id)
            .Where(family => !fields.Exists(field => field.family_id == family) && SharkPediaHelper.IsRewardWaiting(family)).Cast<int?>().FirstOrDefault();
    }
}
