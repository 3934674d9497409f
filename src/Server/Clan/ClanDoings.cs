using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;

namespace ZOLT.Server;

/// <summary>What happens in a clan, whether a person or a computer player brings it about. Nothing here asks for rights.</summary>
internal readonly struct ClanDoings(ClanVisit visit, StoredClan clan, long time)
{
    private const int LinesToRemember = 12;

    private ClanTalk Talk => visit.Turn.Services.Clans.Talk;

    public void Apply(string profileId)
    {
        ClanMemberDTO candidate = visit.Describe(profileId);
        clan.Applicants.Add(clan.Post($"join-{profileId}-{time}", time, new ClanRequest
        {
            candidateProfileId = profileId,
            candidateName = candidate.name,
            candidateArena = candidate.arena,
            candidateScore = candidate.score,
            candidateLevel = candidate.level,
            expiredTime = visit.Tables.GetClanConfig().GetJoinApproveTimeout(),
        }));
    }

    /// <summary>Lets a player in. A computer player leaves the old clan for it.</summary>
    /// <remarks>Whoever was here lately is no newcomer: coming and going all the time would fill the chat with greetings.</remarks>
    public void Admit(string profileId)
    {
        StoredMember newcomer = StoredMember.Of(profileId);
        if (newcomer.Computer is not null)
        {
            visit.OpenOf(profileId)?.Remove(profileId, time);
        }

        StoredMember? host = clan.Members.Find(static member => member.Computer is not null);
        clan.Applicants.RemoveAll(wish => wish.Data.candidateProfileId == profileId);
        clan.Invited.Remove(profileId);
        clan.Members.Add(newcomer);
        Say(newcomer, Talk.Hello, profileId);
        Say(newcomer.Computer is null && !clan.Gone.ContainsKey(profileId) ? host : null, Talk.Welcome, profileId);
    }

    /// <summary>Answers a wish to join. Yes counts only while there is a place.</summary>
    /// <returns>Whether the player is in.</returns>
    public bool Answer(Posting<ClanRequest> wish, bool isYes)
    {
        bool isIn = isYes && !visit.IsFull(clan) && !visit.IsMaster(wish.Data.candidateProfileId);
        clan.Applicants.Remove(wish);
        if (isIn)
        {
            Admit(wish.Data.candidateProfileId);
        }

        Notify(wish.Data.candidateProfileId, isIn);
        return isIn;
    }

    /// <summary>Has a person's game notice that the clan has decided about them.</summary>
    public void Notify(string profileId, bool isIn)
    {
        if (ComputerPlayers.NumberOf(profileId) is null)
        {
            visit.Turn.Write(ClanAnswers.Send(profileId, clan, isIn, time));
        }
    }

    public void AskForFood(string profileId, string foodId, int amount)
    {
        clan.FoodRequests.Add(clan.Post($"food-{profileId}-{time}", time, new ClubMessageDataFoodRequest
        {
            requestProfileId = profileId,
            requestPlayerName = NameOf(profileId),
            requestFood = new(foodId, amount),
        }));
        Say(clan.Find(profileId), Talk.Hungry, profileId);
    }

    public void AskForShark(string profileId, string sessionId, string breedId) =>
        clan.SharkRequests.Add(clan.Post(sessionId, time, new ClubMessageDataBreedingRequest
        {
            requestProfileId = profileId,
            requestPlayerName = NameOf(profileId),
            breedingSessionId = sessionId,
            breedId = breedId,
        }));

    /// <remarks>Only computer players ask and give; a stored request of a person is still filled.</remarks>
    public void Donate(Posting<ClubMessageDataFoodRequest> request, string donorId, int amount)
    {
        ClubMessageDataFoodRequest food = request.Data;
        food.AddDonator(donorId, amount);
        request.Touch(time);
        clan.Donations[donorId] = clan.Donations.GetValueOrDefault(donorId) + amount;
        if (ComputerPlayers.NumberOf(food.Owner) is null)
        {
            visit.Turn.SendMessage(food.Owner, PlayerMessageCategory.AttachableMessage, new()
            {
                msgId = $"{request.Id}-{food.donateInfos.Count}",
                msgType = MsgTypes.DONATE_FOOD_RECEIPT,
                sourceId = donorId,
                timestamp = time,
                properties = new() { [DonateFoodReceiptMsgProps.SOURCE_ID] = donorId, [DonateFoodReceiptMsgProps.SOURCE_NAME] = NameOf(donorId) },
                attachedItems = [new() { ItemId = int.Parse(food.requestFood.id), Amount = amount }],
            });
        }
        else if (food.IsFullProgress)
        {
            Say(clan.Find(food.Owner), Talk.ThanksForFood, donorId);
        }
    }

    /// <summary>Answers a request for a shark, if it is still open.</summary>
    public void Lend(Posting<ClubMessageDataBreedingRequest> request, string lenderId)
    {
        ClubMessageDataBreedingRequest shark = request.Data;
        request.Lenders.Add(lenderId);
        if (shark.state != ClubMessageDataBreedingRequest.State.WAITING)
        {
            return;
        }

        (shark.helperProfileId, shark.helperPlayerName) = (lenderId, NameOf(lenderId));
        shark.Response();
        request.Touch(time);
        if (ComputerPlayers.NumberOf(shark.Owner) is not null)
        {
            // Among themselves they would talk of nothing else.
            Say(ComputerPlayers.NumberOf(lenderId) is null ? clan.Find(shark.Owner) : null, Talk.ThanksForShark, lenderId);
            return;
        }

        Say(clan.Find(lenderId), Talk.Lent, shark.Owner);
        visit.Turn.SendMessage(shark.Owner, PlayerMessageCategory.NotificationMessage, new()
        {
            msgId = $"{request.Id}-lent",
            msgType = MsgTypes.LENT_SHARK_IN_CLAN,
            sourceId = lenderId,
            timestamp = time,
            properties = new()
            {
                [SocialBreedingReceiptMsgProps.SHARK_BREED_ID] = shark.breedId,
                [SocialBreedingReceiptMsgProps.CREDITOR_NAME] = shark.helperPlayerName,
                [SocialBreedingReceiptMsgProps.SESSION_ID] = shark.breedingSessionId,
            },
        });
    }

    private string NameOf(string profileId) => visit.Describe(profileId).name ?? "";

    /// <summary>A computer player says one of some lines; people speak for themselves.</summary>
    private void Say(StoredMember? speaker, List<string> lines, string aboutId)
    {
        if (speaker?.Computer is not null)
        {
            string line = clan.DrawFrom([.. lines.Except(clan.LastLines)]) ?? clan.DrawFrom(lines)!;
            clan.LastLines.Add(line);
            clan.LastLines.RemoveRange(0, Math.Max(0, clan.LastLines.Count - LinesToRemember));
            visit.Turn.Say(
                clan.Id, speaker.ProfileId, NameOf(speaker.ProfileId), line.Replace("{NAME}", NameOf(aboutId), StringComparison.Ordinal), time);
        }
    }
}
