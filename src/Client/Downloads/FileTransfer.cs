using System.IO.Hashing;
using System.Net;
using System.Net.Http.Headers;

namespace ZOLT.OTA;

/// <summary>One attempt to fetch a file, on a thread of its own.</summary>
/// <remarks>
/// The file grows beside its place under another name and goes there once it is whole and right. What a broken attempt has
/// brought stays, so that the next one goes on from there.
/// </remarks>
internal sealed class FileTransfer(DownloadFileData file, string folder, TimeProvider clock, TimeSpan silence)
{
    /// <summary>Stands behind the name of a file that is not whole yet.</summary>
    public const string UnfinishedEnding = ".part";

    private const int ReadBufferSize = 65536;

    private readonly CancellationTokenSource stop = new();
    private readonly long began = clock.GetTimestamp();
    private long received;
    private long present;
    private long total;
    private string path = "";

    public DownloadFileData File => file;

    public double Seconds => clock.GetElapsedTime(began).TotalSeconds;

    /// <summary>Bytes that this attempt has brought.</summary>
    public long Received => Interlocked.Read(ref received);

    /// <summary>Bytes that are here, with those of earlier attempts.</summary>
    public long Here => Interlocked.Read(ref present) + Received;

    public float Percent => Interlocked.Read(ref total) is > 0 and var all ? (float)Math.Min(1, Here / (double)all) : 0;

    private string Unfinished => path + UnfinishedEnding;

    /// <summary>Ends the attempt; what has arrived stays.</summary>
    public void Stop() => _ = stop.CancelAsync();

    /// <exception cref="OperationCanceledException">It was stopped.</exception>
    /// <exception cref="Exception">It failed; the message says how.</exception>
    public async Task RunAsync(HttpMessageInvoker http, Action<int> onReceived)
    {
        path = OwnFolder.PathOf(folder, file.targetPath);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        await FetchAsync(http, onReceived).ConfigureAwait(false);
        await CheckAsync().ConfigureAwait(false);
        Guard(Unpack);
    }

    /// <summary>Puts the whole file, or what is packed in it, where it belongs.</summary>
    private void Unpack()
    {
        if (file.isZipPack)
        {
            using (FileStream archive = System.IO.File.OpenRead(Unfinished))
            {
                ZipManager.Extract(archive, Path.GetDirectoryName(path)!);
            }

            System.IO.File.Delete(Unfinished);
            return;
        }

        string ready = Unfinished;
        if (file.isCompressed)
        {
            ready = path + ".unpacked";
            LzmaExtractor.DecompressFile(Unfinished, ready);
        }

        System.IO.File.Move(ready, path, overwrite: true);
        System.IO.File.Delete(Unfinished);
    }

    private async Task FetchAsync(HttpMessageInvoker http, Action<int> onReceived)
    {
        using FileStream into = new(Unfinished, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read, ReadBufferSize, useAsync: true);
        if (file.targetSize > 0 && into.Length == file.targetSize)
        {
            return;
        }

        using CancellationTokenSource patience = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        patience.CancelAfter(silence);
        try
        {
            using HttpRequestMessage request = new(HttpMethod.Get, file.url);
            request.Headers.Range = into.Length > 0 ? new RangeHeaderValue(into.Length, null) : null;
            using HttpResponseMessage response = await http.SendAsync(request, patience.Token).ConfigureAwait(false);
            into.Position = FindStart(response, into.Length);
            into.SetLength(into.Position);
            Interlocked.Exchange(ref present, into.Position);
            Interlocked.Exchange(ref total, file.targetSize > 0 ? file.targetSize : into.Position + (response.Content.Headers.ContentLength ?? 0));

            using Stream body = await response.Content.ReadAsStreamAsync(patience.Token).ConfigureAwait(false);
            byte[] buffer = new byte[ReadBufferSize];
            for (int read; (read = await body.ReadAsync(buffer, patience.Token).ConfigureAwait(false)) > 0;)
            {
                patience.CancelAfter(silence);
                await into.WriteAsync(buffer.AsMemory(0, read), patience.Token).ConfigureAwait(false);
                Interlocked.Add(ref received, read);
                onReceived(read);
                if (file.targetSize > 0 && into.Position > file.targetSize)
                {
                    // Whatever this is, it is not the file, and may never end.
                    into.SetLength(0);
                    throw new InvalidDataException($"{file.url} is longer than {file.targetSize} bytes.");
                }
            }
        }
        catch (OperationCanceledException) when (!stop.IsCancellationRequested)
        {
            throw new TimeoutException($"{file.url} has been silent for {silence.TotalSeconds:0.#} seconds.");
        }
    }

    /// <summary>Where the answer's bytes belong: behind those that are here, or at the start when it is the whole file.</summary>
    private long FindStart(HttpResponseMessage response, long length)
    {
        if (response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
        {
            // What is here is as long as the file or longer, and not the file.
            System.IO.File.Delete(Unfinished);
            throw new InvalidDataException("http download RequestedRangeNotSatisfiable");
        }

        response.EnsureSuccessStatusCode();
        return response.StatusCode == HttpStatusCode.PartialContent && response.Content.Headers.ContentRange?.From is { } from && from == length
            ? length
            : response.StatusCode == HttpStatusCode.OK
                ? 0
                : throw new InvalidDataException($"{file.url} answered with another part than the one that was asked for.");
    }

    private async Task CheckAsync()
    {
        string fault = "";
        using (FileStream whole = System.IO.File.OpenRead(Unfinished))
        {
            if (file.targetSize > 0 && whole.Length != file.targetSize)
            {
                throw new InvalidDataException($"{file.url} broke off after {whole.Length} of {file.targetSize} bytes.");
            }

            if (file.targetCrc.Length > 0)
            {
                Crc32 crc = new();
                await crc.AppendAsync(whole, stop.Token).ConfigureAwait(false);
                string found = $"{crc.GetCurrentHashAsUInt32():x8}";
                fault = found == file.targetCrc ? "" : $"crc mismatch: file = {path}, src = {found}. des = {file.targetCrc}";
            }
        }

        Guard(() =>
        {
            if (fault.Length > 0)
            {
                throw new InvalidDataException(fault);
            }
        });
    }

    /// <summary>Throws away what cannot become the file, so that the next attempt begins anew.</summary>
    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch
        {
            System.IO.File.Delete(Unfinished);
            throw;
        }
    }
}
