/*
 * Shows one card of a species roster, whose selected state lives only in its button's Active flag.
 * The roster tab passes each tapped shark's id to its items, and the match shows its button.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One of the player's sharks of a species. A tap chooses it, and then its button turns the page to it.</summary>
public sealed class SharkPediaInfoRosterItemView : Script
{
    private const float OpenAfter = 0.1f;

    public SharkCardListItemController sharkCardController { get; set; } = null!;

    public PressWidget button { get; set; } = null!;

    public bool IsSelected => button.SceneObject.Active;

    private FishData Fish => SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark()!;

    public void OnSharkPortraitClickedWith(string sharkId) => Select(sharkId == Fish.Id);

    protected override void OnCreated() => button.AddButtonClickEvent(() =>
    {
        // Unselecting first hides the pressed button before the delayed page change.
        Select(false);
        StartTimer(nameof(ShowSharkInfo), OpenAfter, ShowSharkInfo);
    });

    private void Select(bool isSelected)
    {
        button.SceneObject.Active = isSelected;
        if (isSelected)
        {
            sharkCardController.Select();
        }
        else
        {
            sharkCardController.Unselect();
        }
    }

    /// <summary>
    /// The siblings are looked up when the timer fires, so the page gets the roster as it stands
    /// then.
    /// </summary>
    private void ShowSharkInfo() => SceneObject.GetScriptInParents<SharkInfoPanel>()!.Visit(
        new SharkInfoPanelCustomizer().Display(Fish).In(DataManager.Fishes!.GetAllWithBreedId(Fish.BreedId)));
}
