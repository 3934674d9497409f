/*
 * Writes the first product of a land's catch, which a timer started by Init reads anew every
 * second for the section last given.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a land's divers have caught since the last harvest.</summary>
public sealed class TrialFarmlandOrderView : Base
{
    private string sectionID = "";

    public ITextWidget foodAmount { get; set; } = null!;

    public void Init(string section)
    {
        sectionID = section;
        StartTimer(nameof(RefreshOrder), 0, RefreshOrder, 1);
    }

    /// <summary>
    /// A missing proxy, a null result and an empty list all fail the pattern and give a blank text.
    /// </summary>
    private void RefreshOrder() => foodAmount.SetRawText(DataManager.TrialFarm?.GetCurrentFarmProducts(sectionID, TimeUtil.ServerTime) is [var made, ..]
        ? LumentaLocalization.TryGet("FARM_CATCH", ("NUM", Amounts.Fitting(made.Amount)))
        : "");
}
