/*
 * Builds a label and, as IsSlider says, either a slider or a toggle; the other property stays
 * null. Text and IsSlider are read once in OnCreated, so they must be set by then and later
 * changes have no effect.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A word with a switch or slider at the end of the line.</summary>
public sealed class SettingRow : Script
{
    public string Text { get; set; } = "";

    public bool IsSlider { get; set; }

    public Toggle? Toggle { get; private set; }

    public Slider? Slider { get; private set; }

    protected override void OnCreated()
    {
        SceneObject.Add<Label>(label => (label.Text, label.Size) = (Text, 39));
        if (IsSlider)
        {
            Slider = SceneObject.Add<Slider>(place: place => (place.Right, place.Width) = (30, 360));
        }
        else
        {
            Toggle = SceneObject.Add<Toggle>(place: place => (place.Right, place.Width, place.Height) = (0, 132, 66));
        }
    }
}
