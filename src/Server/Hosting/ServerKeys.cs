using System.Security.Cryptography;
using System.Text.Json;

namespace ZOLT.Server;

/// <summary>The secrets that a server shares with its clients.</summary>
/// <param name="RequestSalt">Appended to a request's body before its digest is taken.</param>
/// <param name="DeviceIdKey">Signs device ids.</param>
/// <param name="SignatureKey">Signs design tables and breeding results.</param>
public sealed record ServerKeys(string RequestSalt, string DeviceIdKey, string SignatureKey)
{
    private const string FileName = "keys.json";

    private static readonly JsonSerializerOptions Form = new() { WriteIndented = true };

    /// <summary>Reads the keys of a data folder; a folder without any gets new ones.</summary>
    public static ServerKeys Open(string dataFolder)
    {
        string path = Path.Combine(dataFolder, FileName);
        if (File.Exists(path))
        {
            return JsonSerializer.Deserialize<ServerKeys>(File.ReadAllText(path))
                ?? throw new InvalidDataException($"{path} holds no keys");
        }

        ServerKeys keys = new(NewSecret(), NewSecret(), NewSecret());
        Directory.CreateDirectory(dataFolder);
        WriteForOwner(path, JsonSerializer.Serialize(keys, Form));
        return keys;
    }

    public override string ToString() => nameof(ServerKeys);

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    /// <remarks>Written aside and then renamed: a start that is cut short must not leave half a file.</remarks>
    private static void WriteForOwner(string path, string text)
    {
        string draft = path + ".new";
        FileStreamOptions options = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using (StreamWriter writer = new(draft, options))
        {
            writer.Write(text);
        }

        File.Move(draft, path, overwrite: true);
    }
}
