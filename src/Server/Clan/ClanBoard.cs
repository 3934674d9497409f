using ZOLT.Data.ClanNext;

namespace ZOLT.Server;

/// <summary>What all clans share: the words of their computer players, and the gate through which one action at a time reaches them.</summary>
internal sealed class ClanBoard(ClanTalk talk)
{
    private readonly SemaphoreSlim gate = new(1);

    public ClanTalk Talk => talk;

    /// <summary>At a server's first start the computer players found their clans. They have a day behind them by then.</summary>
    public static async Task<ClanBoard> LoadAsync(ServerDatabase database, string contentFolder, ComputerPlayers computerPlayers, long firstMonday)
    {
        ClanShelf shelf = new(database);
        if (shelf.IsEmpty)
        {
            List<ClanSource> sources = ContentFile.Read<List<ClanSource>>(contentFolder, "clans.yaml");

            // Neighbouring numbers have their first names in the order of the list; a prime mixes them.
            Queue<int> players = new(Enumerable.Range(0, computerPlayers.Count).OrderBy(number => number * 101 % computerPlayers.Count));
            await database.CommitAsync([.. sources.SelectMany((source, index) => shelf.Put(source.Found(index + 1, players, firstMonday)))]);
        }

        return new(ContentFile.Read<ClanTalk>(contentFolder, "clan-talk.yaml"));
    }

    /// <summary>Keeps others from the clans until an action's changes are on the disk, so that no two take the last place.</summary>
    public async Task<T> AloneAsync<T>(Func<Task<T>> work)
    {
        await gate.WaitAsync();
        try
        {
            return await work();
        }
        finally
        {
            gate.Release();
        }
    }
}

/// <summary>What computer players say, and when. {NAME} stands for whom they mean.</summary>
internal sealed record ClanTalk
{
    public List<string> Welcome { get; init; } = [];

    /// <summary>They have just joined.</summary>
    public List<string> Hello { get; init; } = [];

    /// <summary>They have asked for food. Whoever comes because of that request finds these words.</summary>
    public List<string> Hungry { get; init; } = [];

    public List<string> ThanksForFood { get; init; } = [];

    public List<string> ThanksForShark { get; init; } = [];

    /// <summary>They have lent a shark to a person.</summary>
    public List<string> Lent { get; init; } = [];
}

/// <summary>A clan as it is authored.</summary>
internal sealed record ClanSource
{
    private const int Elders = 3;

    public string Name { get; init; } = "";

    public string About { get; init; } = "";

    public int Members { get; init; }

    public int Badge { get; init; }

    public ClanType Type { get; init; }

    public int MinTier { get; init; }

    /// <param name="number">The clan's, from 1.</param>
    /// <param name="players">The numbers of the computer players who have no clan yet; the first becomes the master.</param>
    /// <param name="time">When.</param>
    public StoredClan Found(int number, Queue<int> players, long time) => new()
    {
        Id = $"clan-{number}",
        Data = new() { clanName = Name, description = About, badgeId = Badge, badgeBgId = Badge, type = Type, minTier = MinTier },
        Founded = time,
        Dice = number,
        Members = [.. Enumerable.Range(0, Members).Select(place => new StoredMember
        {
            ProfileId = ComputerPlayers.IdOf(players.Peek()),
            Computer = players.Dequeue(),
            Role = place switch
            {
                0 => ClanMemberRoleType.MASTER,
                1 => ClanMemberRoleType.VISE_MASTER,
                <= 1 + Elders => ClanMemberRoleType.ELDER,
                _ => ClanMemberRoleType.MEMBER,
            },
        })],
    };
}
