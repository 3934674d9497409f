/*
 * Maps two POST addresses, one where a device gets its player's id and token, and one where the
 * holder of a token reads or writes a clan's lines. Both run through AnswerAsync, which reads the
 * form, calls the handler and writes its JSON. Only an unreadable form gives status 400; refusals
 * by the handlers are ordinary answers with an error field. TalkAsync settles who speaks, then
 * whether they belong to the clan, and only then looks at the action.
 */
using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>The addresses of the chat. Its clients speak in forms and know the player by a token.</summary>
internal sealed class ChatEndpoints(GameServices services, IHostApplicationLifetime life)
{
    public const string ProfilePath = "/profile";

    private const int LongestPoll = 20;
    private const int MostBytes = 8 * 1024;

    private readonly ChatBoard board = services.Chat;

    public void Map(WebApplication app)
    {
        app.MapPost(ProfilePath, RegisterAsync);
        app.MapPost("/", TalkAsync);
    }

    private Task RegisterAsync(HttpContext context) => AnswerAsync(context, form => Task.FromResult(Register(form)));

    private Task TalkAsync(HttpContext context) => AnswerAsync(context, form => TalkAsync(form, context.RequestAborted));

    private static async Task AnswerAsync(HttpContext context, Func<IFormCollection, Task<JToken>> run)
    {
        if (await ReadFormAsync(context.Request) is not { } form)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        JToken answer = await run(form);
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.ToString(Formatting.None), Encoding.UTF8);
    }

    /// <returns>Null when the request is no form that can be read.</returns>
    private static async Task<IFormCollection?> ReadFormAsync(HttpRequest request)
    {
        try
        {
            // A request that doesn't state its length is turned away too, because a null
            // ContentLength fails the comparison.
            return request is { HasFormContentType: true, ContentLength: <= MostBytes } ? await request.ReadFormAsync() : null;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or NotSupportedException or InvalidOperationException)
        {
            return null;
        }
    }

    private static JObject Refuse(string error) => new() { ["error"] = error };

    /// <summary>
    /// A refusal lies inside device, where the id and token would be, and not at the top of the
    /// answer.
    /// </summary>
    private JToken Register(IFormCollection form) => new JObject
    {
        ["device"] = board.Register(form["deviceuid"].ToString()) is { } player
            ? new JObject { ["federated_id"] = player.ProfileId, ["orbekmobi_access_token"] = player.Token }
            : Refuse("The device is unknown"),
    };

    private async Task<JToken> TalkAsync(IFormCollection form, CancellationToken gone)
    {
        string clan = form["game_session_id"].ToString();
        // The player is taken from the token alone, so a form can't name somebody else as the
        // speaker.
        if (board.FindProfile(form["orbekmobi_access_token"].ToString()) is not { } profile)
        {
            return Refuse("Invalid Velmora Auth Token");
        }

        if (!board.IsMember(profile, clan))
        {
            return Refuse("Only members may listen and talk");
        }

        switch (form["action"].ToString())
        {
            case "get":
                // A read may wait up to 20 seconds; it ends early when the client hangs up or the
                // server stops. The await inside the block keeps the source alive until the read
                // is done.
                using (CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(gone, life.ApplicationStopping))
                {
                    // Seconds to wait when there is no line yet: 60 becomes 20, while -5 or a
                    // missing value becomes 0 and is answered at once.
                    int patience = int.TryParse(form["longpoll"], CultureInfo.InvariantCulture, out int asked) ? Math.Clamp(asked, 0, LongestPoll) : 0;
                    // Lines are numbered from 1, so without a start all that are kept are sent.
                    long start = long.TryParse(form["start"], CultureInfo.InvariantCulture, out long number) ? number : 1;
                    return await board.ReadAsync(clan, start, TimeSpan.FromSeconds(patience), end.Token);
                }

            // The condition does the writing. If the line is not accepted, the request falls to
            // the refusal below.
            case "set" when await board.WriteAsync(clan, profile, form["data"].ToString()):
                return new JObject { ["game_session_id"] = clan };
            default:
                return Refuse("That can't be said here");
        }
    }
}
