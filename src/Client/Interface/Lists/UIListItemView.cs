namespace ZOLT;

/// <summary>Fills the widgets of a list's entry. It sits beside the entry's <see cref="UIListItem"/>.</summary>
public abstract class UIListItemView<T> : View
{
    protected UIListItem? Item => SceneObject.GetScript<UIListItem>();

    public abstract void SetData(T item);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Item is { } entry)
        {
            entry.OnInit = () => SetData(entry.GetData<T>());
        }
    }
}
