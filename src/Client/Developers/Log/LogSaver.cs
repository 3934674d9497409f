using Vantor;

namespace ZOLT;

/// <summary>Keeps the log of each run in a file of its own, named after the machine and the time of the start.</summary>
public sealed class LogSaver : Script
{
    private readonly Lock gate = new();
    private StreamWriter? file;

    /// <summary>Where a file of the log's folder lies. Whatever could lead out of the folder is replaced.</summary>
    public static string PathOf(GameEngine engine, string name) => Path.Combine(
        engine.Platform.Directories.Persistent,
        "Saves",
        "Log",
        string.Concat(name.Select(static letter => char.IsLetterOrDigit(letter) || letter == '-' ? letter : '_')) + ".txt");

    protected override void OnCreated()
    {
        string path = PathOf(Engine, $"{Engine.Platform.Device.Name}_{Engine.Platform.Clock.GetLocalNow():yyyyMMddHHmmss}");
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new StreamWriter(path) { AutoFlush = true };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Failure(failure, "The log is not saved");
        }

        Engine.Log.Written += WriteLine;
    }

    protected override void OnDestroyed()
    {
        Engine.Log.Written -= WriteLine;
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    private void WriteLine(LogEntry entry)
    {
        string level = entry switch
        {
            { Failure: not null } => "Exception",
            { Level: LogLevel.Debug or LogLevel.Info } => "Log",
            _ => entry.Level.ToString(),
        };
        lock (gate)
        {
            try
            {
                file?.WriteLine($"[{level}]{LogInfo.Stamp(entry)}");
            }
            catch (IOException)
            {
                // A full disk ends the file, and nobody can be told: that would be another line.
                file = null;
            }
        }
    }
}
