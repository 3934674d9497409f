/*
 * Sells one shark for the first of its species' replacement rewards. Check refuses a shark that is
 * unknown, busy or on the trial farm, or one the player cannot spare; PreHandle then removes it,
 * frees its team places, pays and saves.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>Gives a shark away for what its species is worth.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SellShark : ReplayAction
{
    [ActionParameter("shark_id")]
    public string? sharkId;
}

[ActorActionHandleClass(typeof(SellShark))]
public static class SellSharkHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SellShark action)
    {
        PlayerData player = context.PlayerData;
        if (player.GetFishes().Get(action.sharkId) is not { } shark)
        {
            throw new ValidationException($"SellShark Error : cannot find shark {action.sharkId}");
        }

        if (!SellSharkHelper.IsSharkStateAvailable(shark.Id, player, context.ActionTime))
        {
            throw new ValidationException("SellShark Error : shark is busy!");
        }

        // The count still includes the shark to be sold and must be above three: with four sharks
        // one can go, with three none.
        if (!SellSharkHelper.RemainSharkCountEnough(player))
        {
            throw new ValidationException("SellShark Error : remain shark count invalid!");
        }

        // Hunting means here that the shark is among those assigned to the trial farm.
        if (SellSharkHelper.IsSharkInHunting(shark.Id, player))
        {
            throw new ValidationException("SellShark Error : shark is in hunting!");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SellShark action)
    {
        PlayerData player = context.PlayerData;
        // Held before the removal, because the price and the report below still read from it.
        FishData shark = player.GetFishes().Get(action.sharkId)!;
        player.GetFishes().Remove(shark.Id);
        // Without this the arena and trial teams would still name the sold shark. Selling b turns
        // a, b, c into a, a free place, c.
        SharkTeam.LeaveAll(player, shark.Id);
        ItemCommandService.Produce(context.CreateItemActionContext(nameof(SellShark)), SellSharkHelper.SellPrice(shark));
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("shark_del")
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddString("reason", nameof(SellShark))
            .AddString("shark_uid", shark.Id)
            .AddString("breed", shark.BreedName)
            .AddNumber("shark_level", shark.Level)
            .Build();
    }
}
