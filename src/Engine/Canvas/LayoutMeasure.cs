using System.Numerics;

namespace Vantor;

/// <summary>Something that knows how large it would like to be: texts, icons, rows and columns.</summary>
public interface ISizedContent
{
    /// <param name="widthLimit">Texts wrap here; 0 for no limit.</param>
    Vector2 Measure(float widthLimit);
}

/// <summary>Something that places its object's children itself.</summary>
internal interface IArranger
{
    /// <summary>Puts the children in their places within a rectangle of that size, whose pivot lies at a share of it.</summary>
    void Arrange(Vector2 size, Vector2 pivot);
}

internal static class LayoutMeasure
{
    /// <summary>The largest wish of an object's scripts.</summary>
    public static Vector2 Content(SceneObject thing, float widthLimit)
    {
        Vector2 largest = Vector2.Zero;
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is ISizedContent content && thing.Scripts[i].Enabled)
            {
                largest = Vector2.Max(largest, content.Measure(widthLimit));
            }
        }

        return largest;
    }

    /// <summary>The children that take part in a row, column or grid.</summary>
    public static void Participants(SceneObject parent, List<Placement> into)
    {
        into.Clear();
        for (int i = 0; i < parent.Children.Count; i++)
        {
            SceneObject child = parent.Children[i];
            if (child.Active && !child.Marked && child.GetScript<Placement>() is { Free: false } placement)
            {
                into.Add(placement);
            }
        }
    }
}
