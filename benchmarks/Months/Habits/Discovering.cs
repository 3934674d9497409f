/*
 * Plays the occasional parts of the game and reports each first-hand event through Game.Meet under
 * a fixed or composed name. Follow runs species, prosperity rewards and wishes on every call, but
 * groups lending, invitations, news, records and the shark book behind a pause of 60. Purchases
 * and submarines have longer pauses of their own. The four time fields hold this state between
 * calls; all start at 0, so nothing waits at first.
 */
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Pedia;
using ZOLT.GameAction.Prosperity;
using ZOLT.GameAction.ReefRequest;

namespace ZOLT.Benchmarks;

/// <summary>Looks into the book and the mailbox, grants what sharks and strangers ask for, and tells the diary of all that is not met every day.</summary>
internal sealed class Discovering(PlayedGame game) : Habit(game)
{
    /// <summary>Hearts feed sharks too, so only now and then they buy a species.</summary>
    private const int PurchaseInterval = 3 * 86400;

    /// <summary>
    /// In seconds this is 14400, and it counts from the last success, not from the last attempt.
    /// </summary>
    private const int SubmarineInterval = 4 * 3600;

    private long lastPurchase;
    private long lastSubmarine;
    /// <summary>
    /// Holds the send time of the newest message read, not the time of reading; the next pull
    /// passes it on as its starting point.
    /// </summary>
    private long lastNews;
    private long lastLook;

    public override void Follow()
    {
        RevealSpecies();
        BuySpecies();
        // The remainder keeps the index within the rewards and varies the pick by level: level 7
        // with 3 rewards takes index 1. The list must not be empty, or the division throws.
        if (Player.GetProsperityProgress().GetOpenChoice() is { } choice
            && Game.Try(new ChooseProsperityReward { prosperityRewardId = choice.level, index = choice.level % choice.rewards.Count }, 8))
        {
            Game.Meet(ProsperityHelper.GetRewards<SeaAnimalItem>(Tables, choice.level).Count > 0 ? "ChosenAnimal" : "ChosenFarm");
        }

        GrantWishes();
        if (Game.Now - lastLook > 60)
        {
            // Set before the work, so the pause holds even when nothing below succeeds.
            lastLook = Game.Now;
            Lend();
            AcceptInvitation();
            ReadNews();
            LookAtRecords();
            LookAtSharks();
        }

        // The time test comes first and spares the action during the pause. A refused attempt
        // leaves lastSubmarine as it was, so the next Follow tries again.
        if (Game.Now - lastSubmarine > SubmarineInterval && Game.Try(new DestroySubmarine(), 10))
        {
            lastSubmarine = Game.Now;
        }
    }

    /// <summary>The shark book marks the sharks and the species that its player has not seen.</summary>
    private void LookAtSharks()
    {
        List<string> unseen = [.. Player.GetFishes().GetAll().Where(static shark => shark.IsNew).Select(static shark => shark.Id)];
        if (unseen.Count > 0)
        {
            Game.Try(new ViewShark { fishIds = unseen }, 0);
        }

        List<string> unread = Tables.GetBreedRepository().GetBreedIDsWithConditon<Breed>(breed => Player.GetBreedCollections().IsNew(breed.Id));
        if (unread.Count > 0)
        {
            Game.Try(new ViewPedia { breedIds = unread }, 0);
        }
    }

    private void RevealSpecies()
    {
        foreach (FamilyChestConfigItem row in Player.GetFishFamilyDatas().GetAllBreedFamily())
        {
            // The conditions run in order: a family record, then a species to reveal, then a
            // successful unlock. Only when all three hold is the secret reported, under a name
            // such as Secret12 for the id 12.
            if (Player.GetFishFamilyDatas().Get(row.family_id) is { } family
                && SharkFamilyHelper.GetBreedIdToReveal(family, Player, Tables) is { } secret
                && Game.Try(new UnlockBreed { breedId = secret, fromPedia = true }, 10))
            {
                Game.Meet($"Secret{secret}");
            }
        }
    }

    private void BuySpecies()
    {
        // Only a successful purchase moves lastPurchase, so a player who cannot pay yet is tried
        // again on each Follow rather than after three days.
        if (Game.Now - lastPurchase < PurchaseInterval)
        {
            return;
        }

        int level = Player.GetPlayerStatus().Level;
        // Picks the cheapest species that is not hidden, is still locked and has a required level
        // from 1 up to the player's. MinBy gives null when none is left, which the check below
        // handles.
        NormalBreed? wanted = Tables.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(breed => !breed.IsHidenType && breed.FastUnlockRequiredPlayerLevel > 0
                && breed.FastUnlockRequiredPlayerLevel <= level && !BreedFacade.IsUnlocked(Tables, Player, breed.BreedId))
            .MinBy(static breed => breed.GetFastPointUnlockCost()!.Amount);
        if (wanted is not null && Game.Try(new UnlockBreed { breedId = wanted.BreedId, fromPedia = true }, 10))
        {
            lastPurchase = Game.Now;
            Game.Meet("SpeciesForHearts");
        }
    }

    private void GrantWishes()
    {
        ReefRequestProxy wishes = Player.GetReefRequestProxy();
        // Must come before the wishes are listed, so that the ids below belong to the refreshed
        // set.
        if (wishes.CanRefresh(Game.Now))
        {
            Game.Try(new RefreshReefRequest());
        }

        foreach (string wish in wishes.GetAll().ConvertAll(static request => request.RawData.instanceId))
        {
            Game.Try(new CompleteReefRequest { requestId = wish }, 5);
        }
    }

    private void Lend()
    {
        foreach (PlayerMessage request in Game.MessagesOf(MsgTypes.BORROW_SHARK_WORLD_WIDE))
        {
            string breed = request.properties![BorrowSharkWorldWideMsgProps.SHARK_BREED_ID];
            // Three things must hold in turn: the request has not expired, the player has a shark
            // of that species, and the loan is accepted.
            if (!request.IsExpired(Game.Now) && Player.GetFishes().GetWithBreedId(breed) is { } shark && Game.Try(
                new LentSharkWorldWide
                {
                    beggarId = request.properties[BorrowSharkWorldWideMsgProps.PROFILE_ID],
                    sessionId = request.properties[BorrowSharkWorldWideMsgProps.SESSION_ID],
                    sharkId = shark.Id,
                    requestId = request.msgId,
                }, 10))
            {
                Game.Meet("LentToStranger");
            }

            // Runs for refused and expired requests too, so each request gets a single attempt.
            Game.Delete(request);
        }
    }

    private void AcceptInvitation()
    {
        foreach (PlayerMessage invitation in Game.MessagesOf(MsgTypes.JOIN_CLAN_INVITATION))
        {
            string clan = invitation.properties![JoinClanInvitationMsgProps.CLAN_ID];
            // A missing answer fails the pattern just as an error code does, so neither is
            // reported as a joined clan.
            if (Game.Ask<JoinClanResponseDTO>(new AcceptJoinClanInvitationAction { clanId = clan }) is { result: ErrorCode.SUCCESS })
            {
                Game.Meet("InvitedToClan");
            }

            Game.Delete(invitation);
        }

        if (IsOpen(FeatureUnlockConfigItem.eFeature.Clan) && !Game.Has("InvitedToClan"))
        {
            Game.Ask<ClanInfoDTO>(new GetClanInfo());
        }
    }

    private void ReadNews()
    {
        // No answer counts as an empty list, which leaves lastNews unchanged and makes the next
        // pull ask from the same point.
        foreach (BroadcastMessageDTO news in Game.Ask<PullBroadcastMessagesResponse>(new PullBroadcastMessages { lastUpdateTimestamp = lastNews })?.Msgs ?? [])
        {
            // The maximum guards against messages out of order: after times 50 and 40 it stays at
            // 50.
            lastNews = Math.Max(lastNews, news.SendTimestamp);
            if (news.MessageType == MsgTypes.COLLECT_FAMILY)
            {
                Game.Meet("NewsOfFamily");
            }
        }
    }

    private void LookAtRecords()
    {
        if (Player.GetPartyStatusProxy().GetSystemParty() is not null)
        {
            Game.Meet("GivenParty");
        }

        // Species that are adult at age 1 or less are left out, since an adult of theirs does not
        // show that a shark has grown.
        if (Player.GetFishes().GetAll().Exists(static shark => shark.Breed.AdultAge > 1 && shark.IsAdult))
        {
            Game.Meet("YoungSharkGrown");
        }

        if (Player.GetArena().HasUnlockByExploration(Tables.GetBreedRepository().Get<IBreedGettable>("100015")))
        {
            Game.Meet("SpeciesOfTheSea");
        }

        // These checks read present state and remember nothing here, so the same name is passed to
        // Meet again on each look while its condition holds.
        foreach (LandMarkConfigElement landmark in Tables.GetLandMarkConfig().Get(row => Player.GetLandMarkCollection().HasCollection(row.landmark_id)))
        {
            Game.Meet($"LandMark{landmark.landmark_id}");
        }

        foreach (MapEventInstance story in Player.GetMapEvent().GetAll())
        {
            Game.Meet($"Story{story.StoryConfig.story_id}");
        }

        foreach (string coupon in (string[])[
            ItemTypeConfig.ForceBreedingTargetPrivilege, ItemTypeConfig.FreeBreedingPrivilege, ItemTypeConfig.FreeIncreasePossibilityPrivilege,
            ItemTypeConfig.FaskLendSharkPrivilege])
        {
            if (Player.GetWallet().HasPrivilegeItem(coupon))
            {
                Game.Meet($"Coupon{coupon}");
            }
        }

        if (Has(BuildingConfig.DeluxeBreedingRoom))
        {
            Game.Meet("ThirdNest");
        }
    }
}
