using Newtonsoft.Json;
using Vantor;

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
        Assert.Equal(2, game.Entries.Count(entry => entry.Message.Contains("\nkey [")));

        info.SetValue("logEnable", false);
        Assert.Equal((false, false), (info.GetValue("logEnable"), game.Engine.Log.Enabled));
    }
}
