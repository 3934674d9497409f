using Vantor;

namespace ZOLT.OTA;

/// <summary>Ways to tell whether a file is the bundle that a manifest describes.</summary>
[Flags]
public enum VerifyMethodFlag
{
    VerifyFileSize = 1,
    VerifyMD5 = 2,
    VerifyBundleLoad = 4,
    VerifyAll = VerifyFileSize | VerifyMD5 | VerifyBundleLoad,
}

/// <summary>Where the patches of one build lie on this machine.</summary>
internal sealed class PatchFolder(GameEngine engine, string build)
{
    private readonly string root = System.IO.Path.Combine(engine.Platform.Directories.Persistent, "hf");

    public string Path => OwnFolder.PathOf(root, build);

    public SaltedDigest Digest => new(engine.Part<AppConfig>().Data.HotfixSalt);

    public string PathOf(string name) => OwnFolder.PathOf(Path, name);

    public void RemoveOtherBuilds()
    {
        foreach (string other in FileManager.GetFileSystemEntries(root).Where(other => other != Path))
        {
            try
            {
                FileManager.DeleteDirectory(other);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                LogHelper<HotfixClient>.LogError(engine, $"Failed to Remove Folder:{other} - {fault.Message}");
            }
        }
    }

    /// <summary>Null when the file is damaged; the next start finds that out, too, and fetches it again.</summary>
    public AssetBundle? Load(HotfixInfo bundle)
    {
        AssetBundle? opened = engine.Assets.OpenBundle(PathOf(bundle.FileName), bundle.CRC);
        if (opened is null)
        {
            LogHelper<HotfixClient>.LogError(engine, $"Load hotfix bundle [{bundle.AssetBundle}] from local cache error");
        }

        return opened;
    }

    /// <summary>The first check that a bundle's file fails, in words; null when it passes all.</summary>
    public string? FindFault(HotfixInfo bundle, VerifyMethodFlag checks)
    {
        FileInfo file = new(PathOf(bundle.FileName));
        if (checks.HasFlag(VerifyMethodFlag.VerifyFileSize) && !(file.Exists && file.Length == bundle.Size))
        {
            return file.Exists ? $"file size don't match [{bundle.Size}]:[{file.Length}]" : "can't read file size";
        }

        if (checks.HasFlag(VerifyMethodFlag.VerifyMD5) && Digest.OfFile(file.FullName) is var digest && (digest is null || digest != bundle.Sig))
        {
            return digest is null ? "GenerateFileMD5 failed" : $"md5 don't match [{digest}]:[{bundle.Sig}]";
        }

        if (!checks.HasFlag(VerifyMethodFlag.VerifyBundleLoad))
        {
            return null;
        }

        // A file that is as the manifest says may still be no bundle; the game must not find that out while it is played.
        AssetBundle? opened = engine.Assets.OpenBundle(file.FullName, bundle.CRC);
        opened?.Close(unloadAssets: false);
        return opened is null ? "can't load bundle" : null;
    }
}
