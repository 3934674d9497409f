using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Support;

/// <summary>Where widgets are, for tests that hold or pull them.</summary>
internal static class ScreenPlaces
{
    public static Vector2 ScreenMiddle(this SceneObject widget) => widget.GetScript<Placement>()!.ScreenMiddle;

    public static Vector2 ScreenMiddle(this Script widget) => widget.SceneObject.ScreenMiddle();

    /// <summary>Whether an object is another one or lies below it in the tree.</summary>
    public static bool IsWithin(this SceneObject thing, SceneObject other) => thing == other || thing.Parent?.IsWithin(other) == true;
}
