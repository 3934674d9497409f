using Dorvane.BaseGame.Core.Utils;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Reads whom the server has found to fight the player.</summary>
public static class ArenaMatchmaking
{
    private static readonly LogHelper Log = new("Matchmaking");

    /// <summary>Null when the server has refused or not answered.</summary>
    public static ArenaStateInfoDTO? MatchOf(NetActionCallbackContext answer) => answer.Success ? answer.ActionResult as ArenaStateInfoDTO : null;

    /// <summary>The action that starts a duel; null when a side is missing. The player comes as the server sees them, but with this team.</summary>
    public static StartBattle? ReadDuel(ArenaStateInfoDTO match, IEnumerable<FishData?> team)
    {
        if (match.participants.FirstOrDefault(static participant => participant.Id == DataManager.ProfileId) is not { } player)
        {
            Log.Error("The match lacks the player.");
            return null;
        }

        player.sharkData = new BattleFishList(team.OfType<FishData>().ToList());
        return ReadOpponents(match) is [var opponent, ..]
            ? new StartBattle { mode = BattleGame.BattleMode.NORMAL, player = player, opponent = opponent }
            : null;
    }

    /// <summary>Everybody in a match but the player, ready to fight; null when nobody is.</summary>
    public static List<ArenaPlayer>? ReadOpponents(ArenaStateInfoDTO match)
    {
        List<ArenaPlayer> opponents =
        [
            .. match.participants.Where(static participant => participant.Id != DataManager.ProfileId)
                .Select(static participant => participant.Copy(DataManager.GameConfigCollection))
                .Where(static participant => participant.GetTeamMembers().Count > 0),
        ];
        if (opponents.Count == 0)
        {
            Log.Error("The match has no opponent.");
            return null;
        }

        opponents.ForEach(GiveNames);
        return opponents;
    }

    private static void GiveNames(ArenaPlayer opponent)
    {
        if (opponent.type == ArenaPlayer.Type.ENPC)
        {
            opponent.Rename(ArenaLocalMatchMaking.GetRandomNPCName());
        }

        foreach (FishData shark in opponent.sharkData!.battleFishes.Where(static shark => string.IsNullOrEmpty(shark.Name)))
        {
            shark.SetName(Base64Util.Encode(SharkDefaultName.GenerateRandomName(GameEngine.Current)));
        }
    }
}
