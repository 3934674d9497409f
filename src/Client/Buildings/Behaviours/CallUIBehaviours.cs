/*
 * Ties buildings to the pages that a tap opens. Each class hands its page, animation and manner of
 * opening to BuildingBehaviour_CallUI, whose OnVisualSelected does the work. Those that override
 * CanShow let the tap pass to the next behaviour when their page does not apply; the others end
 * the chain, so they belong last in a building's list.
 */
using Dorvane.BaseGame.Core.Utils;
using static ZOLT.PageAnimationType;
using static ZOLT.PageEnum;

namespace ZOLT;

public sealed class BuildingBehaviour_CallClanShopUI() : BuildingBehaviour_CallUI(CLAN_SHOP, SHOW_FROM_RIGHT, isPopupUI: true);

public sealed class BuildingBehaviour_CallClanUI() : BuildingBehaviour_CallUI(CLAN_MAIN, SHOW_FROM_BOTTOM, isPopupUI: false)
{
    protected override void OnUICall_Prepare()
    {
        // Runs before the page opens, so the count is the one the player saw when tapping.
        ClientTracker.Send(new ClubClickTracker { has_tips = ClanManager.NewMessageCount > 0 });
        // Asks for the clan's data without blocking the screen, while the page opens.
        ClanActionHelper.PullPlayerClanInfo(blockUI: false, null);
    }
}

public sealed class BuildingBehaviour_CallFoodExchangeUI() : BuildingBehaviour_CallUI(FOOD_EXCHANGE, SHOW_FROM_BOTTOM, isPopupUI: false);

/// <summary>Offers to finish a food factory's upgrade at once.</summary>
public sealed class BuildingBehaviour_CallFoodProduceUpgradeSkipUI()
    : BuildingBehaviour_CallUI(BUILDING_FOOD_PRODUCE_UPGRADE_SKIP, SHOW_FROM_BOTTOM, isPopupUI: true)
{
    /// <summary>
    /// Outside an upgrade the tap goes on, for a factory first to collecting and then to the
    /// upgrade page.
    /// </summary>
    protected override bool CanShow() => Data.InUpgrading(TimeUtil.ServerTime);
}

/// <summary>
/// Has no condition, so a tap gets here only if no upgrade is running and there was nothing to
/// collect.
/// </summary>
public sealed class BuildingBehaviour_CallFoodProduceUpgradeUI()
    : BuildingBehaviour_CallUI(BUILDING_FOOD_PRODUCE_UPGRADE, SHOW_FROM_BOTTOM, isPopupUI: true);

/// <summary>Asks what an idle building shall make.</summary>
public sealed class BuildingBehaviour_CallOptionalProduceOrderUI() : BuildingBehaviour_CallUI(MATERIAL_CHOOSE, SHOW_WITHOUT_ANIM, isPopupUI: true)
{
    /// <summary>
    /// Any existing order, finished or not, lets the tap through to the collecting behaviour.
    /// </summary>
    protected override bool CanShow() => ProduceManager.GetOrder(Id!) is null;
}

/// <summary>Offers not to wait for what a building makes.</summary>
public sealed class BuildingBehaviour_CallOptionalProduceSkipUI() : BuildingBehaviour_CallUI(MATERIAL_SKIP, SHOW_WITHOUT_ANIM, isPopupUI: true)
{
    /// <summary>
    /// Only an order that is still in the making can be skipped; without one, the tap moves on to
    /// the choice of a product.
    /// </summary>
    protected override bool CanShow() => ProduceManager.GetOrderState(Id!) == ProduceOrderData.eState.GENERATING_UNCOLLECTABLE;
}

public sealed class BuildingBehaviour_CallQuestUI() : BuildingBehaviour_CallUI(QUEST, SHOW_FROM_BOTTOM, isPopupUI: true)
{
    protected override void CallUI()
    {
        // The page is opened first, and the quest board is pushed after it. The player's status
        // must be loaded by then, as its level is read without a check.
        base.CallUI();
        Qeltra.PushCustomPlayerQuestBoard(Qeltra.QuestPageEntrance.Building, Client.DataManager.PlayerStatus!.Level);
    }
}

public sealed class BuildingBehaviour_CallStorageUI() : BuildingBehaviour_CallUI(BUILDING_STORAGE, SHOW_FROM_BOTTOM, isPopupUI: false);

/// <summary>Offers to finish the storage's upgrade at once.</summary>
public sealed class BuildingBehaviour_CallStorageUpgradeSkipUI()
    : BuildingBehaviour_CallUI(BUILDING_STORAGE_UPGRADE_SKIP, SHOW_FROM_BOTTOM, isPopupUI: false)
{
    /// <summary>
    /// Outside an upgrade the tap goes on to the storage page.
    /// </summary>
    protected override bool CanShow() => Data.InUpgrading(TimeUtil.ServerTime);
}
