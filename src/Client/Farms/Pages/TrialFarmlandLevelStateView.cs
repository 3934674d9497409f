/*
 * Turns a land's level and the cost of its next level into a state, a depth text, a bar and a
 * waiting time. Refresh works everything out anew from the current data and server time; no timer
 * runs here, so the owner has to call it repeatedly, as the entry page does.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Shows how deep a land has been explored and when its farmers will have made enough to go deeper.</summary>
public sealed class TrialFarmlandLevelStateView : View
{
    private string sectionID = "";

    public enum eState
    {
        Null = 0,

        /// <summary>The land still has to make something.</summary>
        CoolDown = 1,

        Upgradable = 2,
        MaxLevel = 3,
    }

    public ITextWidget depthView { get; set; } = null!;

    public ITextWidget tTime { get; set; } = null!;

    public WaterBar progressBar { get; set; } = null!;

    /// <summary>
    /// Null until the first Refresh, which is the only place that sets it.
    /// </summary>
    public eState State { get; private set; }

    /// <param name="section">The land.</param>
    public void Init(string section)
    {
        sectionID = section;
        Refresh();
    }

    public void Refresh()
    {
        TrialFarmProxy farm = DataManager.TrialFarm!;
        long now = TimeManager!.ServerTime;
        int level = farm.GetLandLevel(sectionID);
        UnlockTrialFarmLevelCostSpecification costs = new(DataManager.GameConfigCollection, DataManager.PlayerData!, now);
        (long made, long needed) = costs.GetFullCost(sectionID) is { } cost ? (costs.GetProgress(sectionID, cost.id), cost.amount) : (0, 0);
        // The deepest level is tested first. A land without a cost counts as 0 of 0, which is
        // Upgradable.
        State = level >= farm.GetLevelAmount(sectionID) ? eState.MaxLevel : made < needed ? eState.CoolDown : eState.Upgradable;
        depthView.SetRawText(LumentaLocalization.TryGet("FARM_DEPTH", ("NUM", level), ("ALL", farm.GetLevelAmount(sectionID))));
        // An unexplored land shows an empty bar even when it is Upgradable. Otherwise 50 of 200
        // gives 0.25; the cast keeps the division from being cut to 0.
        progressBar.Level = level == 0 ? 0 : State == eState.CoolDown ? made / (float)needed : 1;
        progressBar.SetRawText(State == eState.CoolDown ? $"{Amounts.Write(made)} / {Amounts.Write(needed)}" : "");
        tTime.SetRawText(State switch
        {
            eState.MaxLevel => LumentaLocalization.TryGet("FARM_DEEPEST"),
            eState.Upgradable => LumentaLocalization.TryGet(level > 0 ? "FARM_CAN_GO_DEEPER" : "FARM_UNEXPLORED"),

            // A land that makes nothing will never get there.
            _ when farm.GetGenerateRatePerSecond(sectionID, level) is > 0 and var rate =>
                LumentaLocalization.TryGet("FARM_DEEPER_IN", ("TIME", TimeManager.GetTimeStr((long)((needed - made) / rate)))),
            _ => "",
        });
    }
}
