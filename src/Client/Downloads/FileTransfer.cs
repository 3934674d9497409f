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

    private const string Accepted =
        "text/html,application/xhtml+xml,application/xml;q=0.9,image/webp,image/apng,*/*;q=0.8,application/signed-exchange;v=b3";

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

    /// <summary>Bytes of the whole file; 0 while nobody knows.</summary>
    public long Total => Interlocked.Read(ref total);

    public float Percent => Total is > 0 and var all ? (float)Math.Min(1, Here / (double)all) : 0;

    private string Unfinished => path + UnfinishedEnding;

    /// <summary>Ends the attempt; what has arrived stays.</summary>
    public void Stop() => _ = stop.CancelAsync();

    /// <summary>Says what has happened, and where the file stands.</summary>
    public string Describe(string what) => $"{what}: file = {path}, currrentsize = {Here}";

    /// <exception cref="OperationCanceledException">It was stopped.</exception>
    /// <exception cref="Exception">It failed; the message says how.</exception>
    public async Task RunAsync(HttpMessageInvoker http, Action<int> onReceived)
    {
        path = OwnFolder.PathOf(folder, file.targetPath);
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
                ZipManager.ExtractAtOnce(archive, Path.Combine(folder, BackgroundDownloadHelper.DownloadBundleRelativePath));
            }

            FileManager.DeleteFile(Unfinished);
            return;
        }

        string ready = Unfinished;
        if (file.isCompressed)
        {
            ready = path + ".unpacked";
            LzmaExtractor.DecompressFile(Unfinished, ready);
        }

        FileManager.MoveFile(ready, path);
        FileManager.DeleteFile(Unfinished);
    }

    private async Task FetchAsync(HttpMessageInvoker http, Action<int> onReceived)
    {
        using FileStream into = FileManager.OpenWrite(Unfinished);
        if (file.targetSize > 0 && into.Length == file.targetSize)
        {
            return;
        }

        using CancellationTokenSource patience = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        patience.CancelAfter(silence);
        try
        {
            using HttpRequestMessage request = new(HttpMethod.Get, file.url);
            request.Headers.TryAddWithoutValidation("Accept", Accepted);
            request.Headers.Add("Upgrade-Insecure-Requests", "1");
            request.Headers.Range = into.Length > 0 ? new RangeHeaderValue(into.Length, null) : null;
            using HttpResponseMessage response = await http.SendAsync(request, patience.Token).ConfigureAwait(false);
            into.Position = FindStart(response, into);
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
        catch (HttpIOException cut) when (cut.HttpRequestError == HttpRequestError.ResponseEnded && !stop.IsCancellationRequested)
        {
            throw new IOException(Describe("Read 0 byte"), cut);
        }
        catch (Exception fault) when (stop.IsCancellationRequested && fault is not OperationCanceledException)
        {
            throw new OperationCanceledException(fault.Message, fault);
        }
        catch (OperationCanceledException) when (!stop.IsCancellationRequested)
        {
            throw new TimeoutException($"{file.url} has been silent for {silence.TotalSeconds:0.#} seconds.");
        }
    }

    /// <summary>Where the answer's bytes belong: behind those that are here, or at the start when it is the whole file.</summary>
    private long FindStart(HttpResponseMessage response, FileStream into)
    {
        long length = into.Length;
        if (response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
        {
            // What is here is as long as the file or longer, and not the file. It is open, so it is emptied rather than deleted.
            into.SetLength(0);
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

            if (file.targetCrc.Length > 0 && !file.isZipPack)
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
            FileManager.DeleteFile(Unfinished);
            throw;
        }
    }
}
