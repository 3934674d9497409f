using ZOLT.Data.ClanNext;
using static ZOLT.ClubMessageDataBreedingRequest;

namespace ZOLT.Server;

/// <summary>What a clan's computer players do. No timer runs for it: whoever opens the clan has them catch up, step by step.</summary>
internal sealed class ClanLife(ClanVisit visit, StoredClan clan)
{
    private const int Step = 20;
    private const int StepsPerDay = (int)(TimeSpan.SecondsPerDay / Step);

    /// <summary>Seconds for which a computer player thinks about a wish to join.</summary>
    private const int Consideration = 40;

    // Steps that pass on average before a thing happens. Among themselves they take their time, so that a person finds something to do.
    private const int DonationToPerson = 2;
    private const int DonationToComputer = 60;
    private const int NextSharkRequest = 20;
    private const int NextRecruit = 6;

    /// <summary>Seconds after which nobody is there: a game that runs looks at its clan each minute.</summary>
    private const int Absence = 180;

    /// <summary>They ask for the most common species, which a young village has too.</summary>
    private const int CommonSpecies = 10;

    /// <summary>So many come to a clan that a person leads, out of clans that keep at least <see cref="FewestToStay"/>.</summary>
    private const int MostRecruits = 12;
    private const int FewestToStay = 16;

    private ComputerPlayers Computers => visit.Turn.Services.ComputerPlayers;

    private List<StoredMember> Crew => clan.Members.FindAll(static member => member.Computer is not null);

    /// <summary>Of a longer absence only the last day is lived.</summary>
    public void CatchUp()
    {
        // After a clock was set back, life goes on from the present.
        clan.LivedUntil = Math.Min(clan.LivedUntil, visit.Now);
        long from = Math.Max(clan.LivedUntil, visit.Now - TimeSpan.SecondsPerDay);
        bool isAlone = visit.Now - clan.LivedUntil > Absence;
        for (long time = from - (from % Step) + Step; time <= visit.Now; time += Step)
        {
            clan.LivedUntil = time;
            clan.TurnWeek(time);
            ClanDoings doings = new(visit, clan, time);
            AnswerApplicants(doings, time);
            ShareFood(doings, time);
            ShareSharks(doings, time, isAlone);
            Recruit(doings);
        }

        Forget();
    }

    private bool Happens(int steps) => clan.Draw(steps) == 0;

    private int LevelOf(StoredMember member, long time) => Computers.StateOf(member.Computer!.Value, time).Level;

    private DonateFoodConfigItem RuleOf(StoredMember member, long time) => visit.Tables.GetDonateFoodConfig().GetByPlayerLevel(LevelOf(member, time));

    private void AnswerApplicants(ClanDoings doings, long time)
    {
        while (clan.Applicants.Find(wish => time - wish.Created >= Consideration) is { } wish && clan.IsLedByComputer())
        {
            doings.Answer(wish, isYes: true);
        }
    }

    private void ShareFood(ClanDoings doings, long time)
    {
        // A prime spreads the members' daily moments over the day.
        foreach (StoredMember member in clan.Members.Where(member => member.Computer * 977L % StepsPerDay == time / Step % StepsPerDay))
        {
            Breed hungry = clan.DrawFrom(Computers.SpeciesOf(member.Computer!.Value, time))!;
            doings.AskForFood(member.ProfileId, hungry.Food, RuleOf(member, time).request_amount);
        }

        foreach (Posting<ClubMessageDataFoodRequest> request in clan.FoodRequests)
        {
            if (!request.Data.IsFullProgress
                && clan.Find(request.Data.Owner) is { } owner
                && Happens(owner.Computer is null ? DonationToPerson : DonationToComputer)
                && clan.DrawFrom(Crew.FindAll(member => request.Data.CanDonate(member.ProfileId, visit.Tables, LevelOf(member, time)))) is { } donor)
            {
                doings.Donate(request, donor.ProfileId, request.Data.GetPlayerDonateUnit(RuleOf(donor, time)));
            }
        }
    }

    /// <remarks>
    /// When they lend to a person, the person's own record says: see <see cref="TimeoutLentSharkEffect"/>. Among themselves they lend only while
    /// no person is there, and soon, so that whoever comes or is told of a request has many minutes to answer it.
    /// </remarks>
    private void ShareSharks(ClanDoings doings, long time, bool isAlone)
    {
        int patience = visit.Tables.GetBreedingSettingConfig().BorrowSharkExpireTime;
        Posting<ClubMessageDataBreedingRequest>? open = clan.SharkRequests.FindLast(request =>
            request.Data.state == State.WAITING && time - request.Created < patience && ComputerPlayers.NumberOf(request.Data.Owner) is not null);
        if (open is null)
        {
            if (Happens(NextSharkRequest) && clan.DrawFrom(Crew) is { } member)
            {
                Breed wanted = clan.DrawFrom([.. Computers.SpeciesOf(member.Computer!.Value, time).Take(CommonSpecies)])!;
                doings.AskForShark(member.ProfileId, $"shark-{time}", wanted.BreedId);
            }
        }
        else if (isAlone && time - open.Created > patience / 3 && clan.DrawFrom(Crew.FindAll(member => member.ProfileId != open.Data.Owner)) is { } lender)
        {
            doings.Lend(open, lender.ProfileId);
        }
    }

    /// <summary>A clan that a person leads finds members too.</summary>
    private void Recruit(ClanDoings doings)
    {
        if (clan.IsLedByComputer() || clan.Data.type == ClanType.INVITE_ONLY || visit.IsFull(clan)
            || Crew.Count + clan.Applicants.Count >= MostRecruits || !Happens(NextRecruit))
        {
            return;
        }

        List<ClanSign> others = [.. visit.Signs.Where(static other => other.IsOfComputers && other.Members > FewestToStay)];
        if (visit.Open(clan.DrawFrom(others)?.Id) is not { } old || old.Members.Count <= FewestToStay)
        {
            return;
        }

        List<StoredMember> willing =
        [
            .. from member in old.Members
               where member is { Computer: not null, Role: ClanMemberRoleType.MEMBER }
                   && visit.Describe(member.ProfileId).arena >= clan.Data.minTier
                   && clan.FindApplicant(member.ProfileId) is null && !clan.Gone.ContainsKey(member.ProfileId)
               select member,
        ];
        if (clan.DrawFrom(willing) is not { } recruit)
        {
            return;
        }

        if (clan.Data.type == ClanType.OPEN)
        {
            doings.Admit(recruit.ProfileId);
        }
        else
        {
            doings.Apply(recruit.ProfileId);
        }
    }

    /// <summary>Requests are kept long after they have left the board, for answers that were on their way; a lent shark waits for its person.</summary>
    private void Forget()
    {
        long now = visit.Now;
        clan.Applicants.RemoveAll(wish => wish.Created + wish.Data.expiredTime <= now);
        clan.FoodRequests.RemoveAll(request => now - request.Created > 2 * TimeSpan.SecondsPerDay);
        clan.SharkRequests.RemoveAll(request => now - request.Created > TimeSpan.SecondsPerDay / 8
            && (request.Data.state != State.RESPONSED || clan.Find(request.Data.Owner) is not { Computer: null }));
        DropBefore(clan.Invited, now);
        DropBefore(clan.Gone, now - TimeSpan.SecondsPerDay);
    }

    private static void DropBefore(Dictionary<string, long> times, long limit) =>
        times.Where(entry => entry.Value <= limit).ToList().ForEach(entry => times.Remove(entry.Key));
}
