/*
 * Maps the paths that clients post to and turns each outcome into an answer they can read. Logins
 * and actions share one path: the signed request is read and checked, the given service runs it,
 * and its responses or its failure are wrapped in the same record. Redirection and the device
 * query take small unsigned questions and build their own answers. Exception reports alone answer
 * with a bare status code.
 */
using System.Text;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Redirection;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace ZOLT.Server;

/// <summary>The addresses that clients know.</summary>
/// <remarks>Errors travel inside answers of status 200: any other status ends a client's session at once.</remarks>
internal sealed class GameEndpoints(GameServices services, LoginService logins, ActionService actions, DeliveryEndpoints delivery, ILogger<GameEndpoints> log)
{
    public const string DeviceStatusPath = "/query_device_status";

    /// <summary>
    /// A body of 4096 bytes is still read; one more byte and RequestBody refuses it.
    /// </summary>
    private const int MostBytesOfAQuestion = 4 * 1024;

    public void Map(WebApplication app)
    {
        // A login yields a single response, put into a list here because AnswerAsync expects the
        // list that a batch of actions gives.
        app.MapPost("/login2", context => AnswerAsync(context, async request => [await logins.LoginAsync(request)]));
        app.MapPost("/action", context => AnswerAsync(context, actions.RunAsync));
        app.MapPost("/ping", context => WriteAsync(context, "{}"));
        app.MapPost(LocalServer.RedirectionPath, RedirectAsync);
        app.MapPost(DeviceStatusPath, QueryDeviceAsync);
        app.MapPost("/dravel/v2", ReportAsync);
    }

    private static Task WriteAsync(HttpContext context, string json)
    {
        // Must come before the write, since headers can't change once the body has begun.
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(json, Encoding.UTF8);
    }

    /// <remarks>Whoever has reached this server under an address can go on under it, also through a proxy that speaks https.</remarks>
    private async Task RedirectAsync(HttpContext context)
    {
        // Behind a proxy that ends https, the request itself arrives as http. The header must
        // equal "https" exactly; with any other value the scheme of the connection counts.
        string scheme = context.Request.Headers["X-Forwarded-Proto"] == Uri.UriSchemeHttps ? Uri.UriSchemeHttps : context.Request.Scheme;
        TargetServerResponseDTO answer = new() { Status = TargetServerResponseStatus.Ok, TargetServerUrl = $"{scheme}://{context.Request.Host}" };
        TargetServer? build;
        try
        {
            build = JsonUtil.DeserializeObject<TargetServer>(await RequestBody.ReadAsync(context.Request, MostBytesOfAQuestion));
        }
        catch (Exception fault) when (fault is BaseActionException or JsonException)
        {
            // A question that is too long or no JSON still gets the server's address; only the
            // build stays unknown.
            build = null;
        }

        // Has to run before the answer is serialized, or what it sets would not reach the client.
        delivery.NameContent(answer, build);
        await WriteAsync(context, JsonUtil.SerializeObject(new TargetServerResponse { Result = answer }));
    }

    /// <summary>
    /// Runs a signed request and writes its outcome. The order of the catch clauses matters: the
    /// wrong signature is a BaseActionException too and must be caught before the general refusal,
    /// which would put its code on the whole answer.
    /// </summary>
    private async Task AnswerAsync(HttpContext context, Func<SignedRequest, Task<List<ActionResponse>>> run)
    {
        RunActionResponseDTO answer;
        try
        {
            // ReadAsync throws on an empty, overlong or wrongly signed body, so the service is not
            // called for such a request.
            answer = new() { Data = new() { Responses = await run(await SignedRequest.ReadAsync(context.Request, services.Keys.RequestSalt)) } };
        }
        catch (BaseActionException refusal) when (refusal.Code == (int)CoreActionExceptionCode.InvalidSignature)
        {
            // Clients keep the code of an answer, not that of a whole request, and a player with other keys must learn of them.
            answer = new() { Data = new() { Responses = [ReceivedBatch.Error(refusal.Code, refusal.Message)] } };
        }
        catch (BaseActionException refusal)
        {
            answer = new() { ErrorCode = refusal.Code, ErrorMessage = refusal.Message, Data = null };
        }
        catch (Exception fault) when (!context.RequestAborted.IsCancellationRequested)
        {
            // Requests that the client has aborted don't come here: the filter lets their
            // exceptions pass. For the others the details go into the log, and the client gets a
            // fixed text.
            log.LogError(fault, "A request to {Path} has failed", context.Request.Path);
            answer = new()
            {
                ErrorCode = (int)SessionServiceExceptionCode.ForwardServerError,
                ErrorMessage = "The server has failed",
                Data = null,
            };
        }

        SerializableDataLibrary.Instance.SerializeToJsonString(answer, out string? text);
        await WriteAsync(context, text!);
    }

    /// <summary>
    /// Tells whether a device already has a profile. The lookup goes by the digest of the device
    /// id, not by the id itself.
    /// </summary>
    private async Task QueryDeviceAsync(HttpContext context)
    {
        QueryDeviceStatusResponse answer;
        try
        {
            string text = await RequestBody.ReadAsync(context.Request, MostBytesOfAQuestion);
            string device = Digests.Of(JsonUtil.DeserializeObject<QueryDeviceStatusAction>(text)?.DeviceId ?? "");
            answer = new() { HasProfile = services.Database.FindProfileOfDevice(device) is not null };
        }
        catch (Exception fault) when (fault is BaseActionException or JsonException)
        {
            answer = new() { ErrorCode = (int)CoreActionExceptionCode.RequestCorrupt, ErrorMessage = "The question can't be read" };
        }

        await WriteAsync(context, JsonUtil.SerializeObject(answer));
    }

    private async Task ReportAsync(HttpContext context)
    {
        try
        {
            if (!await ExceptionReports.StoreAsync(services, await RequestBody.ReadAsync(context.Request, ExceptionReports.MostBytes)))
            {
                // The body was read but holds no JSON object under "data". A stored report leaves
                // the status at its default of 200.
                context.Response.StatusCode = StatusCodes.Status400BadRequest;
            }
        }
        catch (BaseActionException)
        {
            context.Response.StatusCode = StatusCodes.Status413PayloadTooLarge;
        }
    }
}
