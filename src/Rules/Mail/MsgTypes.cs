/*
 * Names the message types as constants, so that code comparing or filling in a type need not
 * repeat the text.
 */
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT;

/// <summary>The types of player messages and broadcasts, as client and server name them.</summary>
public static class MsgTypes
{
    public const string IAP_REDEEM = "IapRedeem";
    /// <summary>
    /// Taken from the messages library, so the two names cannot drift apart when built together.
    /// </summary>
    public const string REDEEM_MAIL = PlayerMessageTypes.RedeemMail;
    public const string TOURNAMENT_REWARD = PlayerMessageTypes.TournamentReward;
    public const string BORROW_SHARK_WORLD_WIDE = "BorrowSharkWorldWide";
    public const string LENT_SHARK_WORLD_WIDE = "LentSharkWorldWide";
    /// <summary>
    /// The text differs from the constant's name, so a type derived from the name would not match.
    /// </summary>
    public const string LENT_SHARK_IN_CLAN = "SocialBreedingReceipt";
    public const string DONATE_FOOD_RECEIPT = "DonateFoodReceipt";
    public const string JOIN_CLAN_INVITATION = "JoinClanInvitation";
    public const string KICKED_BY_CLAN = "KickedByClan";
    public const string CHEAT = "Cheat";
    public const string GET_SHARK = "GetShark";
    public const string COLLECT_FAMILY = "CollectFamily";
}
