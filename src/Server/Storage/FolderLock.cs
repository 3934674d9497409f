using Microsoft.Win32.SafeHandles;

namespace ZOLT.Server;

/// <summary>Keeps a second program out of a data folder. The system lets go of the lock however the first one ends.</summary>
public static class FolderLock
{
    private const string FileName = "lock";

    /// <summary>Makes the folder if there is none.</summary>
    /// <exception cref="FolderInUseException">Another program holds the folder.</exception>
    public static SafeFileHandle Take(string folder)
    {
        string path = Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        try
        {
            return File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (File.Exists(path) && !StorageFaults.IsOfTheDisk(fault))
        {
            throw new FolderInUseException(folder, fault);
        }
    }
}

public sealed class FolderInUseException(string folder, Exception cause) : IOException($"Another program is using {folder}.", cause);
