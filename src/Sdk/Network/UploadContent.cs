using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Dorvane.ClientSDK.Network;

/// <summary>The text of a request, which knows how much of it has left.</summary>
internal sealed class UploadContent : HttpContent
{
    private const int ChunkSize = 16 * 1024;

    private readonly byte[] body;
    private volatile int sent;

    public UploadContent(string text, string mediaType)
    {
        body = Encoding.UTF8.GetBytes(text);
        Headers.ContentType = new MediaTypeHeaderValue(mediaType, Encoding.UTF8.WebName);
    }

    public int SentBytes => sent;

    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) =>
        SerializeToStreamAsync(stream, context, CancellationToken.None);

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancellationToken)
    {
        for (sent = 0; sent < body.Length; sent += Math.Min(ChunkSize, body.Length - sent))
        {
            await stream.WriteAsync(body.AsMemory(sent, Math.Min(ChunkSize, body.Length - sent)), cancellationToken).ConfigureAwait(false);
        }
    }

    protected override bool TryComputeLength(out long length)
    {
        length = body.Length;
        return true;
    }
}
