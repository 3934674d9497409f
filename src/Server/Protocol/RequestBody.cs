using System.Text;
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>Reads the text of a request, as long as it is not too long.</summary>
internal static class RequestBody
{
    /// <exception cref="BaseActionException">The text is longer than allowed, or breaks off.</exception>
    public static async Task<string> ReadAsync(HttpRequest request, int mostBytes)
    {
        using MemoryStream bytes = new();
        byte[] piece = new byte[16 * 1024];
        for (int count; (count = await ReadPieceAsync(request, piece)) > 0;)
        {
            bytes.Write(piece, 0, count);
            if (bytes.Length > mostBytes)
            {
                throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "The request is too long");
            }
        }

        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    private static async ValueTask<int> ReadPieceAsync(HttpRequest request, byte[] piece)
    {
        try
        {
            return await request.Body.ReadAsync(piece);
        }
        catch (IOException)
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "The request breaks off");
        }
    }
}
