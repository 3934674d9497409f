using Dorvane.BaseGame.Core.Actions;
using ZOLT.DTO.Friend;

namespace ZOLT.GameAction;

/// <summary>Asks what others may know of some players; the answer is a <see cref="FriendDetailDTO"/>.</summary>
[Action(ActionChannel.Search)]
public sealed class GetFriendDetails : ActorAction
{
    /// <summary>The server answers for no more than these at once.</summary>
    public const int MostIds = 200;

    [ActionParameter("friend_id_list")]
    public List<string> friendIds = [];
}
