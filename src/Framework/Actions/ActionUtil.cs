using Dorvane.BaseGame.Core.Utils;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Actions and their answers as texts for developers.</summary>
/// <remarks>Actions themselves are never written out, since some carry the player's tokens.</remarks>
public static class ActionUtil
{
    public static string ActionNameToShort(string actionName) => actionName[(actionName.LastIndexOf('.') + 1)..];

    /// <summary>Never fails: what can't be written is named instead.</summary>
    public static string FlattenResponse(BaseActionResponse response)
    {
        try
        {
            return JsonUtil.SerializeObject(response);
        }
        catch (JsonException fault)
        {
            return $"Response{response.Result?.GetType()}:{response.ErrorCode}:{response.ErrorMessage} failed to flatten: {fault.Message}";
        }
    }
}
