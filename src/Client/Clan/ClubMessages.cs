namespace ZOLT;

/// <summary>The clan's board as this client knows it: the server's list, and what the player has done since.</summary>
public sealed class ClubMessages
{
    private readonly List<ClubMessage> messages = [];

    /// <summary>A list of the server has come.</summary>
    public bool Inited { get; internal set; }

    /// <summary>Takes the server's list. Of a message that it had before, the later copy stays.</summary>
    public void Parse(IEnumerable<ClubMessage> requests)
    {
        List<ClubMessage> before = [.. messages];
        messages.Clear();
        Inited = true;
        foreach (ClubMessage request in requests.Where(static request => request.data is not null))
        {
            if (before.Find(known => known.id == request.id) is { } known)
            {
                messages.Add(known);
            }

            Add(request);
        }
    }

    /// <summary>Forgets everything, for another player.</summary>
    public void Clear()
    {
        messages.Clear();
        Inited = false;
    }

    /// <summary>Files a message in the place of an earlier copy or of the owner's local one, or else at the end.</summary>
    public void Add(ClubMessage request)
    {
        int place = messages.FindIndex(known => known.id == request.id);
        if (place >= 0 && messages[place].updateTime >= request.updateTime)
        {
            return;
        }

        if (place < 0)
        {
            place = messages.FindIndex(known => known.IsLocal && known.data!.GetType() == request.data!.GetType() && known.data.Owner == request.data.Owner);
        }

        if (place < 0)
        {
            messages.Add(request);
        }
        else
        {
            request.Dirty = true;
            messages[place] = request;
        }
    }

    public List<ClubMessage> GetWithType<T>()
        where T : ClubMessageData => GetWithCondition(static message => message.data is T);

    public ClubMessage? GetWithId(string? requestId) => messages.Find(message => message.id == requestId);

    public List<ClubMessage> GetWithCondition(Predicate<ClubMessage> condition) => messages.FindAll(condition);

    public void Delete(string? requestId) => messages.RemoveAll(message => message.id == requestId);
}
