/*
 * Applies what a player does in the species catalogue: unlocking a species, locking a lent one,
 * and marking species or sharks as seen. Where a handler has a Check, it refuses by throwing and
 * changes nothing itself, and PreHandle builds on what Check established, such as a breed id that
 * is not null. UnlockBreed goes one of three ways, by event, by finished family or by payment, and
 * only the paid way has its conditions tested in Check. Each PreHandle ends by saving the player.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Pedia;

[ActorActionHandleClass(typeof(UnlockBreed))]
public static class UnlockBreedActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UnlockBreed action)
    {
        PlayerData player = context.PlayerData;
        IBreedGettable breed = context.GameConfigCollection.GetBreedRepository().Get<IBreedGettable>(action.breedId ?? "");
        if (breed.IsUnlocked(player))
        {
            throw new ValidationException("This breed has be unlocked.");
        }

        // The tests of price, level and stock below concern paid unlocks alone. The conditions for
        // events and hidden species are tested in PreHandle, where failing means that nothing is
        // unlocked and no exception is thrown.
        if (!string.IsNullOrEmpty(action.eventID) || breed.IsHidenType)
        {
            return;
        }

        // A missing cost and an amount of zero or less are both refused, which lets
        // UnlockWithSocialPoint take the cost as present.
        if (breed.GetFastPointUnlockCost() is not { Amount: > 0 } cost)
        {
            throw new ValidationException("This breed has no price.");
        }

        if (player.GetPlayerStatus().Level < breed.FastUnlockRequiredPlayerLevel)
        {
            throw new ValidationException("level error");
        }

        if (!ItemQueryService.Enough(context.CreateItemActionContext(nameof(UnlockBreed)), cost.ItemId, cost.Amount))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <remarks>Quests count what was unlocked: an event that has ended meanwhile unlocks nothing.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UnlockBreed action)
    {
        PlayerData player = context.PlayerData;
        IBreedGettable breed = context.GameConfigCollection.GetBreedRepository().Get<IBreedGettable>(action.breedId!);
        // The event id is looked at first, so a hidden species that comes with one goes by the
        // event's conditions and not by those of its family.
        bool isUnlocked = !string.IsNullOrEmpty(action.eventID) ? UnlockEventBreed(context, action.eventID, breed)
            : breed.IsHidenType ? UnlockHiddenBreed(context, breed)
            : UnlockWithSocialPoint(context, breed);
        // A hidden species unlocked from the pedia moves two quests: this one by breed id, and
        // UNLOCK_MYSTERY_BREED by family id.
        if (isUnlocked && action.fromPedia)
        {
            player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.UNLOCK_FROM_PEDIA, breed.Id);
        }

        player.Save();
    }

    private static bool UnlockEventBreed(HandlerContext context, string eventId, IBreedGettable breed)
    {
        // The event must be live at the time of the action and must include the species for this
        // player.
        if (ExclusiveBreedingEventHelper.GetCurrectLiveEvent(context.GameWorld, context.ActionTime, eventId) is not { } running
            || !ExclusiveBreedingEventHelper.IsBreedInEvent(running, context.PlayerData, breed.Id))
        {
            return false;
        }

        context.PlayerData.GetBreedCollections().Unlock(breed.Id, context.Tessel, BreedUnlockReason.Event, eventId);
        return true;
    }

    private static bool UnlockHiddenBreed(HandlerContext context, IBreedGettable breed)
    {
        PlayerData player = context.PlayerData;
        // A family without data for this player counts as having nothing to reveal.
        bool CanReveal(FishFamilyData? family) => family is not null && SharkFamilyHelper.HasBreedToReveal(family, player, context.GameConfigCollection);
        int familyId = context.GameConfigCollection.GetBreedRepository().Get<IBreedClassifiable>(breed.Id).FamilyID;
        FishFamilyDatasProxy families = player.GetFishFamilyDatas();
        if (!CanReveal(families.Get(familyId)))
        {
            return false;
        }

        player.GetBreedCollections().Unlock(breed.Id, context.Tessel, BreedUnlockReason.FamilyPedia, null);
        player.GetNewHint().Set(NewHintType.SHARK_BREED_UNLOCK, false);
        // Asked after the unlock, so that the species just revealed no longer counts. If a
        // finished family has two locked hidden species, unlocking the first leaves this hint
        // alone; unlocking the second clears it, unless another family is ready.
        if (!families.GetAllBreedFamily().Exists(row => CanReveal(families.Get(row.family_id))))
        {
            player.GetNewHint().Set(NewHintType.SHARK_SHARK_READY_TO_REVEALED, false);
        }

        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.UNLOCK_MYSTERY_BREED, familyId);
        return true;
    }

    /// <summary>
    /// Repeats no test, because Check has already compared level and stock for this way.
    /// </summary>
    private static bool UnlockWithSocialPoint(HandlerContext context, IBreedGettable breed)
    {
        ItemCommandService.Consume(context.CreateItemActionContext(nameof(UnlockBreed)), breed.GetFastPointUnlockCost()!);
        context.PlayerData.GetBreedCollections().Unlock(breed.Id, context.Tessel, BreedUnlockReason.SocialPoint, null);
        return true;
    }
}

[ActorActionHandleClass(typeof(LockBreed))]
public static class LockBreedActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, LockBreed action)
    {
        if (!context.GameConfigCollection.GetBreedRepository().Get<IBreedGettable>(action.breedId ?? "").IsLent(context.PlayerData))
        {
            throw new ValidationException($"Cannot lock: {action.breedId}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, LockBreed action)
    {
        context.PlayerData.GetBreedCollections().Lock(action.breedId!);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ViewPedia))]
public static class ViewPediaActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ViewPedia action)
    {
        BreedCollectionProxy collections = context.PlayerData.GetBreedCollections();
        // A null list counts as empty, and species that are not new are skipped.
        foreach (string breedId in (action.breedIds ?? []).Where(collections.IsNew))
        {
            collections.SetViewed(breedId);
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ViewShark))]
public static class ViewSharkActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ViewShark action)
    {
        // Get yields null for an id that is none of the player's sharks, and OfType drops the
        // nulls, so unknown ids pass without an error.
        foreach (FishData fish in (action.fishIds ?? []).Select(context.PlayerData.GetFishes().Get).OfType<FishData>())
        {
            fish.IsNew = false;
        }

        context.PlayerData.Save();
    }
}
