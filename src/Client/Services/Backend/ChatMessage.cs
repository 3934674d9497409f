using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>One line of a chat.</summary>
/// <param name="id">What its writer has numbered it; mostly 0.</param>
/// <param name="from">The sender's profile id.</param>
/// <param name="fromName">What the sender is called; letters of a player.</param>
/// <param name="message">Letters of a player.</param>
/// <param name="TimeStamp">Unix seconds; 0 for a line that is yet to be sent.</param>
public sealed record ChatMessage(int id, string from, string fromName, string message, long TimeStamp)
{
    /// <summary>The text that is written into a bucket. It bears the name that the player has now.</summary>
    public string Data() => JsonConvert.SerializeObject(new { from, fromName = GameEngine.Current.Part<UserProfileManager>().PlayerName, message });
}
