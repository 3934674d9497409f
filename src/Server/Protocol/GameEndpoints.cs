using System.Text;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Redirection;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>The addresses that clients know.</summary>
/// <remarks>Errors travel inside answers of status 200: any other status ends a client's session at once.</remarks>
internal static class GameEndpoints
{
    public const string RedirectionPath = "/redirection";

    public static void Map(WebApplication app)
    {
        LoginService login = app.Services.GetRequiredService<LoginService>();
        ActionService actions = app.Services.GetRequiredService<ActionService>();
        app.MapPost("/login2", context => AnswerAsync(context, app.Logger, async request => [await login.LoginAsync(request)]));
        app.MapPost("/action", context => AnswerAsync(context, app.Logger, actions.RunAsync));
        app.MapPost(RedirectionPath, context => WriteAsync(context, JsonUtil.SerializeObject(new TargetServerResponse
        {
            Result = new() { TargetServerUrl = $"{context.Request.Scheme}://{context.Request.Host}" },
        })));
    }

    private static async Task AnswerAsync(HttpContext context, ILogger log, Func<SignedRequest, Task<List<ActionResponse>>> run)
    {
        RunActionResponseDTO answer;
        try
        {
            string salt = context.RequestServices.GetRequiredService<GameServices>().Keys.RequestSalt;
            answer = new() { Data = new() { Responses = await run(await SignedRequest.ReadAsync(context.Request, salt)) } };
        }
        catch (BaseActionException refusal)
        {
            answer = new() { ErrorCode = refusal.Code, ErrorMessage = refusal.Message, Data = null };
        }
        catch (Exception fault) when (!context.RequestAborted.IsCancellationRequested)
        {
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

    private static Task WriteAsync(HttpContext context, string json)
    {
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(json, Encoding.UTF8);
    }
}
