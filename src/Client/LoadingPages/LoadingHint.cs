/*
 * Takes one hint from the LoadingPageManager at the start and fills the labels and icons with it;
 * opening a hint sets the countdown of the LoadingPage above it, and closing it sets that to zero,
 * so the page can go once the scene is loaded.
 */
using Vantor;

namespace ZOLT;

/// <summary>Tells the player something useful while they wait. Some hints open, and the page waits for the reader.</summary>
public sealed class LoadingHint : Script, IPointerClick
{
    private const float ReadingTime = 6;

    private HintData? hint;

    public Label Text { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    /// <summary>What an opened hint shows.</summary>
    public SceneObject Content { get; set; } = null!;

    public Label ContentTitle { get; set; } = null!;

    public Label ContentText { get; set; } = null!;

    public IconView ContentIcon { get; set; } = null!;

    public PressWidget Close { get; set; } = null!;

    private LoadingPage Page => SceneObject.GetScriptInParents<LoadingPage>()!;

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        // Fails for a missing hint as well as for empty content, so such taps do nothing.
        if (hint is { content.Length: > 0 })
        {
            Content.Active = true;
            // The page counts in real time, so these six seconds run out even while it holds the
            // game's time scale at 0.
            Page.SetCountdown(ReadingTime);
        }
    }

    protected override void OnStart()
    {
        Close.Clicked += () =>
        {
            Content.Active = false;
            Page.SetCountdown(0);
        };
        // Each call moves the developer's ordered turn on by one, so it is asked once.
        hint = LoadingPageManager.Of(Engine).NextHint();
        if (hint is null)
        {
            SceneObject.Active = false;
            return;
        }

        Text.Text = LumentaLocalization.TryGet(hint.message);
        Icon.Icon = ContentIcon.Icon = hint.icon;
        if (hint.content.Length > 0)
        {
            ContentTitle.Text = LumentaLocalization.TryGet(hint.title);
            ContentText.Text = LumentaLocalization.TryGet(hint.content);
            StartRoutine(hint.remoteImage.ShowInLanguage(hint.contentURLFormat, ContentIcon));
        }
    }
}
