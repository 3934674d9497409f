using Dorvane.BaseGame.ReferralCode;

namespace Dorvane.ClientSDK;

/// <summary>Knows the code with which the player invites others.</summary>
public sealed class ReferralCodeActionClient(RemoteService service) : RemoteActionClient(service)
{
    /// <summary>Empty until the server has told it.</summary>
    public string ReferralCode { get; private set; } = "";

    public void GetReferralCode(NetActionCallback? callback) => Run(new GetReferralCodeAction(), answer =>
    {
        if (answer is { Success: true, ActionResult: ReferralCodeDTO result })
        {
            ReferralCode = result.ReferralCode ?? "";
        }

        callback?.Invoke(answer);
    });

    protected override void OnDisconnect() => ReferralCode = "";
}
