namespace ZOLT.Server;

/// <summary>Computer players greet back whoever greets their clan in the chat.</summary>
/// <remarks>No timer runs for it: whoever listens to the chat has them answer, and each listener asks again a few times a minute.</remarks>
internal sealed class ClanGreetings(GameServices services)
{
    /// <summary>Seconds that an answer takes at least.</summary>
    private const int Typing = 5;

    /// <summary>Seconds after which nobody answers any more.</summary>
    private const int Memory = 3600;

    private readonly SemaphoreSlim oneAtATime = new(1);

    private ClanTalk Talk => services.Clans.Talk;

    public async Task AnswerAsync(string clanId)
    {
        await oneAtATime.WaitAsync();
        try
        {
            if (FindUnanswered(clanId) is { } greeting
                && new ClanShelf(services.Database).Take(clanId)?.Members.FindAll(static member => member.Computer is not null) is { Count: > 0 } crew)
            {
                int speaker = crew[greeting.Number % crew.Count].Computer!.Value;
                string line = Talk.GreetBack[greeting.Number % Talk.GreetBack.Count].Replace("{NAME}", greeting.Name, StringComparison.Ordinal);
                await services.Database.CommitAsync(
                    ChatBoard.Add(clanId, ComputerPlayers.IdOf(speaker), services.ComputerPlayers.NameOf(speaker), line, services.Now));
                services.Chat.Wake();
            }
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    /// <remarks>An answer names whom it means.</remarks>
    private Line? FindUnanswered(string clanId)
    {
        long now = services.Now;
        List<Line> lines = services.Database.Query(
            """
            SELECT number, time, profile_id, json_extract(data, '$.fromName'), json_extract(data, '$.message') FROM chat
            WHERE clan = $1 AND time > $2 ORDER BY number
            """,
            static row => new Line(row.GetInt32(0), row.GetInt64(1), ComputerPlayers.NumberOf(row.GetString(2)) is null, row.GetString(3), row.GetString(4)),
            clanId,
            now - Memory);
        return lines.Find(line => line.IsOfPerson && line.Time <= now - Typing && IsGreeting(line.Text)
            && !lines.Exists(later => later.Number > line.Number && !later.IsOfPerson && later.Text.Contains(line.Name, StringComparison.Ordinal)));
    }

    private bool IsGreeting(string text) => Talk.Greetings.Exists(word =>
        text.StartsWith(word, StringComparison.OrdinalIgnoreCase) && (text.Length == word.Length || !char.IsLetter(text[word.Length])));

    private sealed record Line(int Number, long Time, bool IsOfPerson, string Name, string Text);
}
