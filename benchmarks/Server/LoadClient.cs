/*
 * Plays one device's part in the server's HTTP protocol. LoginAsync opens the session that the
 * other calls need, and BeginAsync also obtains a shark, which PlayAsync feeds. The requests all
 * pass through the last SendAsync, which signs the body and throws when the server refuses it as a
 * whole. Player actions and clan questions are numbered apart, and both counts start again at each
 * login. The session and the counters are unguarded fields, so calls on one client must follow one
 * another.
 */
using System.Diagnostics;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.SerializableData;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Tutorial;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>A player without a game: it sends actions that are always possible and reads the answers.</summary>
internal sealed class LoadClient(HttpClient http, ServerKeys keys, string deviceId)
{
    /// <summary>
    /// Milliseconds per batch, added by PlayAsync and emptied by TakeWaits.
    /// </summary>
    private readonly List<double> waits = [];
    private LoginResponseDTO session = new();
    /// <summary>
    /// Stays empty until BeginAsync has run, so that must come before PlayAsync.
    /// </summary>
    private string shark = "";
    /// <summary>
    /// The number of the last player action sent; the next batch starts one above it.
    /// </summary>
    private long sequence;
    private long clanQuestions;

    /// <summary>
    /// Counts answers, not batches.
    /// </summary>
    public int Actions { get; private set; }

    /// <summary>
    /// Counts single actions answered with an error code. A request refused as a whole throws
    /// instead and is not counted.
    /// </summary>
    public int Errors { get; private set; }

    /// <summary>The tables that the client has. Who takes them over from another is not sent them again.</summary>
    public List<GameConfigSignature> Tables { get; set; } = [.. ConfigGroupScript.Init().Keys.Select(static key => new GameConfigSignature { Key = key })];

    /// <summary>Brings a player with a shark, who can play.</summary>
    public async Task BeginAsync()
    {
        // The first login gives the session in which the coupon is exchanged. The second is needed
        // to fetch the profile again, because sending actions does not update the one kept here.
        await LoginAsync();
        await SendAsync([new ExchangeTutorialCoupon { couponID = "1" }]);
        await LoginAsync();
        shark = ((FishDatas)session.PlayerProfileDTO!.gameDataList["Fish"]).fishes[0].Id;
    }

    public async Task LoginAsync()
    {
        string token = Base64Util.Encode($"3:{deviceId}:{DeviceIdObfuscation.Generate(deviceId, keys.DeviceIdKey)}");
        session = (LoginResponseDTO)(await SendAsync("/login2", new LoginRequest { ConfigHashes = Tables }, (ActionHeader.LoginTokenV2, token)))[0].Result!;
        // The pattern matches only a list with at least one table; on null or an empty list the
        // known signatures stay.
        if (session.ConfigResponseDTO!.ConfigDTOList is [_, ..] news)
        {
            Tables = news.ConvertAll(static table => new GameConfigSignature { Key = table.Key, Signature = table.Signature });
        }

        // The next batch and the next clan question both start at 1.
        sequence = clanQuestions = 0;
    }

    /// <summary>Only a server that obeys developers lets a new player do so.</summary>
    public async Task FoundClanAsync(ClanData clan)
    {
        // The food comes first in the batch, so that the new player has it when the clan is
        // founded.
        List<ActionResponse> answers = await SendAsync([new Cheat { command = "food.add", args = ["food.add", "200000"] }, new CreateClan { clanData = clan }]);
        // Demands exactly two answers but looks only into the second, that of the founding.
        if (answers is not [_, { Result: CreateClanResponseDTO { result: ErrorCode.SUCCESS } }])
        {
            throw new InvalidOperationException($"The clan {clan.clanName} was not founded");
        }
    }

    /// <summary>Asks something about clans.</summary>
    /// <returns>The milliseconds until the answer was read.</returns>
    public async Task<double> AskClansAsync(BaseAction question)
    {
        // The time covers writing and signing the request as well as reading the answer.
        long start = Stopwatch.GetTimestamp();
        List<ActionResponse> answers = await SendAsync([question], ActionChannel.Clan, ++clanQuestions);
        return answers is [{ ErrorCode: 0 }]
            ? Stopwatch.GetElapsedTime(start).TotalMilliseconds
            : throw new InvalidOperationException($"{question.GetType().Name} was refused");
    }

    /// <summary>
    /// Sends batches until the token is cancelled. The token is checked only between batches, so a
    /// request under way is finished and counted.
    /// </summary>
    public async Task PlayAsync(CancellationToken end)
    {
        while (!end.IsCancellationRequested)
        {
            long start = Stopwatch.GetTimestamp();
            // The sequence grows by five a batch, so the hint's mode alternates: 0, then 5 % 2 =
            // 1, then 0. The shark is fed in the first 180 batches after a login, up to sequence
            // 895; from 900 on a submarine is destroyed instead.
            List<ActionResponse> answers = await SendAsync(
            [
                new TutorialGameplayMark { id = "mark" },
                new MarkAllQuestAsRead(),
                new EatHuman { rewardType = 1 },
                new TutorialUIHint { ui = "button", mode = (TutorialUIHint.eMode)(sequence % 2) },
                sequence < 900 ? new FeedShark { sharkId = shark, foodAmount = 1 } : new DestroySubmarine(),
            ]);
            waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Actions += answers.Count;
            Errors += answers.Count(answer => answer.ErrorCode != 0);
        }
    }

    /// <summary>
    /// Copies before clearing, so the caller keeps its list and the next call returns only newer
    /// waits.
    /// </summary>
    public List<double> TakeWaits()
    {
        List<double> taken = [.. waits];
        waits.Clear();
        return taken;
    }

    private async Task<List<ActionResponse>> SendAsync(BaseAction[] actions)
    {
        // Reserves the numbers before sending: after 10, five actions get 11 to 15. They stay used
        // even if the request fails.
        long first = sequence + 1;
        sequence += actions.Length;
        return await SendAsync(actions, ActionChannel.OrderPlayer, first);
    }

    /// <summary>
    /// All actions carry the server time of the last login, so it does not advance during a
    /// session.
    /// </summary>
    private Task<List<ActionResponse>> SendAsync(BaseAction[] actions, ActionChannel channel, long first) => SendAsync(
        "/action",
        new RunActionParamDTO
        {
            SessionId = session.SessionId,
            Actions = [.. actions.Select((action, index) => new ActionItem { Action = action, Time = session.ServerTime, SequenceId = first + index })],
        },
        (ActionHeader.SessionId, session.SessionId!),
        channel);

    private async Task<List<ActionResponse>> SendAsync(
        string path, SerializableDataBase body, (string Name, string Value) header, ActionChannel channel = ActionChannel.OrderPlayer)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(body, out string? text);
        using HttpRequestMessage request = new(HttpMethod.Post, path) { Content = new StringContent(text!) };
        request.Headers.Add(ActionHeader.Channel, channel.ToWireName());
        // The signature covers the very text that is sent, so the body is serialized once and used
        // for both.
        request.Headers.Add(ActionHeader.Signature, Md5Signature.GenerateMd5(text + keys.RequestSalt));
        request.Headers.Add(header.Name, header.Value);
        using HttpResponseMessage answer = await http.SendAsync(request);
        RunActionResponseDTO read =
            SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(await answer.Content.ReadAsStringAsync())!;
        // Success is judged by the code in the body, not by the HTTP status. Errors of single
        // actions are left to the caller.
        return read.ErrorCode == 0 ? read.Data!.Responses : throw new InvalidOperationException($"{read.ErrorCode}: {read.ErrorMessage}");
    }
}
