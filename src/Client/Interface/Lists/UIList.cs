using Vantor;

namespace ZOLT;

/// <summary>
/// Shows one copy of a template for each entry, below its own object, where a row, column or grid places them. For lists of
/// hundreds use <see cref="CellList"/>, which builds only what shows.
/// </summary>
public sealed class UIList : Base
{
    private readonly List<SceneObject> items = [];

    public Template itemPrefab { get; set; } = null!;

    public int Count => items.Count;

    public SceneObject this[int index] => items[index];

    /// <summary>Replaces all entries.</summary>
    public void Fill<T>(IEnumerable<T> entries)
    {
        Clear();
        foreach (T entry in entries)
        {
            Add(entry);
        }
    }

    /// <summary>Shows other entries on the copies that it has, and more if need be. Copies that are left over are hidden.</summary>
    public void Reuse<T>(IReadOnlyList<T> entries)
    {
        for (int i = 0; i < items.Count; i++)
        {
            SetVisible(i, i < entries.Count);
            if (i < entries.Count)
            {
                SetData(i, entries[i]);
            }
        }

        while (items.Count < entries.Count)
        {
            Add(entries[items.Count]);
        }
    }

    public SceneObject Add<T>(T data)
    {
        SceneObject item = itemPrefab.Copy(SceneObject);
        items.Add(item);
        item.GetScript<UIListItem>()?.Init(data);
        return item;
    }

    /// <summary>Gives an entry other data.</summary>
    public void SetData<T>(int index, T data) => items[index].GetScript<UIListItem>()?.Init(data);

    public void RemoveAt(int index)
    {
        if (index >= 0 && index < items.Count)
        {
            items[index].Destroy();
            items.RemoveAt(index);
        }
    }

    public void Clear()
    {
        items.ForEach(static item => item.Destroy());
        items.Clear();
    }

    public void SetVisible(int index, bool visible) => items[index].Active = visible;

    /// <summary>Calls a named action of every entry that has it.</summary>
    public void SendAction(string name) => items.ForEach(item => item.GetScript<UIListItem>()?.SendAction(name));
}
