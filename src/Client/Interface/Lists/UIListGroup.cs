using Vantor;

namespace ZOLT;

/// <summary>Spreads entries over several lists that stand one below the other in a scroll area, such as open and finished ones.</summary>
public sealed class UIListGroup : Base
{
    private readonly Dictionary<object, SceneObject> itemDataToObject = [];
    private Func<object, int>? groupIDHash;

    public UIList[] uiLists { get; set; } = [];

    public ScrollArea? scrollRect { get; set; }

    /// <summary>The higher, the sooner <see cref="FocusTo"/> arrives.</summary>
    public float focusSpeed { get; set; } = 10;

    /// <summary>Says to which list an entry belongs.</summary>
    public void SetGroupIDHash(Func<object, int> groupOf) => groupIDHash = groupOf;

    /// <summary>An entry that belongs to no list is not shown.</summary>
    public void Add<T>(T data)
        where T : notnull
    {
        if (ListOf(data) is { } list)
        {
            itemDataToObject[data] = list.Add(data);
        }
    }

    /// <summary>Moves an entry to the end of the list that it belongs to by now.</summary>
    public void Relocate(object data)
    {
        if (itemDataToObject.TryGetValue(data, out SceneObject? item) && ListOf(data) is { } list)
        {
            item.SetParent(list.SceneObject, keepWorldPose: false);
        }
    }

    /// <summary>Scrolls until an entry shows.</summary>
    public void FocusTo(object data)
    {
        if (scrollRect?.Content is { } content && itemDataToObject.GetValueOrDefault(data)?.GetScript<Placement>() is { } item)
        {
            float depth = Engine.Part<CanvasSystem>().ToWidget(content, item.ScreenMiddle).Y;
            scrollRect.GlideTo(depth - (scrollRect.ViewLength / 2), 5 / focusSpeed, Easing.CubicOut);
        }
    }

    public IReadOnlyCollection<SceneObject> GetAll() => itemDataToObject.Values;

    public void ClearAll()
    {
        Array.ForEach(uiLists, static list => list.Clear());
        itemDataToObject.Clear();
    }

    private UIList? ListOf(object data) => groupIDHash is null ? null : uiLists.ElementAtOrDefault(groupIDHash(data));
}
