using System.Globalization;
using Dorvane.BaseGame.Core.World;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Server;

/// <remarks>Opponents are made when they are asked for, so nobody has to wait in a line.</remarks>
internal sealed class UpdateParticipantEffect : ActionEffect<UpdateParticipantAction>
{
    protected override object? Run(ActionTurn turn, UpdateParticipantAction action) => null;
}

internal sealed class JoinActionEffect : ActionEffect<JoinAction>
{
    /// <summary>The player as opponents see them.</summary>
    public static ArenaPlayer Participant(ActionTurn turn) => new(turn.Player.ProfileId, turn.PlayerName)
    {
        score = turn.World.Player.GetArena().CurrentScore,
        weight_score = turn.World.Player.GetArena().CurrentScore,
        AvatarEquipedFrame = turn.World.Player.GetAvatarData().EquipedFrame,
        sharkData = new(OpponentMaker.TeamOf(turn.World.Player)),
    };

    public static void CheckHasSharks(ActionTurn turn)
    {
        if (turn.World.Player.GetFishes().GetAll().Count == 0)
        {
            throw new ArenaFishListInvalidException();
        }
    }

    protected override void Check(ActionTurn turn, JoinAction action) => CheckHasSharks(turn);

    protected override object Run(ActionTurn turn, JoinAction action)
    {
        if (action.mode != BattleGame.BattleMode.ENDLESS_BATTLE_EVENT)
        {
            return SendOpponent(turn);
        }

        PlayerData player = turn.World.Player;
        List<ArenaPlayer> opponents = turn.Services.Opponents.MakeForEndlessBattle(player, action.EventId, CountOpponents(player, action.EventId));
        return new ArenaStateInfoDTO { participants = [Participant(turn), .. opponents] };
    }

    /// <summary>The two sides of a duel. A defeat may bring one of the opponent's sharks, so the server remembers them.</summary>
    public static ArenaStateInfoDTO SendOpponent(ActionTurn turn)
    {
        ArenaPlayer opponent = turn.Services.Opponents.MakeForDuel(turn.World.Player, turn.Time);
        turn.Player.Session.Opponent = BattleSides.SharksOf(opponent).ConvertAll(static shark => shark.BreedId);
        return new() { participants = [Participant(turn), opponent] };
    }

    /// <summary>An endless battle has an opponent for each point that can be won.</summary>
    /// <param name="eventId">The number under which the event's story asks for opponents.</param>
    private static int CountOpponents(PlayerData player, string? eventId)
    {
        MapEventConfig config = player.GameConfigCollection.GetMapEventConfig();
        return int.TryParse(eventId, NumberStyles.None, CultureInfo.InvariantCulture, out int id)
            && config.GetStories(story => story.event_list.Exists(slot => slot.sub_event_id == id))
                .SelectMany(story => story.endless_event_list ?? []).FirstOrDefault() is { } battles
                ? battles.battle_amount
                : throw new ValidationException($"There is no endless battle {eventId}");
    }
}

internal sealed class MatchCheatEffect : ActionEffect<MatchCheat>
{
    protected override void Check(ActionTurn turn, MatchCheat action) => JoinActionEffect.CheckHasSharks(turn);

    protected override object? Run(ActionTurn turn, MatchCheat action) => action.command == MatchCheat.Fight ? JoinActionEffect.SendOpponent(turn) : null;
}
