/*
 * Starts the server from the command line and stays until it shuts down. The arguments are checked
 * by hand first, then read again together with the environment variables; the folder is locked
 * before the server starts on it. The exit code is 0 after help or a normal end, 2 with the usage
 * text for a mistake in the options, and 1 when one of the listed faults ends it.
 */
using System.Net.Sockets;
using ZOLT.Server;

const string usage = """
    --data FOLDER         where the players' data and the keys lie; server-data unless told otherwise
    --urls URL;URL        where the server listens; http://127.0.0.1:5700 unless told otherwise
    --development true    runs the cheats of development builds
    --help                shows this
    The variables ZOLT_DATA, ZOLT_URLS and ZOLT_DEVELOPMENT do the same.
    """;

if (args.Any(static argument => argument is "--help" or "-h"))
{
    Console.WriteLine(usage);
    return 0;
}

try
{
    for (int i = 0; i < args.Length; i++)
    {
        // "--data=x" brings its value along; for "--data x" the increment also steps over the
        // value, so that it isn't taken for an option.
        string[] option = args[i].Split('=', 2);
        string? value = option.ElementAtOrDefault(1) ?? args.ElementAtOrDefault(++i);
        if (option[0] is not ("--data" or "--urls" or "--development"))
        {
            throw new FormatException($"\"{option[0]}\" is unknown.");
        }

        if (string.IsNullOrEmpty(value) || value.StartsWith("--", StringComparison.Ordinal))
        {
            throw new FormatException($"\"{option[0]}\" needs a value.");
        }
    }

    // The later source wins: an argument overrides the variable of the same name.
    IConfiguration settings = new ConfigurationBuilder().AddEnvironmentVariables("ZOLT_").AddCommandLine(args).Build();
    string data = settings["data"] ?? "server-data";
    using IDisposable folder = FolderLock.Take(data.Length > 0 ? data : throw new FormatException("\"--data\" needs a folder."));
    // Declared after the folder's lock and so disposed before it: the lock outlasts the server.
    await using LocalServer server = await LocalServer.StartAsync(new()
    {
        DataFolder = data,
        IsDevelopment = settings["development"] == "true",
        Urls = settings["urls"] ?? "http://127.0.0.1:5700",
    });
    Console.WriteLine($"The server listens on {server.Url}");
    await server.WaitForShutdownAsync();
    return 0;
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{mistake.Message}\n\n{usage}");
    return 2;
}
catch (Exception fault) when (fault is IOException or SocketException or InvalidDataException or InvalidOperationException or ArgumentException
    || StorageFaults.IsOfTheDisk(fault) || StorageFaults.IsDamage(fault))
{
    Console.Error.WriteLine($"The server can't start: {fault.Message}");
    return 1;
}
