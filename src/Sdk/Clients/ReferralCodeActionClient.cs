/*
 * Fetches the player's referral code on request and holds it until disconnect.
 */
using Dorvane.BaseGame.ReferralCode;

namespace Dorvane.ClientSDK;

/// <summary>Knows the code with which the player invites others.</summary>
public sealed class ReferralCodeActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("ReferralCode");

    /// <summary>Empty until the server has told it.</summary>
    public string ReferralCode { get; private set; } = "";

    public void GetReferralCode(NetActionCallback? callback) => Run(new GetReferralCodeAction(), answer =>
    {
        // A success with another kind of result keeps the old code and logs nothing unless
        // HasError is set.
        if (answer is { Success: true, ActionResult: ReferralCodeDTO result })
        {
            ReferralCode = result.ReferralCode ?? "";
        }
        else if (answer.HasError)
        {
            Log.Error($"GetReferralCodeAction return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
        }

        // Called for failures too, after the property is set, so the caller can read the new code
        // from it.
        callback?.Invoke(answer);
    });

    protected override void OnDisconnect() => ReferralCode = "";
}
