using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>A request whose body bears the signature of this game's clients.</summary>
internal sealed class SignedRequest
{
    /// <summary>A finished battle sends its log; nothing else comes near this size.</summary>
    private const int MostBytes = 4 * 1024 * 1024;

    private readonly IHeaderDictionary headers;
    private readonly string body;

    private SignedRequest(IHeaderDictionary headers, string body) => (this.headers, this.body) = (headers, body);

    /// <exception cref="BaseActionException">The request is unreadable, too long or not signed.</exception>
    public static async Task<SignedRequest> ReadAsync(HttpRequest request, string salt)
    {
        string body = await RequestBody.ReadAsync(request, MostBytes);
        if (body.Length == 0)
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequestIsEmpty, "The request is empty");
        }

        if (!Digests.AreEqual(request.Headers[ActionHeader.Signature].ToString(), Md5Signature.GenerateMd5(body + salt)))
        {
            throw new BaseActionException((int)CoreActionExceptionCode.InvalidSignature, "The signature is wrong");
        }

        return new(request.Headers, body);
    }

    public string Header(string name) => headers[name].ToString();

    /// <exception cref="BaseActionException">The body is no such record.</exception>
    public TRecord Read<TRecord>()
        where TRecord : SerializableDataBase
    {
        try
        {
            return SerializableDataLibrary.Instance.SerializeFromJsonString<TRecord>(body)
                ?? throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "The request says nothing");
        }
        catch (SerializableDataException fault)
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, $"The request can't be read: {fault.Message}");
        }
    }
}
