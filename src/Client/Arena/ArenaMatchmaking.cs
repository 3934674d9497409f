using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.DTO.MatchMaking;

namespace ZOLT;

/// <summary>Reads whom the server has found to fight the player.</summary>
internal static class ArenaMatchmaking
{
    private static readonly LogHelper Log = new("Matchmaking");

    /// <summary>Everybody in an answer but the player, ready to fight; null when nobody is.</summary>
    public static List<ArenaPlayer>? ReadOpponents(NetActionCallbackContext answer)
    {
        if (!answer.Success || answer.ActionResult is not ArenaStateInfoDTO match)
        {
            return null;
        }

        List<ArenaPlayer> opponents =
        [
            .. match.participants.Where(participant => participant.Id != DataManager.ProfileId)
                .Select(participant => participant.Copy(DataManager.GameConfigCollection))
                .Where(participant => participant.GetTeamMembers().Count > 0),
        ];
        if (opponents.Count == 0)
        {
            Log.Error("The match has no opponent.");
            return null;
        }

        return opponents;
    }
}
