namespace Dorvane.ClientSDK.Network;

/// <summary>
/// The file that an answer is written to. It grows beside its target and takes its place once it is whole, so that a
/// broken download never replaces a good file.
/// </summary>
internal sealed class ResponseFile : IDisposable
{
    private readonly string path;
    private readonly FileStream stream;

    public ResponseFile(string? path)
    {
        this.path = string.IsNullOrEmpty(path) ? throw new ResponseFileException("File Path is empty") : path;
        stream = Guard(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            return File.Create(Unfinished);
        });
    }

    private string Unfinished => path + ".part";

    public void Write(ReadOnlySpan<byte> bytes)
    {
        try
        {
            stream.Write(bytes);
        }
        catch (IOException error)
        {
            throw new ResponseFileException(error.Message, error);
        }
    }

    public void Finish() => Guard(() =>
    {
        stream.Dispose();
        File.Move(Unfinished, path, overwrite: true);
        return true;
    });

    public void Dispose()
    {
        stream.Dispose();
        File.Delete(Unfinished);
    }

    private static T Guard<T>(Func<T> access)
    {
        try
        {
            return access();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new ResponseFileException(error.Message, error);
        }
    }
}

/// <summary>The device could not store an answer.</summary>
internal sealed class ResponseFileException(string message, Exception? inner = null) : Exception(message, inner);
