/*
 * Runs the requests that sea animals make for attention: a refresh adds one, and completing it
 * pays a reward and takes it away. Both actions work on the list and the refresh time kept behind
 * SeaAnimalInteractionProxy. Each Check refuses by throwing, and each PreHandle changes the state
 * and saves the player.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.SeaAnimalInteraction;

/// <summary>Has one more sea animal ask for the player's attention.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RefreshSeaAnimalInteraction : ReplayAction;

/// <summary>The player has touched a sea animal that asked for it.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CompleteSeaAnimalInteraction : ReplayAction
{
    [ActionParameter("animal_id")]
    public string? animalId;
}

[ActorActionHandleClass(typeof(RefreshSeaAnimalInteraction))]
public static class RefreshSeaAnimalHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RefreshSeaAnimalInteraction action)
    {
        // CanRefresh needs the feature unlocked, at least one sea animal, and an action time that
        // has reached the stored refresh time.
        if (!context.PlayerData.GetSeaAnimalInteractionProxy().CanRefresh(context.ActionTime))
        {
            throw new ValidationException("cannot refresh sea animal interaction.");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RefreshSeaAnimalInteraction action)
    {
        PlayerData player = context.PlayerData;
        SeaAnimalInteractionProxy requests = player.GetSeaAnimalInteractionProxy();
        // Animals that already ask are left out, so the draw cannot fall on one whose request is
        // still open.
        List<SeaAnimalData> candidates =
            player.GetFishes().GetAllSeaAnimals().FindAll(animal => !requests.ContainsAnimal(animal.Id));
        if (requests.HasRoom() && candidates.Count > 0)
        {
            requests.Add(candidates[context.Random.Next(0, candidates.Count)].Id, context.ActionTime);
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("sea_animal_interaction")
                .AddString("reason", "CoolDownTimer")
                .Build();
        }

        // The wait starts anew even if no request was added because the list was full or all
        // animals were asking. It counts from the action, not from the time it was due: with a
        // cd_time of 60, an action at 1000 allows the next from 1060.
        requests.UpdateNextRefreshTime(context.ActionTime);
        player.Save();
    }
}

[ActorActionHandleClass(typeof(CompleteSeaAnimalInteraction))]
public static class CompleteSeaAnimalInteractionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CompleteSeaAnimalInteraction action)
    {
        if (action.animalId is null || !context.PlayerData.GetSeaAnimalInteractionProxy().ContainsAnimal(action.animalId))
        {
            throw new ValidationException($"cannot claim seaanimal : {action.animalId}");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, CompleteSeaAnimalInteraction action)
    {
        List<Item> given = RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext(nameof(CompleteSeaAnimalInteraction)),
            context.GameConfigCollection.GetSeaAnimalInteractionConfig().Settings.rewards);
        // Once the id is gone, Check refuses a second completion until the animal asks again. The
        // refresh time stays as it is.
        context.PlayerData.GetSeaAnimalInteractionProxy().Remove(action.animalId!);
        context.PlayerData.Save();
        return given;
    }
}
