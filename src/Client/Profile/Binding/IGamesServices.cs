namespace ZOLT;

/// <summary>Somebody who is signed in.</summary>
/// <param name="Id">The same on every device.</param>
/// <param name="Credential">Proves to the game's server that the id is theirs. Never logged or shown.</param>
public sealed record GamesUser(string Id, string Name, string Credential)
{
    public override string ToString() => nameof(GamesUser);
}

/// <summary>The platform's accounts, by which players find their villages on other devices.</summary>
public interface IGamesServices
{
    /// <summary>Null while nobody is signed in.</summary>
    GamesUser? LocalUser { get; }

    /// <summary>Signs in whoever the device knows.</summary>
    /// <param name="mayAsk">When it knows nobody, the player is asked.</param>
    /// <param name="ended">Hears once whether somebody is signed in now.</param>
    void Authenticate(bool mayAsk, Action<bool> ended);

    void SignOut();
}
