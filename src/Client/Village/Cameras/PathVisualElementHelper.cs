using Vantor;

namespace ZOLT;

/// <summary>Shows and hides what is seen on a camera's way. Sits beside the path, whose events call it.</summary>
public sealed class PathVisualElementHelper : Script
{
    /// <summary>Things elsewhere in the scene that the path also shows and hides, by their names.</summary>
    public SceneObject[] Elements { get; set; } = [];

    /// <param name="objName">A child's path, or the name of one of the elements.</param>
    public void SetVisualObjActiveOn(string objName) => Show(objName, true);

    /// <inheritdoc cref="SetVisualObjActiveOn"/>
    public void SetVisualObjActiveOff(string objName) => Show(objName, false);

    private void Show(string objName, bool active)
    {
        if ((SceneObject.FindChild(objName) ?? Array.Find(Elements, element => element.Name == objName)) is { } thing)
        {
            thing.Active = active;
        }
        else
        {
            Engine.Log.Warning($"{SceneObject} shows nothing called \"{objName}\".");
        }
    }
}
