namespace Vantor;

/// <summary>Puts widgets into a tree from code; pages themselves are written as files.</summary>
public static class WidgetBuilder
{
    /// <summary>Adds an object with a widget that fills its parent, or lies where <paramref name="place"/> says.</summary>
    public static T Add<T>(this SceneObject parent, Action<T>? setUp = null, Action<Placement>? place = null)
        where T : Script, new()
    {
        var child = new SceneObject(typeof(T).Name, parent);
        child.AddScript(place);
        return child.AddScript(setUp);
    }

    /// <summary>Adds an object with a widget at a place counted from its parent's upper left corner.</summary>
    public static T Add<T>(this SceneObject parent, float left, float top, float width, float height, Action<T>? setUp = null)
        where T : Script, new() => parent.Add(setUp, place =>
        {
            (place.Left, place.Top) = (left, top);
            (place.Width, place.Height) = (width, height);
        });
}
