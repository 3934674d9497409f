using System.Globalization;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>The tables that servers sent earlier, one file each, with the version that they belong to.</summary>
/// <remarks>
/// Only keys of the game's own registry ever become part of a path, whatever a server calls its tables. A device that
/// cannot write keeps playing: what is not stored is sent again at the next login.
/// </remarks>
internal sealed class ConfigCache(string savePath)
{
    private readonly string folder = Path.Combine(savePath, "Config", "0");

    private string VersionPath => Path.Combine(folder, "configVersion.json");

    /// <summary>The build number of a version tag, which is its last piece; none when that is no number.</summary>
    public static int? BuildNumberOf(string? version) =>
        int.TryParse(version?.Split('.')[^1], NumberStyles.None, CultureInfo.InvariantCulture, out int build) ? build : null;

    /// <summary>Whether the cached tables come before the built-in ones.</summary>
    public bool IsNewerThan(int builtInBuild, string group) =>
        ReadVersion() is { } version && (builtInBuild < version.BuildID || version.Tag != group);

    /// <summary>The text of a cached table, or none when it has no readable file.</summary>
    public string? Read(string key) => PathOf(key) is { } path ? ReadFile(path) : null;

    /// <summary>All stored texts by key, also those of tables that the game no longer has.</summary>
    public Dictionary<string, string> ReadAll()
    {
        Dictionary<string, string> texts = [];
        Try($"Can't read {folder}", () =>
        {
            foreach (string file in Files())
            {
                texts.Add(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
            }
        });
        return texts;
    }

    public void Write(string key, string text)
    {
        if (PathOf(key) is { } path)
        {
            Try($"Can't store config [{key}]", () => SafeFile.Write(path, text));
        }
    }

    public void Delete(string key) => Try($"Can't delete config [{key}]", () =>
    {
        if (Array.Find(Files(), file => Path.GetFileNameWithoutExtension(file) == key) is { } stored)
        {
            File.Delete(stored);
        }
    });

    /// <summary>States which version the cache now holds. Without a readable version it is cleared at the next start.</summary>
    public void WriteVersion(string? version, string? group)
    {
        if (BuildNumberOf(version) is { } build)
        {
            string text = JsonConvert.SerializeObject(new ConfigVersion(build, group ?? string.Empty));
            Try("Can't store the config version", () => SafeFile.Write(VersionPath, text));
        }
        else
        {
            ShareLog.Instance.Warn($"Config version '{version}' has no build number");
        }
    }

    public void Clear() => Try("ClearOldConfig error", () =>
    {
        if (!Directory.Exists(folder))
        {
            return;
        }

        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            File.SetAttributes(file, FileAttributes.Normal);
        }

        Directory.Delete(folder, recursive: true);
    });

    private static void Try(string what, Action change)
    {
        try
        {
            change();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            ShareLog.Instance.Warn($"{what}:{failure.Message}");
        }
    }

    private string[] Files() =>
        Directory.Exists(folder) ? Array.FindAll(Directory.GetFiles(folder, "*.json"), file => file != VersionPath) : [];

    private string? PathOf(string key) =>
        GameConfigRegistry.Instance.Tables.ContainsKey(key) ? Path.Combine(folder, key + ".json") : null;

    private static string? ReadFile(string path)
    {
        string? text = null;
        Try($"Can't read {path}", () => text = File.Exists(path) ? File.ReadAllText(path) : null);
        return text;
    }

    private ConfigVersion? ReadVersion()
    {
        try
        {
            return ReadFile(VersionPath) is { } text ? JsonConvert.DeserializeObject<ConfigVersion>(text) : null;
        }
        catch (JsonException failure)
        {
            ShareLog.Instance.Warn($"Can't read the config version: {failure.Message}");
            return null;
        }
    }

    /// <param name="BuildID">The build number of the cached tables.</param>
    /// <param name="Tag">The config group that the server named with them.</param>
    private sealed record ConfigVersion(int BuildID, string Tag);
}
