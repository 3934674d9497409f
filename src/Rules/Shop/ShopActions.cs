using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Shop
{
    /// <summary>Notes the first offer that the player has bought in the platform's store.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class RecordFirstPurchase : ReplayAction
    {
        [ActionParameter("offer_id")]
        public string offer_id = "";
    }

    /// <summary>Closes a promotion that was bought.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class RecordPackagePurchase : ReplayAction
    {
        [ActionParameter("promotion_id")]
        public string promotion_id = "";
    }

    /// <summary>Asks whether the player can have an offer of the platform's store, so that nobody pays in vain.</summary>
    [Action(ActionChannel.Player)]
    public sealed class RegisterStorePurchase : ActorAction
    {
        [ActionParameter("offer_id")]
        public string offer_id = "";
    }

    /// <summary>Asks for what was paid in the platform's store; the answer is the message that brings it, or null when it has come before.</summary>
    [Action(ActionChannel.Player)]
    public sealed class DeliverStorePurchase : ActorAction
    {
        /// <summary>Beside the promotions the server names, under this, the offers that the player cannot have again for now.</summary>
        public const string SoldOut = "SoldOut";

        [ActionParameter("offer_id")]
        public string offer_id = "";

        /// <summary>The store's own name for the payment. However often it is sent, it brings the goods once.</summary>
        [ActionParameter("order_id")]
        public string order_id = "";
    }

    /// <summary>Opens a promotion for its time.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class RecordPackageShowed : ReplayAction
    {
        [ActionParameter("offer_id")]
        public string offer_id = "";

        [ActionParameter("promotion_id")]
        public string promotion_id = "";

        /// <summary>Seconds for which it stays open.</summary>
        [ActionParameter("interval")]
        public int interval;

        /// <summary>The promotion's category by name.</summary>
        [ActionParameter("type")]
        public string type = "";
    }
}

namespace ZOLT.GameAction
{
    /// <summary>Buys one thing in the clan's shop.</summary>
    [Action(ActionChannel.OrderPlayer)]
    public sealed class ClanShopPurchase : ReplayAction
    {
        [ActionParameter("item_id")]
        public string itemId = "";
    }
}
