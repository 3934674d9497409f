/*
 * Covers the settings of ConfigInfo: reading and changing them by name, and saving them through
 * AppConfig to a file that JsonConvert can read back.
 */
using Newtonsoft.Json;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Tests.Config;

public class ConfigInfoTests
{
    [Fact]
    public void SettingsAreReadAndChangedByName()
    {
        using HeadlessGame game = new();
        game.Engine.Enter();
        ConfigInfo info = JsonConvert.DeserializeObject<ConfigInfo>("""{"ServerAddress":"http://localhost","_DownloadZipPack":true}""")!;

        Assert.True(info is { EnableRedirection: true, DownloadZipPack: true });
        Assert.Equal("http://localhost", info.GetValue("ServerAddress"));
        info.SetValue("BuildID", "12");
        info.SetValue("BuildID", 12);
        Assert.Equal("12", info.BuildID);
        Assert.Null(info.GetValue("Nothing"));
        // The two complaints belong to the int given to the text setting BuildID and to the
        // unknown name, which yields null and no exception.
        Assert.Equal(2, game.Entries.Count(entry => entry.Message.Contains("\nkey [")));

        // Text is no value for a switch, so "off" leaves logging on, while the bool false also
        // reaches the engine's log.
        info.SetValue("logEnable", "off");
        Assert.True(game.Engine.Log.Enabled);
        info.SetValue("logEnable", false);
        Assert.Equal((false, false), (info.GetValue("logEnable"), game.Engine.Log.Enabled));
    }

    [Fact]
    public void SavedSettingsReplaceAReadOnlyFileAndCanBeReadAgain()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.AddSource(new MemoryContent { [AppConfig.ConfigPath] = """{ "MainVersion": "1.2", "_LzmaCompressionOption": 3 }""" });
        string file = Path.Combine(game.Platform.Directories.Persistent, "Config.json");
        FileManager.WriteAllText(file, "old");
        File.SetAttributes(file, FileAttributes.ReadOnly);
        // BuildID changes in memory alone, so 77 in the file shows that Save writes the current
        // data.
        game.Engine.Part<AppConfig>().Data.BuildID = "77";
        game.Engine.Part<AppConfig>().Save(file);
        ConfigInfo saved = JsonConvert.DeserializeObject<ConfigInfo>(File.ReadAllText(file))!;
        Assert.Equal(("1.2", "77", 3), (saved.MainVersion, saved.BuildID, saved.LzmaCompressionOption));
    }
}
