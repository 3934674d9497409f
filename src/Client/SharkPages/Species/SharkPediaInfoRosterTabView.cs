/*
 * Lists the owned sharks of one species and lets a tap choose among them. Init fills the list with
 * cards whose callback passes the tapped shark to the items, and each item selects or unselects
 * itself.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's sharks of a species.</summary>
public sealed class SharkPediaInfoRosterTabView : SharkInfoTabView
{
    public UIList listObject { get; set; } = null!;

    public ITextWidget amountText { get; set; } = null!;

    public override bool IsFor(IUnitDisplayable unit) => unit is BreedDisplayWrapper;

    /// <summary>Nobody has a shark of a species that is still locked.</summary>
    public override bool ShouldLock(IUnitDisplayable unit) =>
        SharkPediaInfoRecipeTabView.ComputeStateType(unit.BreedId) == SharkPediaInfoRecipeTabView.StateType.Lock;

    public override void Init(IUnitDisplayable unit)
    {
        List<FishData> sharks = DataManager.Fishes!.GetAllWithBreedId(unit.BreedId);
        amountText.SetRawText(LumentaLocalization.TryGet(sharks.Count > 0 ? "PEDIA_OWNED" : "PEDIA_NONE_OWNED", ("NUMBER", sharks.Count)));
        listObject.Fill(sharks.Select(fish => new SharkCardData(fish) { AutoClickTrigger = false, Callback = _ => OnBreedItemViewClicked(fish) }));
    }

    private void OnBreedItemViewClicked(FishData fish)
    {
        // Telling the other items as well clears the earlier choice: with sharks a, b and c, a tap
        // on b selects b and unselects a and c.
        for (int i = 0; i < listObject.Count; i++)
        {
            listObject[i].GetScript<SharkPediaInfoRosterItemView>()!.OnSharkPortraitClickedWith(fish.Id);
        }
    }
}
