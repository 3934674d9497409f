using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.ClientSDK.Tests;

/// <summary>Speaks the game server's protocol and answers each action as a test tells it.</summary>
public sealed class ActionServer : IDisposable
{
    private readonly TestServer http = new();
    private int logins;

    public ActionServer() => http.Answer = Handle;

    public string Url => http.Url;

    public TestServer Http => http;

    public string SessionName { get; init; } = "session";

    /// <summary>Every action that arrived, repeated ones too, with the channel that it came on.</summary>
    public List<(string Channel, ActionItem Item)> Received { get; } = [];

    /// <summary>Answers one action.</summary>
    public Func<ActionItem, ActionResponse> Respond { get; set; } = _ => new();

    /// <summary>Changes a whole answer; null cuts the connection after the actions were applied.</summary>
    public Func<string, string?> Tamper { get; set; } = answer => answer;

    public LoginResponseDTO LoginAnswer { get; set; } = new()
    {
        ProfileId = "11111111-2222-3333-4444-555555555555",
        ProfileName = "Nemo",
        ServerTime = 1_700_000_000,
        RandomSeed = (1L << 32) + 1,
        PlayerProfileDTO = new() { gameDataList = { [TestGame.CounterKey] = new Counter { Value = 5 } } },
    };

    public static string Envelope(RunActionResponseDTO answer)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(answer, out string? text);
        return text!;
    }

    public void Dispose() => http.Dispose();

    private string? Handle(ReceivedRequest request)
    {
        RunActionResponseDTO answer = new();
        if (request.Path == "/login2")
        {
            LoginAnswer.SessionId = $"{SessionName}-{++logins}";
            answer.Data!.Responses.Add(new() { Result = LoginAnswer });
        }
        else
        {
            RunActionParamDTO batch = SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionParamDTO>(request.Body)!;
            Received.AddRange(batch.Actions.Select(item => (request.Headers["s-chn"], item)));
            answer.Data!.Responses.AddRange(batch.Actions.Select(Respond));
        }

        return Tamper(Envelope(answer));
    }
}
