/*
 * Serves two addresses whose form field "action" chooses the work. Every request passes through
 * AnswerAsync, which reads the form and writes the JSON answer, and all but "register" then pass
 * through AsPlayer, which turns the token into a profile id. The profile address leads to the
 * mailbox; the root address leads to TalkAsync for "get" and "set", and otherwise to the sessions.
 * Chat lines are kept by the board that the game services share.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>The addresses of the backend: profiles with their mailboxes, sessions and chats. Its clients speak in forms and bring a token.</summary>
internal sealed class BackendEndpoints(GameServices services, IHostApplicationLifetime life)
{
    public const string ProfilePath = "/profile";

    /// <summary>
    /// In seconds; a client that asks for a longer wait gets this one.
    /// </summary>
    private const int LongestPoll = 20;

    private readonly ChatBoard board = services.Chat;
    private readonly BackendTokens tokens = new(services.Database);
    private readonly BackendSessions sessions = new(services);
    private readonly BackendMailbox mailbox = new(services);

    public void Map(WebApplication app)
    {
        app.MapMethods(ProfilePath, [HttpMethods.Get, HttpMethods.Post], AnswerProfileAsync);
        app.MapPost("/", AnswerSessionAsync);
    }

    /// <summary>
    /// Only an unreadable form gets status 400. A refusal from the handlers is returned as a JSON
    /// answer like any other.
    /// </summary>
    private static async Task AnswerAsync(HttpContext context, Func<BackendForm, Task<JToken>> run)
    {
        if (await BackendForm.ReadAsync(context.Request) is not { } form)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        JToken answer = await run(form);
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.ToString(Formatting.None), Encoding.UTF8);
    }

    /// <summary>
    /// Null stands for text that is no number, so that each caller can choose its own default.
    /// </summary>
    private static long? Number(string text) => long.TryParse(text, out long number) ? number : null;

    /// <summary>
    /// Registering comes before the token check, since it is what hands out the token.
    /// </summary>
    private Task AnswerProfileAsync(HttpContext context) => AnswerAsync(context, form =>
        form["action"] == "register" ? Task.FromResult(Register(form)) : AsPlayer(form, profile => mailbox.AnswerAsync(profile, form)));

    private Task AnswerSessionAsync(HttpContext context) => AnswerAsync(context, form => AsPlayer(form, profile => form["action"] is "get" or "set"
        ? TalkAsync(profile, form, context.RequestAborted)
        : sessions.AnswerAsync(profile, form, context.Request.Host.ToString())));

    private async Task<JToken> AsPlayer(BackendForm form, Func<string, Task<JToken>> run) =>
        tokens.FindProfile(form["orbekmobi_access_token"]) is { } profile ? await run(profile) : BackendForm.Refuse("Invalid Velmora Auth Token");

    private JToken Register(BackendForm form) => new JObject
    {
        ["device"] = tokens.Register(form["deviceuid"]) is { } player
            ? new JObject { ["federated_id"] = player.ProfileId, ["orbekmobi_access_token"] = player.Token }
            : BackendForm.Refuse("The device is unknown"),
    };

    private async Task<JToken> TalkAsync(string profile, BackendForm form, CancellationToken gone)
    {
        string session = form["game_session_id"];
        bool isOfClan = ClanShelf.IsMember(services.Database, profile, session, services.Now);
        // For a clan member the session id itself is the channel. Anybody else needs a channel
        // from the sessions, and without one may neither read nor write.
        if ((isOfClan ? session : sessions.FindChannel(profile, session, form["bucket"])) is not { } channel)
        {
            return BackendForm.Refuse("Only members may listen and talk");
        }

        if (form["action"] == "set")
        {
            return await board.WriteAsync(channel, profile, form["data"])
                ? new JObject { ["game_session_id"] = session }
                : BackendForm.Refuse("That can't be said here");
        }

        using CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(gone, life.ApplicationStopping);
        // A longpoll of "90" waits at most 20 seconds; "-5" or text that is no number does not
        // wait. The linked token ends the wait when the client goes away or the server stops.
        TimeSpan patience = TimeSpan.FromSeconds(Math.Clamp(Number(form["longpoll"]) ?? 0, 0, LongestPoll));
        JArray lines = await board.ReadAsync(channel, Number(form["start"]) ?? 1, patience, end.Token);
        return Number(form["end"]) is { } last ? new JArray(lines.Where(line => (long)line["id"]! <= last)) : lines;
    }
}
