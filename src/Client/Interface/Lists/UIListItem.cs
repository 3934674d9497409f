namespace ZOLT;

/// <summary>Holds what one entry of a list shows, and passes on what the list wants of it.</summary>
public sealed class UIListItem : Base
{
    private readonly Dictionary<string, Action> customizedActions = [];
    private object? data;

    /// <remarks>An entry of a hidden list gets its data before its view awakes: the view then catches up.</remarks>
    [NotAuthored]
    public Action? OnInit
    {
        get;
        set
        {
            bool wasMissed = field is null && data is not null;
            field = value;
            if (wasMissed)
            {
                value?.Invoke();
            }
        }
    }

    [NotAuthored]
    public Action? OnReset { get; set; }

    [NotAuthored]
    public Action? OnClick { get; set; }

    [NotAuthored]
    public Action? OnRefresh { get; set; }

    public void Init<T>(T entry)
    {
        data = entry;
        OnInit?.Invoke();
    }

    public T GetData<T>() => (T)data!;

    public void Reset() => OnReset?.Invoke();

    public void Click() => OnClick?.Invoke();

    public void Refresh() => OnRefresh?.Invoke();

    public void RegisterAction(string name, Action action) => customizedActions.Add(name, action);

    public Action? FindAction(string name) => customizedActions.GetValueOrDefault(name);

    public void SendAction(string name) => FindAction(name)?.Invoke();
}
