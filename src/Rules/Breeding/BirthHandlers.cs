/*
 * Handles two player actions on a breeding room: paying to end the wait, and taking out the
 * newborn. In each handler Check only validates and throws ValidationException, while PreHandle
 * changes the player's data, saves it and then logs an event. PreHandle repeats none of the
 * checks, so it relies on Check having passed for the same action. Skipping leaves the session in
 * its room; finishing is what closes it.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Breeding;

/// <summary>
/// Ends the wait of a running breeding for a price, without producing the shark.
/// </summary>
[ActorActionHandleClass(typeof(SkipBreedingTime))]
public static class SkipBreedingTimeActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SkipBreedingTime action)
    {
        // Only a room in the BREEDING state qualifies; this comes first because the skip check and
        // PreHandle both build on a running session.
        BreedingRooms.Require(context.PlayerData, action.breedingRoomId, BreedingState.BREEDING, "finish");
        if (!SkipBreedingTimeHelper.CanSkip(action, context.CreateItemActionContext(nameof(SkipBreedingTime)), context.ActionTime))
        {
            throw new ValidationException("Can't skip breeding time");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SkipBreedingTime action)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        ItemActionContext items = context.CreateItemActionContext(nameof(SkipBreedingTime));
        BreedingStatusData session = player.GetBreedingStatuses().Get(roomId);
        // Left time and price are worked out from the player's data at the action's time, so both
        // must be read before startTime is reset below.
        int leftTime = BreedingActionHelper.GetBreedingLeftTime(configs, player, roomId, context.ActionTime);
        Item price = SkipBreedingTimeHelper.Cost(action, configs, player, context.ActionTime);
        ItemCommandService.Consume(items, price);
        // Moves the start back to zero so that the breeding counts as long over. The session
        // itself stays, and its id is still needed for the event below.
        session.startTime = 0;
        player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.BREED_FINISHED, roomId);
        // Counts only skips that cost something and whose result is a duplicate; a free skip
        // leaves the counter alone.
        if (price.Amount > 0 && BreedingActionHelper.IsBreedDuplicated(configs, player, roomId))
        {
            player.GetBreedingStatuses().AddSkipDuplicatedSharkTimes(context.ActionTime);
        }

        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_skip_time")
            .AddString("breeding_start_id", session.sessionId)
            .AddPrice(price, items)
            .AddNumber("skip_time", leftTime)
            .AddString("event_id", "")
            .Build();
    }
}

/// <summary>
/// Turns a finished breeding into a shark, optionally grown to its top level at once for an extra
/// price.
/// </summary>
[ActorActionHandleClass(typeof(FinishBreeding))]
public static class FinishBreedingActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishBreeding action)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        if (!BreedingActionHelper.IsBreedingFinished(configs, player, action.breedingRoomId ?? "", context.ActionTime))
        {
            throw new ValidationException("Breeding not yet finished, or breeding is in incorrect state");
        }

        // The remaining checks concern rapid growth alone, so an ordinary finish is valid at this
        // point.
        if (!action.rapidGrowth)
        {
            return;
        }

        if (!FinishBreedingHelper.IsSocialPointUnlocked(configs, player))
        {
            throw new ValidationException("Social point to max shark level not yet unlocked");
        }

        // The child's breed decides both whether rapid growth is allowed and what it costs, so it
        // is looked up before either check.
        Breed child = BreedingActionHelper.GetTarget(configs, player, action.breedingRoomId!);
        if (!child.FastMaxLevelAfterBreedingEnabled)
        {
            throw new ValidationException("This breed can not use social point to get max level");
        }

        // Comes after the breed check because the cost is taken as present only for breeds that
        // allow fast growth.
        BreedingRooms.RequirePrice(context.CreateItemActionContext("RapidGrowth"), child.GetFastMaxLevelCost()!);
    }

    /// <returns>The newborn.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, FinishBreeding action)
    {
        // The order below matters: ownership is asked before the newborn is collected,
        // announcements and hints follow the collecting, and the session is read before its room
        // is closed.
        PlayerData player = context.PlayerData;
        Breed breed = BreedingActionHelper.GetTarget(context.GameConfigCollection, player, action.breedingRoomId!);
        ItemActionContext items = context.CreateItemActionContext("FinshBreeding");
        if (action.rapidGrowth)
        {
            // Booked under its own "RapidGrowth" context, the same name Check uses for the price,
            // and so kept apart from the rewards and the collecting, which share the other
            // context.
            ItemCommandService.Consume(context.CreateItemActionContext("RapidGrowth"), breed.GetFastMaxLevelCost()!);
        }

        // The level is fixed at birth: MaxLevel with rapid growth, otherwise the breed's BirthAge.
        FishData newborn = player.GetFishes().SpawnNewShark(
            context.PlayerID, action.sharkName ?? "", breed.BreedId, action.rapidGrowth ? breed.MaxLevel : breed.BirthAge, null);
        // Must stay ahead of CollectNewShark, or the newborn itself would make its breed look
        // owned and the first-time rewards and quests would be lost.
        bool isFirst = !player.GetFishes().OwnsBreed(breed.BreedId);
        if (isFirst)
        {
            breed.GetRecruitRewards().ForEach(reward => ItemCommandService.Produce(items, reward));
        }

        CountForQuests(player, newborn, isFirst, action.socialBreeding);
        player.GetFishes().CollectNewShark(newborn, items, context.Tessel, "Breeding", null);
        // Runs after the collecting so that the family check can take the newborn into account.
        TellEverybody(context, breed);
        // Kept in a local because Finish closes the session, while the event at the end still has
        // to name it.
        string? sessionId = player.GetBreedingStatuses().Get(action.breedingRoomId!).sessionId;
        player.GetBreedingStatuses().Finish(action.breedingRoomId!);
        MarkNews(player, newborn);
        // Saves after the last change to the player; what follows only reports.
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_finish")
            .AddString("breeding_start_id", sessionId)
            .AddNumber("breed_index", 3)
            .AddString("breed", breed.BreedName)
            .AddString("shark_uid", newborn.Id)
            .AddNumber("is_fast_grow", action.rapidGrowth ? 1 : 0)
            .Build();
        return newborn;
    }

    /// <summary>
    /// Quests add up rather than exclude each other: a social breeding that yields a first of its
    /// breed advances all four daily types, while an ordinary repeat advances BREED_TIMES alone.
    /// The milestone quest is told of each newborn and gets the shark itself.
    /// </summary>
    private static void CountForQuests(PlayerData player, FishData newborn, bool isFirst, bool isSocial)
    {
        BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.BREED_TIMES, newborn.BreedId);
        if (isSocial)
        {
            BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.SOCIAL_BREED_TIMES, newborn.BreedId);
        }

        if (isFirst)
        {
            BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.BREED_NEW_SHARK);
            if (isSocial)
            {
                player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.SOCIAL_BREED_NEW_SHARK, null);
            }
        }

        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.BREED_SHARK_OF_STAR, newborn);
    }

    private static void TellEverybody(HandlerContext context, Breed breed)
    {
        // Announces a family only while its state is REWARD and the collection is complete; a
        // family without data is passed over. The breed's own message below is decided separately,
        // so one birth can send both, one or none.
        if (context.PlayerData.GetFishFamilyDatas().Get(breed.FamilyID) is { rewardState: FishFamilyData.eState.REWARD } family
            && SharkFamilyHelper.IsCompleteCollected(family, context.PlayerData, context.GameConfigCollection))
        {
            context.SendBroadcastMessage("SharkFamilyReward", MsgTypes.COLLECT_FAMILY, [breed.FamilyID.ToString()]);
        }

        if (breed.ShouldBroadcastMessage)
        {
            context.SendBroadcastMessage("SharkGet", MsgTypes.GET_SHARK, [breed.BreedId]);
        }
    }

    private static void MarkNews(PlayerData player, FishData newborn)
    {
        NewHintDataProxy hints = player.GetNewHint();
        hints.Set(NewHintType.SHARKS_HUD_ICON, true);
        hints.Set(NewHintType.MY_SHARKS_TAB, true);
        // The two shark hints are set at each birth, but the pedia hint only when the breed is new
        // to the player.
        if (FinishBreedingHelper.IsNewSharkOfNewBreed(player, newborn))
        {
            hints.Set(NewHintType.SHARK_PEDIA_TAB, true);
        }
    }
}
