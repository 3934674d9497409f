/*
 * Checks a requested battle and refuses it with a ValidationException; returning raises no
 * objection. The event found by its instance id steers the checks: without one the player needs
 * the duel feature, and a boss event adds the day's limit and the banned species.
 */
using ZOLT.GameAction.Battle;

namespace ZOLT.Server;

/// <remarks>What a player takes from bosses counts against that of others, so all keep to the day's fights and to the species that are let in.</remarks>
internal sealed class StartBattleEffect : OfferedActionEffect<StartBattle>
{
    protected override void CheckOffer(ActionTurn turn, StartBattle action)
    {
        MapEventInstance? mapEvent = turn.World.Player.GetMapEvent().GetByInstanceId(action.eventInstanceId);
        if (mapEvent is null && !turn.Offers(FeatureUnlockConfigItem.eFeature.BattleMap))
        {
            throw new ValidationException("the player's level has not opened duels");
        }

        // Applies only while the session holds a sent opponent. One shark with a skin, or of a
        // species neither sent nor among the beginners, is enough to refuse; number and order are
        // not compared.
        if (action.mode == BattleGame.BattleMode.NORMAL
            && turn.Player.Session.Opponent is { } sent
            && BattleSides.SharksOf(action.opponent)
                .Exists(shark => shark.Skin != 0 || !(sent.Contains(shark.BreedId) || turn.Services.Opponents.Beginners.Contains(shark.BreedId))))
        {
            throw new ValidationException("the player was sent another opponent");
        }

        if (mapEvent is not MapEventInstanceBossFightEvent bosses)
        {
            return;
        }

        if (!bosses.CanStartBattle(turn.Time))
        {
            throw new ValidationException("the boss has been fought often enough today");
        }

        BossTournamentConfig tournament = turn.World.ConfigCollection.GetBossTournamentConfig();
        if (BattleSides.SharksOf(action.player).Exists(shark => tournament.IsBanned(shark.BreedId)))
        {
            throw new ValidationException("the team has species that may not fight the boss");
        }
    }
}
