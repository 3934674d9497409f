using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.ReferralCode;

/// <summary>Asks for the code with which the player invites others.</summary>
[Action(ActionChannel.Player)]
public sealed class GetReferralCodeAction : BaseAction;

[SerializableDataClass("ReferralCodeDTO")]
public sealed class ReferralCodeDTO : SerializableDataBase
{
    [SerializableDataField("referral_code")]
    public string? ReferralCode { get; set; }
}
