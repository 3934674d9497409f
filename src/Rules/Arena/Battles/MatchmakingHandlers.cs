/*
 * Lets a player pay to pass over an opponent and stores the matchmaking state. Check refuses a
 * skip that the player cannot pay for. PreHandle then asks for the price again at the same action
 * time, takes it, counts the skip, saves and reports the event. The second handler just overwrites
 * the stored state and saves.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Battle;

[ActorActionHandleClass(typeof(SkipOpponent))]
public static class SkipOpponentHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SkipOpponent action)
    {
        Item cost = context.PlayerData.GetBattleStatus().GetNextSkipCost(context.ActionTime);
        if (!ItemQueryService.Enough(context.CreateItemActionContext(nameof(SkipOpponent)), [cost]))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SkipOpponent action)
    {
        BattleStatusProxy status = context.PlayerData.GetBattleStatus();
        ItemActionContext items = context.CreateItemActionContext(nameof(SkipOpponent));
        // Asked before AddSkipCount, so the price consumed and reported below is the one that
        // stood before this skip was counted.
        Item cost = status.GetNextSkipCost(context.ActionTime);
        // A price of zero takes nothing from the player, yet the skip is still counted, saved and
        // reported.
        if (cost.Amount > 0)
        {
            ItemCommandService.Consume(items, cost);
        }

        status.AddSkipCount(context.ActionTime);
        context.PlayerData.Save();
        // Fewer than three breeds are accepted: with two, breed_3 is reported as an empty string.
        // The price goes in even when it is zero.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("battle_refresh_opponent")
            .AddNumber("shark_power", action.playerTeamPower)
            .AddString("shark_power_opponent", action.opponentTeamPower.ToString())
            .AddNumber("battle_score", action.Score)
            .AddNumber("battle_score_opponent", action.ScoreOpponent)
            .AddString("breed_1", action.opponentBreeds.ElementAtOrDefault(0) ?? "")
            .AddString("breed_2", action.opponentBreeds.ElementAtOrDefault(1) ?? "")
            .AddString("breed_3", action.opponentBreeds.ElementAtOrDefault(2) ?? "")
            .AddNumber("is_player", action.isPlayer)
            .AddNumber("breed_1_restrain", action.firstBreedRestrain)
            .AddPrice(cost, items)
            .Build();
    }
}

[ActorActionHandleClass(typeof(SetBattleMatchMakingState))]
public static class SetBattleMatchMakingStateHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, SetBattleMatchMakingState action)
    {
        context.PlayerData.GetBattleStatus().MatchMakingState = action.state;
        context.PlayerData.Save();
    }
}
