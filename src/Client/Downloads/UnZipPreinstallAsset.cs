using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Unpacks the bundles of a build that ships them in archives, once for each version of the game.</summary>
public sealed class UnZipPreinstallAsset(GameEngine engine)
{
    /// <summary>Names the archives, which lie beside it.</summary>
    public const string ListName = "preinstallzipfilelist.json";

    private const string DoneKey = "AssetBundle.PreinstallUncompressed";

    private bool isPacked;

    /// <summary>Where bundles lie that came with the game.</summary>
    public string PreinstallPath => isPacked ? ExtractPath : Shipped;

    private string Shipped => Path.Combine(engine.Platform.Directories.Shipped, AssetBundleConst.PreinstallFolder);

    private string ExtractPath => Path.Combine(engine.Platform.Directories.Persistent, AssetBundleConst.PreinstallFolder);

    /// <summary>The file of a bundle that came with the game; null when there is none.</summary>
    /// <remarks>What the loading scene itself needs lies unpacked beside the archives.</remarks>
    public string? FindBundle(string name) => new[] { PreinstallPath, Shipped }.Select(folder => Path.Combine(folder, name)).FirstOrDefault(File.Exists);

    /// <summary>Unpacks what is packed; a start that was broken off begins anew.</summary>
    /// <exception cref="Exception">An archive is missing or damaged, or the disk is full.</exception>
    public Task PreparePreinsallAssetsAsync()
    {
        ConfigInfo build = engine.Part<AppConfig>().Data;
        string version = build.MainVersion ?? "";
        isPacked = AssetBundleHelper.IsPreInstallCompressed();
        return isPacked && LocalInfo.GetString(DoneKey) != version ? UnpackAsync(version) : Task.CompletedTask;
    }

    private async Task UnpackAsync(string version)
    {
        using IDisposable errand = engine.Work.BeginErrand();
        engine.Log.Info("Start preinstall bundle extraction");
        double start = engine.Time.RealNow;
        await Task.Run(Unpack);
        LocalInfo.SetString(DoneKey, version);
        engine.Log.Info($"Finish preinstall bundle extraction in {engine.Time.RealNow - start:0.0} seconds");
    }

    private void Unpack()
    {
        string unfinished = ExtractPath + FileTransfer.UnfinishedEnding;
        string[] archives = JsonConvert.DeserializeObject<SerializableList<string>>(File.ReadAllText(Path.Combine(Shipped, ListName)))?.list ?? [];
        FileManager.DeleteDirectory(unfinished);
        FileManager.DeleteDirectory(ExtractPath);
        FileManager.CreateDirectory(unfinished);
        Parallel.ForEach(archives, archive => LzmaExtractor.ExtractArchive(OwnFolder.PathOf(Shipped, archive), unfinished));
        FileManager.MoveDirectory(unfinished, ExtractPath);
    }
}
