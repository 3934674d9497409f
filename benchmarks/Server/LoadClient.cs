using System.Diagnostics;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.SerializableData;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;
using ZOLT.Server;

namespace ZOLT.Benchmarks;

/// <summary>A player without a game: it sends actions that are always possible and reads the answers.</summary>
internal sealed class LoadClient(HttpClient http, ServerKeys keys, string deviceId)
{
    private readonly List<double> waits = [];
    private LoginResponseDTO session = new();
    private string shark = "";
    private long sequence;

    public int Actions { get; private set; }

    public int Errors { get; private set; }

    public async Task LoginAsync()
    {
        string token = Base64Util.Encode($"3:{deviceId}:{DeviceIdObfuscation.Generate(deviceId, keys.DeviceIdKey)}");
        LoginRequest login = new()
        {
            ConfigHashes = [
            .. ConfigGroupScript.Init().Keys.Select(key => new Dorvane.BaseGame.Core.Config.GameConfigSignature { Key = key })]
        };
        session = (LoginResponseDTO)(await SendAsync("/login2", login, (ActionHeader.LoginTokenV2, token)))[0].Result!;
        await SendAsync([new ExchangeTutorialCoupon { couponID = "1" }]);
        session = (LoginResponseDTO)(await SendAsync("/login2", login, (ActionHeader.LoginTokenV2, token)))[0].Result!;
        sequence = 0;
        shark = ((FishDatas)session.PlayerProfileDTO!.gameDataList["Fish"]).fishes[0].Id;
    }

    public async Task PlayAsync(CancellationToken end)
    {
        while (!end.IsCancellationRequested)
        {
            long start = Stopwatch.GetTimestamp();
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

    public List<double> TakeWaits()
    {
        List<double> taken = [.. waits];
        waits.Clear();
        return taken;
    }

    private Task<List<ActionResponse>> SendAsync(BaseAction[] actions) => SendAsync(
        "/action",
        new RunActionParamDTO
        {
            SessionId = session.SessionId,
            Actions = [.. actions.Select(action => new ActionItem { Action = action, Time = session.ServerTime, SequenceId = ++sequence })],
        },
        (ActionHeader.SessionId, session.SessionId!));

    private async Task<List<ActionResponse>> SendAsync(string path, SerializableDataBase body, (string Name, string Value) header)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(body, out string? text);
        using HttpRequestMessage request = new(HttpMethod.Post, path) { Content = new StringContent(text!) };
        request.Headers.Add(ActionHeader.Channel, ActionChannel.OrderPlayer.ToWireName());
        request.Headers.Add(ActionHeader.Signature, Md5Signature.GenerateMd5(text + keys.RequestSalt));
        request.Headers.Add(header.Name, header.Value);
        using HttpResponseMessage answer = await http.SendAsync(request);
        RunActionResponseDTO read =
            SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(await answer.Content.ReadAsStringAsync())!;
        return read.ErrorCode == 0 ? read.Data!.Responses : throw new InvalidOperationException($"{read.ErrorCode}: {read.ErrorMessage}");
    }
}
