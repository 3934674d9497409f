using Dorvane.BaseGame.Core.Actions;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>The fields of a request to the backend, from its address or its body.</summary>
internal sealed class BackendForm(Dictionary<string, StringValues> fields)
{
    private const int MostBytes = 8 * 1024;

    /// <summary>Empty for a field that is missing.</summary>
    public string this[string key] => fields.GetValueOrDefault(key).ToString();

    /// <summary>The backend refuses inside an answer of status 200.</summary>
    public static JObject Refuse(string error) => new() { ["error"] = error };

    /// <returns>Null when the request holds no form that can be read.</returns>
    /// <remarks>Clients call the same form by different content types, so that is not looked at.</remarks>
    public static async Task<BackendForm?> ReadAsync(HttpRequest request)
    {
        try
        {
            string text = HttpMethods.IsGet(request.Method) ? request.QueryString.Value ?? "" : await RequestBody.ReadAsync(request, MostBytes);
            using FormReader reader = new(text.TrimStart('?'));
            Dictionary<string, StringValues> fields = reader.ReadForm();
            return fields.ContainsKey("action") && !fields.Values.Any(static value => value.ToString().Contains('\0')) ? new BackendForm(fields) : null;
        }
        catch (Exception fault) when (fault is BaseActionException or InvalidDataException or IOException)
        {
            return null;
        }
    }
}
