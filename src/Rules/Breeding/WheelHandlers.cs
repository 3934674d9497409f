/*
 * Handles the spin of the breeding wheel, the raising of its odds and the giving up of a session.
 * Each action works on the session that a room holds. Raising and spinning both need it in the
 * CHOOSED state, and the raised odds are the ones that Gamble draws from. A spin that lands on the
 * child moves the session to BREEDING; another slot pays a reward instead. Each handler changes
 * the player's data and then saves it, and spins and raises are tracked after that.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Breeding;

[ActorActionHandleClass(typeof(SpinTheWheel))]
public static class SpinTheWheelActionHandler
{
    /// <summary>
    /// Index of the child's slot in the session's possibilities; a spin that ends on another index
    /// pays that slot's reward.
    /// </summary>
    private const int Child = 2;

    [ReplayActionCheck]
    public static void Check(HandlerContext context, SpinTheWheel action) => RequirePrice(context, action);

    /// <returns>Where the wheel stops.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, SpinTheWheel action)
    {
        // Tests state and funds again and computes the price while the player still holds the
        // coupons, so it has to run before anything is consumed.
        Item price = RequirePrice(context, action);
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        BreedingStatusData session = player.GetBreedingStatuses().Get(roomId);
        ItemActionContext items = context.CreateItemActionContext(nameof(SpinTheWheel));
        ItemCommandService.Consume(items, price);
        // Taken whenever the player holds one, and only after the price has been computed from a
        // wallet that still had it. The result is not needed here.
        Spend(items, ItemTypeConfig.FreeBreedingPrivilege);
        player.GetBreedingStatuses().SnapshotCost(roomId, price);

        // The wheel is drawn even when the coupon below will overrule it, so that holding a coupon
        // does not change the number of draws. Moving the coupon test ahead of this call would put
        // the random sequence out of step.
        int target = Gamble(context, session);
        if (Spend(items, ItemTypeConfig.ForceBreedingTargetPrivilege))
        {
            target = Child;
        }

        // One branch or the other: the child brings no slot reward, and a slot reward leaves the
        // session's state untouched here.
        if (target == Child)
        {
            Conceive(context, session);
        }
        else
        {
            ItemCommandService.Produce(items, BreedingActionHelper.GetReward(context.GameConfigCollection, player, roomId, target));
        }

        player.Save();
        // Tracks the odds that the spin was made with, since nothing in this method alters them.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_spin_wheel")
            .AddString("breeding_start_id", session.sessionId)
            .AddNumber("retry_times", session.retry_times)
            .AddFloat("breed_1_possibilty", session.possibilities[0])
            .AddFloat("breed_2_possibilty", session.possibilities[1])
            .AddFloat("breed_3_possibilty", session.possibilities[2])
            .Build();
        return new SpinTheWheelPrehandleReturn(target);
    }

    /// <summary>
    /// Computes the price for the child that the two parents are aiming at, less any event
    /// discount, and throws if the session is not in CHOOSED or the player can't pay. Check
    /// discards the result; PreHandle consumes it.
    /// </summary>
    private static Item RequirePrice(HandlerContext context, SpinTheWheel action)
    {
        BreedingStatusData session = BreedingRooms.Require(context.PlayerData, action.breedingRoomId, BreedingState.CHOOSED, "spin");
        ItemActionContext items = context.CreateItemActionContext(nameof(SpinTheWheel));
        Breed child = BreedingActionHelper.GetTarget(context.GameConfigCollection, context.PlayerData, session.buildingId);
        int discount = BreedingActionHelper.ComputeDiscount(
            context.GameWorld, context.ActionTime, action.eventID, session.breedingEvent, child.BreedId);
        Item price = BreedingActionHelper.GetBreedingCost(items, session.buildingId, child, discount);
        BreedingRooms.RequirePrice(items, price);
        return price;
    }

    /// <summary>The wheel draws, unless the child is certain: client and server count the draws.</summary>
    private static int Gamble(HandlerContext context, BreedingStatusData session)
    {
        // These cases return before the draw and so use up no random number. Whoever predicts the
        // result must test the same conditions first.
        if (BreedingActionHelper.IsFirstBreeding(context.PlayerData) || IsFirstOfSpecialBreed(context, session))
        {
            return Child;
        }

        // Gives 0 to 99. With odds of 50, 30 and 20, a draw of 65 fails against 50, becomes 15,
        // and 15 is below 30, so slot 1 is returned. Each slot thus wins as many of the 100
        // numbers as its odds say.
        int drawn = context.Random.Next(0, 100);
        for (int i = 0; i < session.possibilities.Count; i++)
        {
            if (drawn < session.possibilities[i])
            {
                return i;
            }

            drawn -= session.possibilities[i];
        }

        // Reached when the odds add up to less than the draw needs. With 40, 30 and 20, a draw of
        // 95 falls to 55, 25 and then 5 without a match, and slot 0 takes it.
        return 0;
    }

    /// <summary>Some species come at once until the player has a few of them; odds that the player has settled stay.</summary>
    private static bool IsFirstOfSpecialBreed(HandlerContext context, BreedingStatusData session) =>
        session.possibilities.TrueForAll(possibility => possibility <= 99)
        && session.possibilities[Child] >= 1
        && context.GameConfigCollection.GetSpecialBreedingPossibilityConfig().Get(session.child_breed) is { } special
        && context.PlayerData.GetFishes().GetAllWithBreedId(special.breed_id).Count < special.sequence;

    /// <summary>
    /// Starts the child's growth by setting state and start time; the child itself is not added to
    /// the player's sharks here. The star mark is set only for a species that the player does not
    /// own yet.
    /// </summary>
    private static void Conceive(HandlerContext context, BreedingStatusData session)
    {
        session.state = BreedingState.BREEDING;
        session.startTime = context.ActionTime;
        if (!context.PlayerData.GetFishes().OwnsBreed(session.child_breed!))
        {
            int star = BreedFacade.GetStar(context.GameConfigCollection, session.child_breed!);
            context.PlayerData.GetTutorialStatus().AddGameplayMark(
                $"MARK_NEW_SHARK_STAR_{star}", context.ActionTime);
        }
    }

    /// <returns>Whether the player had such a coupon.</returns>
    private static bool Spend(ItemActionContext items, string coupon)
    {
        // Looks before consuming, so a player without the coupon passes through with false and no
        // error.
        bool isHeld = ItemQueryService.Enough(items, coupon, 1);
        if (isHeld)
        {
            ItemCommandService.Consume(items, coupon, 1);
        }

        return isHeld;
    }
}

[ActorActionHandleClass(typeof(IncreaseFoalPossibility))]
public static class IncreaseFoalPossibilityActionHandler
{
    /// <summary>
    /// Tests state, then index, then funds. The index has to be in range, from 0 to ChildIndex,
    /// before CanInc prices that slot.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, IncreaseFoalPossibility action)
    {
        BreedingRooms.Require(context.PlayerData, action.breedingRoomId, BreedingState.CHOOSED, "raise the odds");
        if (action.index is < 0 or > IncreaseFoalPossibilityHelper.ChildIndex)
        {
            throw new ValidationException($"index error, index = {action.index}");
        }

        if (!IncreaseFoalPossibilityHelper.CanInc(
            context.CreateItemActionContext("IncreaseBreedingPossibility"), action.breedingRoomId!, action.index))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <summary>
    /// Relies on Check having passed: state, index and funds are not tested again here.
    /// </summary>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, IncreaseFoalPossibility action)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        string roomId = action.breedingRoomId!;
        BreedingStatusData session = player.GetBreedingStatuses().Get(roomId);
        ItemActionContext items = context.CreateItemActionContext("IncreaseBreedingPossibility");
        // Priced before the coupon is consumed, as the coupon decides whether the raise is free.
        Item price = IncreaseFoalPossibilityHelper.GetIncCost(items, roomId, action.index);
        ItemCommandService.Consume(items, price);
        if (IncreaseFoalPossibilityHelper.IsFreeByCoupon(items, action.index))
        {
            ItemCommandService.Consume(items, ItemTypeConfig.FreeIncreasePossibilityPrivilege, 1);
        }

        // Copied out before the raise, because the tracking below reads the same session again for
        // the new odds.
        int before = session.possibilities[action.index];
        player.GetBreedingStatuses().IncreasePossibility(
            roomId, action.index, IncreaseFoalPossibilityHelper.GetIncPossibility(configs, player, roomId, action.index));
        BreedingRooms.CountForQuests(player, DailyQuestConfig.Type.INCREASE_BREED_POSSIBILITY);
        player.Save();
        // Slots are reported from 1, so index 2 is tracked as 3.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_buy_possibility")
            .AddString("breeding_start_id", session.sessionId)
            .AddNumber("breed_index", action.index + 1)
            .AddString("breed", IncreaseFoalPossibilityHelper.GetTarget(configs, player, roomId, action.index).BreedName)
            .AddNumber("breed_possibility", before)
            .AddNumber("breed_possibility_new", session.possibilities[action.index])
            .AddNumber("add_index", session.all_increase_possibility_times.Sum())
            .AddNumber("retry_times", session.retry_times)
            .AddPrice(price, items)
            .AddString("event_id", "")
            .Build();
    }
}

[ActorActionHandleClass(typeof(GiveUpBreeding))]
public static class GiveUpBreedingActionHandler
{
    /// <remarks>Who waits for a borrowed shark withdraws the request and is paid back.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, GiveUpBreeding action)
    {
        // Refuses a room without a session, one in the NULL state and one that waits for help.
        // Other states pass, BREEDING among them, so a child that is already growing can be given
        // up.
        if (context.PlayerData.GetBreedingStatuses().Find(action.breedingRoomId ?? "") is null or { state: BreedingState.NULL or BreedingState.WAITING_HELP })
        {
            throw new ValidationException($"the breeding of room {action.breedingRoomId} can not be given up");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, GiveUpBreeding action)
    {
        BreedingProgressionProxy breeding = context.PlayerData.GetBreedingStatuses();
        // Clears the session and counts the surrender at the action's time. Nothing is paid back
        // here.
        breeding.ResetSession(action.breedingRoomId!);
        breeding.AddGiveUpTimes(context.ActionTime);
        context.PlayerData.Save();
    }
}
