using Newtonsoft.Json;

namespace Vantor;

/// <summary>Small values that outlive the program, by key. What was never set reads as 0 or empty.</summary>
/// <remarks>
/// Written within a second of a change, at a pause and at quitting. The file is replaced as a whole, so that it holds the
/// old values or the new ones whenever the program is killed.
/// </remarks>
public sealed class PlayerPreferences
{
    private const double SaveAfter = 1;

    /// <summary>Seconds after which a file that could not be written is tried again.</summary>
    private const double RetryAfter = 30;

    private readonly GameEngine engine;
    private readonly string file;
    private readonly SortedDictionary<string, string> values;
    private double? dueAt;

    internal PlayerPreferences(GameEngine engine)
    {
        this.engine = engine;
        file = Path.Combine(engine.Platform.Directories.Persistent, "preferences.json");
        values = Read();
        engine.App.PauseChanged += _ => Save();
        engine.App.Quitting += Save;
        engine.Phases.Add(FramePhase.Layout, SaveWhenDue);
    }

    public int GetInt(string key) => int.TryParse(GetText(key), out int value) ? value : 0;

    public float GetFloat(string key) => float.TryParse(GetText(key), out float value) ? value : 0;

    public string GetText(string key) => values.GetValueOrDefault(key, "");

    public bool Has(string key) => values.ContainsKey(key);

    public void SetInt(string key, int value) => SetText(key, value.ToString());

    public void SetFloat(string key, float value) => SetText(key, value.ToString("R"));

    public void SetText(string key, string value)
    {
        if (!values.TryGetValue(key, out string? old) || old != value)
        {
            values[key] = value;
            Change();
        }
    }

    public void Remove(string key)
    {
        if (values.Remove(key))
        {
            Change();
        }
    }

    public void Clear()
    {
        values.Clear();
        Change();
    }

    /// <summary>Writes changes now instead of within a second.</summary>
    public void Save()
    {
        if (dueAt is null)
        {
            return;
        }

        try
        {
            SafeFile.Write(file, JsonConvert.SerializeObject(values, Formatting.Indented));
            dueAt = null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            dueAt = engine.Time.RealNow + RetryAfter;
            engine.Log.Failure(fault, file);
        }
    }

    private void Change()
    {
        engine.CheckThread();
        dueAt ??= engine.Time.RealNow + SaveAfter;
    }

    private void SaveWhenDue()
    {
        if (dueAt <= engine.Time.RealNow)
        {
            Save();
        }
    }

    private SortedDictionary<string, string> Read()
    {
        SortedDictionary<string, string> read = new(StringComparer.Ordinal);
        if (File.Exists(file))
        {
            try
            {
                JsonConvert.PopulateObject(File.ReadAllText(file), read);
            }
            catch (JsonException damage)
            {
                engine.Log.Failure(damage, file);
            }
        }

        return read;
    }
}
