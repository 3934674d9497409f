/*
 * Sends a pack with a random content through the mailbox and checks that the screen and the wallet
 * tell the same. Both tests note the wallet, let the pack be redeemed, and subtract the shown gain
 * from the new wallet, which must give the noted amounts again. One redeems by a claim on the mail
 * page and reads the gift card; the other redeems as a purchase and reads the message that
 * announces the gain.
 */
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Server;
using static Dorvane.BaseGame.Essential.Messages.PlayerMessageCategory;

namespace ZOLT.Client.Tests.Mail;

/// <summary>A pack arrives that gives either coins or a diamond. What the player sees is what the records have gained.</summary>
public sealed class ChancePackTests : ServedGame
{
    private const int Pack = 203301;

    /// <summary>
    /// Reads the wallet anew at each use, so a value from before the gain has to be copied into
    /// locals.
    /// </summary>
    private static (int Coins, int Diamonds) Held => (DataManager.Wallet!.GetCoins(), DataManager.Wallet.GetDiamonds());

    [Fact]
    public void AMailKeepsItsChestShutUntilItIsClaimedAndThenShowsWhatWasDrawn()
    {
        Begin(OnlyPages);
        PlayerMessage mail = Receive(AttachableMessage, MsgTypes.REDEEM_MAIL);
        Pages.PopUpPage(PageEnum.MAIL_REDEEM, arg: new MailEntry(MailConfiguration.GetInstance().Redeem, mail));
        RedeemMailContentPanel page = Await<RedeemMailContentPanel>();
        // Before the claim the page shows the chest and no rewards, so the player can't see what
        // the pack will give.
        Assert.Equal((true, 0), (page.Chest.Active, page.RewardList.Count));
        (int coins, int diamonds) = Held;

        page.Claim.Click();

        GiftCard card = Assert.Single(Await<GetRewardPanel>().SceneObject.GetScriptsInTree<GiftCard>());
        // The draw is not known beforehand, so the gain is taken off again. If 100 coins became
        // 150 and the card shows 50 coins, 150 - 50 gives 100, and the diamonds must be unchanged.
        Assert.Equal((coins, diamonds), Without(card.Icon.Icon == "coin", int.Parse(card.Text.Text)));
        AssertSessionLives();
    }

    [Fact]
    public void APurchaseLetsFlyWhatWasDrawn()
    {
        Begin(OnlyPages);
        // The spy must listen before the message is received, or the gain would pass unheard.
        GainSpy gains = Run.Engine.Objects.Roots[0].AddScript<GainSpy>();
        (int coins, int diamonds) = Held;

        Receive(IapRedeemMessage, MsgTypes.IAP_REDEEM);
        LetPass(3);

        // Both calls of Single matter: one announcement, and one item in it.
        Item gain = Assert.Single(Assert.Single(gains.Heard).items);
        Assert.Equal((coins, diamonds), Without(gain.ItemId == ItemTypeConfig.Coin, (int)gain.Amount));
        AssertSessionLives();
    }

    /// <summary>What the player holds, without what was shown.</summary>
    private static (int Coins, int Diamonds) Without(bool isCoins, int shown) =>
        isCoins ? (Held.Coins - shown, Held.Diamonds) : (Held.Coins, Held.Diamonds - shown);

    /// <summary>The server sends the pack, and the game hears of it as after a purchase.</summary>
    private PlayerMessage Receive(PlayerMessageCategory category, string type)
    {
        PlayerMessage message = new()
        {
            msgId = "pack", msgType = type, attachedItems = [new() { ItemId = Pack, Amount = 1 }], properties = new() { ["offer_id"] = "pack" },
        };
        // The server's mailbox gets the message first, then the client's list of pending ones, and
        // last the manager that reacts to it. The claim is made against the server's records, so
        // the message has to be there by then.
        Commit([Mailbox.Send(DataManager.ProfileId!, category, message)]);
        Assert.True(Remote.RemoteService.GetActionClient<PlayerMessageActionClient>()!.AddNewPendingPlayerMessage(message));
        Run.Facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.UpdateMessage(message);
        return message;
    }

    private sealed class GainSpy : View
    {
        public List<CurrencyGainData> Heard { get; } = [];

        /// <summary>
        /// The cast holds because the spy lists only one message name; adding another with a
        /// different body would make it throw.
        /// </summary>
        public override void OnMessage(IMessage message) => Heard.Add((CurrencyGainData)message.Body!);

        protected override void OnCreated()
        {
            // The name is added first, so that the list is complete when the base class's creation
            // runs.
            MessageList.Add(NotiConst.COLLECT_CURRENCY);
            base.OnCreated();
        }
    }
}
