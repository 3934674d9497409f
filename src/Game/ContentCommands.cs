/*
 * Turns a command line that begins with --make- into one packing, publishing or key-making job and
 * an exit code. AreMeant claims such a line before any game argument is parsed. The public Run
 * pairs the arguments into options, hands them to the private Run and maps the failures it expects
 * to 1 or 2. An option is looked up only by the command that needs it, so a missing one surfaces
 * there as a KeyNotFoundException.
 */
using System.Security.Cryptography;
using Vantor;
using ZOLT.OTA;

namespace ZOLT.Game;

/// <summary>What the program does for the game's makers instead of opening a window: it packs and publishes content.</summary>
internal static class ContentCommands
{
    private const string Usage = """
        --make-bundles FOLDER                 packs the content into the folder, whose old files go
            --leave-behind A,B --to DELIVERY  gives the bundles of these content folders to the server instead
            --later C,D                       and those of these folders, which only the arena, raids and parties need
        --make-patch DELIVERY                 publishes what differs from the bundles beside the program
            --code DLL --key FILE             adds a code patch, signed with the makers' key
        --make-key FILE                       makes that key and prints its public half, the setting CodePatchKey
        --content FOLDER                      other content than the one above the program
        """;

    /// <summary>
    /// Looks at the first argument alone. A misspelt --make- command is claimed too, so it ends in
    /// the usage text and not in a game window.
    /// </summary>
    public static bool AreMeant(string[] args) => args is [var first, ..] && first.StartsWith("--make-", StringComparison.Ordinal);

    /// <returns>The program's exit code.</returns>
    public static int Run(string[] args)
    {
        try
        {
            // Every option takes one value: "--make-patch out --code a.dll" gives two pairs, and a
            // name left over at the end throws FormatException, which leads to the usage text and
            // 2. The same option twice makes ToDictionary throw ArgumentException, which gives 1.
            Run(args[0], args.Chunk(2).ToDictionary(static pair => pair[0], static pair => pair is [_, var value] ? value : throw new FormatException()));
            return 0;
        }
        catch (Exception mistake) when (mistake is FormatException or KeyNotFoundException)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    private static void Run(string command, Dictionary<string, string> options)
    {
        string target = options[command];
        using ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        switch (command)
        {
            // The guarded case has to stand before the plain one, which would otherwise take every
            // --make-bundles. Without --to the lookup throws before the Publisher exists.
            case "--make-bundles" when options.TryGetValue("--leave-behind", out string? folders):
                IEnumerable<string> left = new Publisher(Content(), target, options["--to"]).LeaveBehind(
                    folders.Split(','), options.TryGetValue("--later", out string? later) ? later.Split(',') : []);
                Console.WriteLine($"Left behind: {string.Join(", ", left)}");
                break;
            case "--make-bundles":
                BundleBuilder.Build(Content(), target);
                break;
            case "--make-patch":
                Publisher publisher = new(Content(), Path.Combine(AppContext.BaseDirectory, AssetBundleConst.PreinstallFolder), target);
                PatchManifest patch = publisher.Patch(options.TryGetValue("--code", out string? code) ? (File.ReadAllBytes(code), ReadKey()) : null);
                Console.WriteLine($"Patch {patch.PatchVersion}: {string.Join(", ", patch.Hotfix!.Select(static bundle => bundle.AssetBundle))}");
                break;
            case "--make-key":
                // The file comes first: if it already exists, the write throws and no public half
                // is printed for a private key that was never kept.
                WriteSecret(target, key.ExportPkcs8PrivateKeyPem());
                Console.WriteLine(Convert.ToBase64String(key.ExportSubjectPublicKeyInfo()));
                break;
            default:
                throw new FormatException();
        }

        ContentFolder Content() => options.TryGetValue("--content", out string? folder) ? new ContentFolder(folder) : ContentFolder.OfGame();

        ECDsa ReadKey()
        {
            // Replaces the generated pair within the shared key object, which the using of the
            // calling method disposes after the patch is made.
            key.ImportFromPem(File.ReadAllText(options["--key"]));
            return key;
        }
    }

    /// <summary>Never over an older key, and for its owner alone.</summary>
    private static void WriteSecret(string file, string text)
    {
        FileStreamOptions options = new() { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        // The mode is given with the creation, so the key never lies on the disk with wider
        // rights. Windows does not support the property.
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using StreamWriter writer = new(file, options);
        writer.Write(text);
    }
}
