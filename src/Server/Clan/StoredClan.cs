using Dorvane.BaseGame.Core.Random;
using ZOLT.Data.ClanNext;
using ZOLT.Data.ClanNext.Message;

namespace ZOLT.Server;

/// <summary>All that the server keeps of a clan. It is read and written whole.</summary>
internal sealed class StoredClan
{
    /// <summary>The name under which it is stored, whatever its text says.</summary>
    public required string Id { get; set; }

    public required ClanData Data { get; set; }

    public long Founded { get; init; }

    /// <summary>Computer players have done what they do up to this time.</summary>
    public long LivedUntil { get; set; }

    /// <summary>The state of the generator from which they draw.</summary>
    public long Dice { get; set; }

    /// <summary>What they said last, as it is authored: nobody repeats it.</summary>
    public List<string> LastLines { get; init; } = [];

    public List<StoredMember> Members { get; init; } = [];

    public List<Posting<ClanRequest>> Applicants { get; init; } = [];

    public List<Posting<ClubMessageDataFoodRequest>> FoodRequests { get; init; } = [];

    public List<Posting<ClubMessageDataBreedingRequest>> SharkRequests { get; init; } = [];

    /// <summary>Until when each invited player may come.</summary>
    public Dictionary<string, long> Invited { get; init; } = [];

    /// <summary>When those went who were members lately: what they gave in their last moment may still be on its way.</summary>
    public Dictionary<string, long> Gone { get; init; } = [];

    /// <summary>Food that each member has given in <see cref="Week"/>.</summary>
    public Dictionary<string, int> Donations { get; init; } = [];

    public long Week { get; set; }

    public StoredMember? Find(string? profileId) => Members.Find(member => member.ProfileId == profileId);

    public Posting<ClanRequest>? FindApplicant(string profileId) => Applicants.Find(wish => wish.Data.candidateProfileId == profileId);

    public bool IsLedBy(string profileId) => Find(profileId)?.Role == ClanMemberRoleType.MASTER;

    public bool IsLedByComputer() => Members.Exists(static member => member is { Role: ClanMemberRoleType.MASTER, Computer: not null });

    /// <summary>A request that can be put on this clan's board.</summary>
    public Posting<T> Post<T>(string name, long time, T data)
        where T : ClubMessageData => new() { Id = ClubMessage.GenerateKey(Id, name), Created = time, Updated = time, Data = data };

    /// <summary>A number below a bound.</summary>
    public int Draw(int bound)
    {
        GLibcRandR dice = new(1);
        dice.Rescue(Dice);
        int number = dice.Next(bound);
        Dice = dice.GetState();
        return number;
    }

    /// <summary>One of some; null when there are none.</summary>
    public T? DrawFrom<T>(List<T> some)
        where T : class => some.Count == 0 ? null : some[Draw(some.Count)];

    public void Remove(string profileId, long time)
    {
        Members.RemoveAll(member => member.ProfileId == profileId);
        Donations.Remove(profileId);
        Gone[profileId] = time;
    }

    /// <summary>Begins to count donations anew when the time lies in another week.</summary>
    public void TurnWeek(long time)
    {
        if (Weeks.NumberOf(time) is var week && week != Week)
        {
            Week = week;
            Donations.Clear();
        }
    }
}

internal sealed class StoredMember
{
    public required string ProfileId { get; init; }

    /// <summary>The number of a computer player; null for a person.</summary>
    public int? Computer { get; init; }

    public ClanMemberRoleType Role { get; set; } = ClanMemberRoleType.MEMBER;

    public static StoredMember Of(string profileId) => new() { ProfileId = profileId, Computer = ComputerPlayers.NumberOf(profileId) };
}

/// <summary>A message of the board as it is stored.</summary>
internal sealed class Posting<T>
    where T : ClubMessageData
{
    public required string Id { get; init; }

    public long Created { get; init; }

    public long Updated { get; set; }

    public required T Data { get; init; }

    /// <summary>The members who have been paid for a shark; the first has lent it, others came a moment too late.</summary>
    public List<string> Lenders { get; init; } = [];

    /// <summary>Clients tell copies apart by their time, so even two changes in one second get two.</summary>
    public void Touch(long time) => Updated = Math.Max(Updated + 1, time);

    public ClubMessage ToMessage() => new() { id = Id, createTime = Created, updateTime = Updated, data = Data };
}
