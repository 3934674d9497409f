using Vantor;

namespace ZOLT.OTA;

/// <summary>Files and folders of the game's own, where nothing may stand in the way: leftovers go, read-only or not.</summary>
/// <remarks>What is missing is no failure when it is to be deleted, listed, measured or read.</remarks>
public static class FileManager
{
    /// <summary>Makes a folder with its parents; a file that stands where one of them must be is deleted.</summary>
    public static void CreateDirectory(string path)
    {
        for (string? at = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path)); at is not null && !Directory.Exists(at); at = Path.GetDirectoryName(at))
        {
            DeleteFile(at);
        }

        Directory.CreateDirectory(path);
    }

    public static void DeleteDirectory(string path)
    {
        if (Directory.Exists(path))
        {
            Array.ForEach(Directory.GetFiles(path), DeleteFile);
            foreach (DirectoryInfo inner in new DirectoryInfo(path).GetDirectories().Where(static inner => inner.LinkTarget is null))
            {
                DeleteDirectory(inner.FullName);
            }

            Directory.Delete(path, recursive: true);
        }
    }

    /// <summary>Empties a folder that exists.</summary>
    public static void ClearDirectory(string path)
    {
        if (Directory.Exists(path))
        {
            DeleteDirectory(path);
            Directory.CreateDirectory(path);
        }
    }

    /// <summary>Whatever was at the target is gone afterwards.</summary>
    public static void MoveDirectory(string from, string to)
    {
        if (MakeRoom(from, to) && Directory.Exists(from))
        {
            Directory.Move(from, to);
        }
    }

    /// <inheritdoc cref="MoveDirectory"/>
    public static void CopyDirectory(string from, string to)
    {
        foreach (string entry in MakeRoom(from, to) && Directory.Exists(from) ? Directory.GetFileSystemEntries(from, "*", SearchOption.AllDirectories) : [])
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, entry));
            if (Directory.Exists(entry))
            {
                CreateDirectory(copy);
            }
            else
            {
                CopyFile(entry, copy);
            }
        }
    }

    public static string[] GetFileSystemEntries(string dir) => Directory.Exists(dir) ? Directory.GetFileSystemEntries(dir) : [];

    /// <summary>Deletes the folders of a tree that are empty now; one that becomes empty by that stays until the next time.</summary>
    public static void DeleteEmptyDirectories(string dir)
    {
        if (GetFileSystemEntries(dir).Length == 0)
        {
            DeleteDirectory(dir);
        }
        else
        {
            Array.ForEach(Directory.GetDirectories(dir), DeleteEmptyDirectories);
        }
    }

    public static string[] GetFileRecursively(string dir) => Directory.Exists(dir) ? Directory.GetFiles(dir, "*", SearchOption.AllDirectories) : [];

    public static long GetFolderSize(string folder) => GetFileRecursively(folder).Sum(GetFileSize);

    public static void DeleteFile(string path)
    {
        if (File.Exists(path))
        {
            AllowWriting(path);
            File.Delete(path);
        }
    }

    /// <summary>Makes an empty file; one that exists keeps what it holds.</summary>
    public static void CreateFile(string path) => OpenWrite(path).Dispose();

    /// <summary>Opens a file at its start without cutting it; a folder that stands in its place is deleted.</summary>
    public static FileStream OpenWrite(string path)
    {
        PrepareFile(path);
        return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read);
    }

    /// <summary>Without a source the target stays as it is.</summary>
    public static void CopyFile(string from, string to) => Replace(from, to, File.Copy);

    /// <inheritdoc cref="CopyFile"/>
    public static void MoveFile(string from, string to) => Replace(from, to, File.Move);

    public static long GetFileSize(string path) => new FileInfo(path) is { Exists: true } file ? file.Length : 0;

    public static string ReadAllText(string filePath) => File.Exists(filePath) ? File.ReadAllText(filePath) : "";

    /// <summary>Writes a whole file or nothing.</summary>
    /// <param name="forceWrite">Also replaces a file that is read-only.</param>
    public static void WriteAllText(string filePath, string content, bool forceWrite = false)
    {
        if (!forceWrite && new FileInfo(filePath) is { Exists: true, IsReadOnly: true })
        {
            throw new UnauthorizedAccessException($"{filePath} is read-only.");
        }

        PrepareFile(filePath);
        AllowWriting(filePath);
        SafeFile.Write(filePath, content);
    }

    private static void Replace(string from, string to, Action<string, string, bool> put)
    {
        if (File.Exists(from) && !IsSame(from, to))
        {
            PrepareFile(to);
            AllowWriting(to);
            put(from, to, true);
        }
    }

    private static void PrepareFile(string path)
    {
        CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        DeleteDirectory(path);
    }

    /// <returns>False when both are the same folder, which then stays.</returns>
    private static bool MakeRoom(string from, string to)
    {
        if (IsSame(from, to))
        {
            return false;
        }

        CreateDirectory(to);
        DeleteDirectory(to);
        return true;
    }

    private static bool IsSame(string one, string other) => Path.GetRelativePath(one, other) == ".";

    private static void AllowWriting(string path)
    {
        if (new FileInfo(path) is { Exists: true, IsReadOnly: true } file)
        {
            file.IsReadOnly = false;
        }
    }
}
