using Microsoft.Win32.SafeHandles;
using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>The player's data folder, which one game at a time holds.</summary>
internal sealed class DataFolder : IDisposable
{
    private readonly SafeFileHandle? hold;
    private readonly string wanted;

    public DataFolder(string path)
    {
        Path = wanted = path;
        try
        {
            hold = FolderLock.Take(path);
            RandomAccess.Write(hold, [0], 0); // a full disk still makes empty files
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Obstacle = SaveTroubles.OfTheFolder(fault, path) with { Button = "Close" };
            Path = System.IO.Path.Combine(System.IO.Path.GetTempPath(), $"reef-village-{Guid.NewGuid():N}");
        }
    }

    /// <summary>Where this game may write: a passing folder, if it can't have the player's.</summary>
    public string Path { get; }

    /// <summary>Why it can't; null when it has.</summary>
    public StartUpFailure? Obstacle { get; }

    public void Dispose()
    {
        hold?.Dispose();
        if (Path != wanted && Directory.Exists(Path))
        {
            Directory.Delete(Path, recursive: true);
        }
    }
}
