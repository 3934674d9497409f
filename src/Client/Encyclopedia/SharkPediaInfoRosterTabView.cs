/*
 * Lists the player's sharks of one species as cards under a count, read afresh at each Init.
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

    public override void Init(IUnitDisplayable unit)
    {
        List<FishData> sharks = DataManager.Fishes!.GetAllWithBreedId(unit.BreedId);
        amountText.SetRawText(LumentaLocalization.TryGet(sharks.Count > 0 ? "PEDIA_OWNED" : "PEDIA_NONE_OWNED", ("NUMBER", sharks.Count)));
        // Each card opens its own shark and hands over the whole list as well, so the page knows
        // the others it stands among.
        listObject.Fill(
            sharks.Select(fish => new SharkCardData(fish) { AutoClickTrigger = false, Callback = _ => SharkInfo.Open(PageManager!, fish, among: sharks) }));
    }
}
