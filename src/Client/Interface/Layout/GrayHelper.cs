using Vantor;

namespace ZOLT;

/// <summary>Greys what its object shows: for things that are locked, too expensive or not there.</summary>
public sealed class GrayHelper : Script
{
    public void Gray(bool gray) => Gray(gray ? 1f : 0f);

    /// <param name="ratio">0 keeps the colours, 1 takes them all.</param>
    public void Gray(float ratio)
    {
        if (SceneObject.GetScript<Widget>() is { } widget)
        {
            widget.Grey = ratio;
        }
        else
        {
            Engine.Log.Error($"{SceneObject} has a GrayHelper but shows nothing that could turn grey.");
        }
    }
}
