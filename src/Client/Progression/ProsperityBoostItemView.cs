/*
 * Draws one selectable reward and reports presses on it. SetData copies picture, text, highlight
 * and callback from the item; a press plays a sound and invokes the callback. The press does not
 * move the highlight itself: that follows IsChosen at the next SetData.
 */
using Vantor;

namespace ZOLT;

/// <summary>One reward among which the player chooses.</summary>
public sealed record ProsperityBoostItemData(string boostItemSprite, string boostText, bool IsChosen = false, Action? callback = null);

/// <summary>The card of a reward that can be chosen.</summary>
public sealed class ProsperityBoostItemView : UIListItemView<ProsperityBoostItemData>
{
    /// <summary>
    /// Replaced by each SetData; while it is null, a press only makes the sound.
    /// </summary>
    private Action? callback;

    public IconView image { get; set; } = null!;

    public Label text { get; set; } = null!;

    public SceneObject highLightObject { get; set; } = null!;

    public override void SetData(ProsperityBoostItemData item)
    {
        image.Icon = item.boostItemSprite;
        highLightObject.Active = item.IsChosen;
        callback = item.callback;
        text.SetRawText(item.boostText);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Attached at creation and not in SetData, so handlers don't pile up when the card gets
        // new data. The field is read at the press, so the latest item's callback runs.
        SceneObject.GetScript<PressCard>()!.Clicked += () =>
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            callback?.Invoke();
        };
    }
}
