/*
 * Shows an amount of food as a rising sign, and stays hidden unless SetData stored a long before
 * it is switched on.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how much food the section's land has made.</summary>
public sealed class TrialSectionLandMarkHarvestVfxView : TrialSectionLandMarkVfxView
{
    public TrialHarvestSign Sign { get; set; } = null!;

    public override void SetActive(bool active)
    {
        base.SetActive(active && Value is long);
        if (active && Value is long amount)
        {
            Sign.Show($"+{ItemService.FormatFoodAmount(amount)} [food]");
        }
    }
}
