using Vantor;

namespace ZOLT;

/// <summary>Collects texts about actions or tracking records in a file of the log's folder, for whoever hunts a fault in them.</summary>
public sealed class ClientActionGlobalPrinter(GameEngine engine)
{
    private readonly List<string> actions = [];
    private readonly List<string> records = [];

    public enum eMode
    {
        ACTION = 0,

        /// <summary>Each text is a JSON object; the file is an array of them.</summary>
        TRACKER = 1,
    }

    public void Print(eMode mode, string fileName, string log)
    {
        (mode == eMode.TRACKER ? records : actions).Add(log);
        SafeFile.Write(LogSaver.PathOf(engine, fileName), mode == eMode.TRACKER ? $"[\n{string.Join(",\n", records)}\n]" : string.Concat(actions));
    }
}
