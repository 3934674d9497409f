/*
 * Speaks the client's side of the protocol by hand, so a test can send any action with any claimed
 * time. LoginAsync opens a session and keeps the profile and tables from the answer; SendAsync
 * posts batches under that session and logs in first if there is none. Both go through PostAsync,
 * which signs the body. Player is built from the last login's profile, so a test must log in again
 * to see what its actions changed, while Balances and Possessions read the server's database.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server.Tests.Hostile;

/// <summary>A player without a game, who has the keys and signs whatever comes to mind. A session that ends is opened again.</summary>
internal sealed class Intruder(RunningServer running, string device) : IDisposable
{
    private readonly HttpClient http = new();
    /// <summary>
    /// Last number used on each channel. A channel without an entry counts as 0, so its first
    /// action gets number 1.
    /// </summary>
    private readonly Dictionary<ActionChannel, long> sequences = [];
    /// <summary>
    /// One request serves all logins, so a time zone or table signature set once is sent again each
    /// time.
    /// </summary>
    private readonly LoginRequest login = new();
    private readonly GameConfigCollection tables = new();
    private LoginResponseDTO? session;
    private PlayerProfileDTO profile = new();
    /// <summary>
    /// Null until Player is read, and again after each login.
    /// </summary>
    private PlayerData? player;
    private string profileId = "";

    /// <summary>Seconds that the player's clock runs ahead of the server's.</summary>
    public long Ahead { get; set; }

    /// <summary>Batches, without the logins.</summary>
    public int Requests { get; private set; }

    /// <summary>What the player says at the next login, and then what the server goes by.</summary>
    public string? TimeZone
    {
        // Reads the server's last answer, while the setter writes into the next request. A value
        // just set is therefore not seen here before LoginAsync has run, and the result is null
        // while no session is open.
        get => session?.Preference?.TimeZone;
        set => login.TimeZone = value;
    }

    /// <summary>The player's records as they were at the last login.</summary>
    public PlayerData Player
    {
        get
        {
            if (player is null)
            {
                (player = new(tables)).LoadFromPlayerProfileDTO(profileId, profile);
            }

            return player;
        }
    }

    /// <summary>What the server has stored of each currency and each good.</summary>
    public Dictionary<string, long> Balances => Stored("key IN ('Wallet', 'Storage')")
        .SelectMany(static text => JObject.Parse(text).Descendants()).OfType<JProperty>()
        .Where(static entry => entry.Value.Type == JTokenType.Integer && (entry.Name == "amount" || entry.Name.All(char.IsAsciiDigit)))
        .ToDictionary(static entry => entry.Path, static entry => (long)entry.Value);

    /// <summary>The player's records and mails as the server has stored them.</summary>
    public List<string> Possessions =>
    [
        .. Stored("key NOT LIKE '#%' AND key <> 'BreedCollection'"),
        .. running.Server.Database.Query(
            "SELECT message FROM message WHERE profile_id = $1 AND message IS NOT NULL", static row => row.GetString(0), profileId),
    ];

    public static JObject Write(BaseAction action)
    {
        SerializableDataLibrary.Instance.SerializeToJsonObjectAuto(action, out JObject? tree);
        return tree!;
    }

    public async Task LoginAsync()
    {
        string token = Base64Util.Encode($"3:{device}:{DeviceIdObfuscation.Generate(device, running.Server.Keys.DeviceIdKey)}");
        string answer = await PostAsync("/login2", Write(login), ActionChannel.OrderPlayer, (ActionHeader.LoginTokenV2, token));
        // A login is sent alone, so its answer is the first. If the request failed as a whole,
        // Data is null and the next statement throws with the raw answer.
        ActionResponse? response = SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(answer)!.Data?.Responses[0];
        session = response?.Result as LoginResponseDTO
            ?? throw new InvalidOperationException($"{device} can't log in: {answer} {running.Faults.LastOrDefault()}");
        // The pattern fails for null and for an empty list alike; the tables and signatures of an
        // earlier login then stay in use.
        if (session.ConfigResponseDTO!.ConfigDTOList is [_, ..] news)
        {
            tables.LoadFromDTOList(news, resolveConfig: true);
            login.ConfigHashes = news.ConvertAll(static table => new GameConfigSignature { Key = table.Key, Signature = table.Signature });
        }

        (profileId, profile, player) = (session.ProfileId!, session.PlayerProfileDTO!, null);
        // Numbering starts anew with each session.
        sequences.Clear();
    }

    public Task<int[]> SendAsync(BaseAction action, int times = 1) =>
        SendAsync(ActionLibrary.Instance.ActionMap[action.GetType()].Channel, Write(action), times);

    /// <summary>Sends an action so many times in one batch.</summary>
    /// <returns>The error code of the request, or else that of each action.</returns>
    public async Task<int[]> SendAsync(ActionChannel channel, JObject action, int times)
    {
        // Null before the first login, and after an error below has ended the session.
        if (session is null)
        {
            await LoginAsync();
        }

        // If 4 was the last number and times is 3, the batch gets 5, 6 and 7, and 5 + 3 - 1 = 7 is
        // stored below.
        long first = sequences.GetValueOrDefault(channel) + 1;
        // The claimed time never falls behind the login's server time: with 1000 at login and a
        // clock put back to 990, the batch still says 1000.
        long now = Math.Max(session!.ServerTime, running.Clock.GetUtcNow().ToUnixTimeSeconds() + Ahead);
        JObject batch = JObject.Parse(RawClient.Batch(session.SessionId, now));
        // Json.NET copies a token that already has a parent, so the same tree can stand in each
        // entry.
        batch["actions"] = new JArray(
            Enumerable.Range(0, times).Select(i => new JObject { ["action"] = action, ["time"] = now, ["sequence_id"] = first + i }));
        Requests++;
        RunActionResponseDTO answer = SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(
            await PostAsync("/action", batch, channel, (ActionHeader.SessionId, session.SessionId!)))!;
        // A request refused as a whole gives one code, whatever times was, and uses up no numbers:
        // the next call starts from the same one.
        if (answer.ErrorCode != 0)
        {
            return [answer.ErrorCode];
        }

        int[] codes = [.. answer.Data!.Responses.Select(static one => one.ErrorCode)];
        sequences[channel] = first + times - 1;
        // The last code is enough, because a refused action makes those after it in the batch fail
        // too. On the OrderPlayer channel any error drops the session; on others only
        // SessionNotOpen does. The next SendAsync then logs in again.
        if (codes[^1] != 0 && (channel == ActionChannel.OrderPlayer || codes[^1] == (int)SessionServiceExceptionCode.SessionNotOpen))
        {
            session = null;
        }

        return codes;
    }

    public void Dispose() => http.Dispose();

    private List<string> Stored(string which) =>
        running.Server.Database.Query($"SELECT json FROM record WHERE profile_id = $1 AND {which}", static row => row.GetString(0), profileId);

    private async Task<string> PostAsync(string path, JObject content, ActionChannel channel, (string Name, string Value) header)
    {
        // The signature covers this exact text plus the salt, so the same string must be both sent
        // and hashed.
        string body = content.ToString(Formatting.None);
        using HttpRequestMessage request = new(HttpMethod.Post, running.Server.Url + path) { Content = new StringContent(body) };
        request.Headers.Add(ActionHeader.Channel, channel.ToWireName());
        request.Headers.Add(ActionHeader.Signature, Md5Signature.GenerateMd5(body + running.Server.Keys.RequestSalt));
        request.Headers.Add(header.Name, header.Value);
        using HttpResponseMessage response = await http.SendAsync(request);
        // A status outside 2xx throws; the error codes that callers look at come from the body of
        // a successful response.
        return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }
}
