using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the last battle on this machine: its diary to read, its record to see it again.</summary>
internal static class BattleFiles
{
    private const string LastBattle = "LastBattle";

    /// <param name="testIndex">Which of the test battles it was.</param>
    public static void Save(GameEngine engine, IBattleService battle, BattleServiceLog diary, int testIndex)
    {
        string text = JsonConvert.SerializeObject(diary, Formatting.Indented);
        string kind = battle.VirtualMode switch
        {
            BattleService.eVirtualMode.NULL => "ARENA",
            BattleService.eVirtualMode.AUTO_TEST => $"AUTO_TEST_{Digest(text)}_{testIndex}",
            BattleService.eVirtualMode other => other.ToString(),
        };
        Write(engine, Path.Combine(Folder(engine), "Log", $"Battle_{kind}_Log.txt"), text);
        Write(engine, RecordPath(engine, LastBattle), battle.Log.ToJson());
    }

    /// <param name="name">A plain name, without a path.</param>
    /// <returns>Null, with the reason in the log, when there is no such record.</returns>
    /// <exception cref="JsonException">The file holds no battle.</exception>
    public static BattleLog? Load(GameEngine engine, string name)
    {
        if (name.Length == 0 || Path.GetFileName(name) != name || !File.Exists(RecordPath(engine, name)))
        {
            engine.Log.Error($"There is no battle record \"{name}\".");
            return null;
        }

        BattleLog record = new();
        record.FromJson(File.ReadAllText(RecordPath(engine, name)));
        return record;
    }

    /// <summary>Tells battles apart that went differently; equal ones share a file.</summary>
    private static string Digest(string text) =>
        string.Concat(MD5.HashData(Encoding.UTF8.GetBytes(text)).Select(static part => part.ToString("x")));

    private static string Folder(GameEngine engine) => Path.Combine(engine.Platform.Directories.Persistent, "Saves");

    private static string RecordPath(GameEngine engine, string name) => Path.Combine(Folder(engine), "BattleRecord", name + ".txt");

    /// <remarks>A full disk must not cost the player the battle's result.</remarks>
    private static void Write(GameEngine engine, string path, string text)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            engine.Log.Warning($"{path} is not written: {fault.Message}");
        }
    }
}
