/*
 * Connects the page's controls to a sentence that Tell rewrites on each change. Volume must be a
 * slider row and Sound a toggle row, both already built when OnStart runs.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What the page of the file "Settings.prefab" does.</summary>
public sealed class SettingsPage : Script
{
    public SettingRow Sound { get; set; } = null!;

    public SettingRow Volume { get; set; } = null!;

    public TextField Name { get; set; } = null!;

    public RoundButton Done { get; set; } = null!;

    public Label Said { get; set; } = null!;

    protected override void OnStart()
    {
        Volume.Slider!.Value = .7f;
        Sound.Toggle!.Changed += _ => Tell();
        Volume.Slider.Changed += _ => Tell();
        Name.Changed += _ => Tell();
        Done.Clicked += () => SceneObject.GetScript<PopUpMotion>()!.Close(SceneObject.Destroy);
        // Comes after the handlers are attached, so a change raised here writes the first
        // sentence; with no name that is "Nobody hears 70 % of the sea."
        Sound.Toggle.IsOn = true;
    }

    private void Tell() => Said.Text =
        $"<color=text>{TextMarkup.Plain(Name.Text.Length > 0 ? Name.Text : "Nobody")}</color> hears "
        + (Sound.Toggle!.IsOn ? $"{Volume.Slider!.Value * 100:0} % of the sea." : "nothing at all.");
}
