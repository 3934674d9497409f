using Dorvane.BaseGame.SocialFriend;

namespace Dorvane.ClientSDK;

/// <summary>Knows the player's friends of the social platforms.</summary>
public sealed class FriendActionClient(RemoteService service) : RemoteActionClient(service)
{
    /// <summary>Null until the first answer.</summary>
    public FriendDTO? Friends { get; private set; }

    public void GetFriends(NetActionCallback? callback) => Run(new GetFriends(), answer =>
    {
        if (answer.Success)
        {
            Friends = answer.ActionResult as FriendDTO;
        }

        callback?.Invoke(answer);
    });

    /// <remarks>The next player has friends of their own.</remarks>
    protected override void OnDisconnect() => Friends = null;
}
