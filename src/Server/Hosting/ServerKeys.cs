using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace ZOLT.Server;

/// <summary>The secrets that a server shares with its clients.</summary>
/// <param name="RequestSalt">Appended to a request's body before its digest is taken.</param>
/// <param name="DeviceIdKey">Signs device ids.</param>
/// <param name="SignatureKey">Signs design tables and breeding results.</param>
public sealed record ServerKeys(string RequestSalt, string DeviceIdKey, string SignatureKey)
{
    private const string FileName = "keys.json";

    /// <summary>Reads the keys of a data folder; a folder without any gets new ones.</summary>
    /// <param name="dataFolder">Where the keys lie.</param>
    /// <param name="renewsUnreadable">Nobody else holds a copy of the keys, so a spoiled file is as good as none.</param>
    /// <exception cref="InvalidDataException">The file holds no keys.</exception>
    public static ServerKeys Open(string dataFolder, bool renewsUnreadable = false)
    {
        string path = Path.Combine(dataFolder, FileName);
        if (File.Exists(path))
        {
            if (Read(path) is { } known)
            {
                return known;
            }

            if (!renewsUnreadable)
            {
                throw new InvalidDataException($"{path} holds no keys. Put a client's copy back, or delete it and hand out the new one.");
            }
        }

        ServerKeys keys = new(NewSecret(), NewSecret(), NewSecret());
        Directory.CreateDirectory(dataFolder);
        WriteForOwner(path, JsonConvert.SerializeObject(keys, Formatting.Indented));
        return keys;
    }

    /// <returns>Null when the file does not hold all three keys.</returns>
    public static ServerKeys? Read(string path)
    {
        try
        {
            ServerKeys? keys = JsonConvert.DeserializeObject<ServerKeys>(File.ReadAllText(path));
            return keys is { RequestSalt.Length: > 0, DeviceIdKey.Length: > 0, SignatureKey.Length: > 0 } ? keys : null;
        }
        catch (JsonException)
        {
            return null;
        }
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

        using (FileStream file = new(draft, options))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path, overwrite: true);
    }
}
