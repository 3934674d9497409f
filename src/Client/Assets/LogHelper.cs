using Vantor;

namespace ZOLT.OTA;

/// <summary>Writes log lines that begin with the name of the class that speaks. Any thread may.</summary>
public static class LogHelper<T>
{
    public static void Log(GameEngine engine, string msg) => engine.Log.Info(Line(msg));

    public static void LogWarning(GameEngine engine, string msg) => engine.Log.Warning(Line(msg));

    public static void LogError(GameEngine engine, string msg) => engine.Log.Error(Line(msg));

    private static string Line(string msg) => $"[{typeof(T).Name}] {msg}";
}
