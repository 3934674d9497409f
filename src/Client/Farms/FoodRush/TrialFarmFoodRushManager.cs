using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Offers a food rush from time to time while the player looks at the lands of the trials.</summary>
/// <remarks>
/// The globe's view of the section in focus answers "TrialFarmTryCreateFoodRush" with <see cref="CreateFoodRush"/>; without an answer
/// there is no rush this time.
/// </remarks>
[ManagerKey(ManagerName.FoodRush)]
public sealed class TrialFarmFoodRushManager : Manager
{
    private long nextRefreshTime;

    public enum eState
    {
        /// <summary>The player has not been at the trials yet.</summary>
        Idle = 0,

        /// <summary>The next offer is waited for.</summary>
        CoolDown = 1,

        OnGoing = 2,
    }

    public eState State { get; private set; }

    public TrialFarmFoodRushData? CurrentFoodRushData { get; private set; }

    private static FoodRush Setting => DataManager.TrialFarm!.GetFoodRushSetting();

    private static long Now => TimeUtil.ServerTime;

    private bool IsInTrialScene => SceneSwitchManager.GetCurrentScene() == SceneType.Trial;

    /// <summary>Offers a rush on a section's land.</summary>
    public void CreateFoodRush(string? sectionId)
    {
        if (!string.IsNullOrEmpty(sectionId))
        {
            CurrentFoodRushData = new TrialFarmFoodRushData
            {
                SectionId = sectionId,
                CreateTime = Now,
                Duration = Setting.food_rush_icon_duration_s,
            };
        }
    }

    /// <summary>The player takes the offer.</summary>
    public void StartFoodRush()
    {
        if (CurrentFoodRushData is { IsStarted: false } offered)
        {
            offered.IsStarted = true;
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_START_FOOD_RUSH);
        }
    }

    /// <summary>Ends a rush that was begun.</summary>
    /// <returns>Whether its reward was given.</returns>
    public bool FinishFoodRush(bool watchAds)
    {
        if (!IsFoodRushStarted())
        {
            return false;
        }

        bool isPaid = GameActionManager.TryRunAction(
            new ClaimTrialFarmFoodRush { sectionId = CurrentFoodRushData!.SectionId, watchAds = watchAds });
        CoolDown();
        facade.SendMessageCommand(NotiConst.TRIAL_FARM_LEVEL_PROGRESS_UPDATE);
        return isPaid;
    }

    public bool IsFoodRushStarted() => CurrentFoodRushData?.IsStarted == true;

    /// <summary>The rush that a section offers and the player has not taken yet.</summary>
    public TrialFarmFoodRushData? GetOffer(string sectionId) =>
        CurrentFoodRushData is { IsStarted: false } offered && offered.SectionId == sectionId && offered.IsActive(Now) ? offered : null;

    public bool HasValidFoodRush() => CurrentFoodRushData?.IsActive(Now) == true;

    /// <summary>Offers the next rush at once.</summary>
    public void CheatReset() => nextRefreshTime = 0;

    public override void ManageUpdate()
    {
        if (!DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.FoodRush))
        {
            return;
        }

        if (State == eState.OnGoing)
        {
            if (!HasValidFoodRush())
            {
                CoolDown();
            }
        }
        else if (IsInTrialScene && (State == eState.Idle || Now >= nextRefreshTime))
        {
            nextRefreshTime = Now + Setting.food_rush_trigger_time_s;
            if (State == eState.Idle)
            {
                State = eState.CoolDown;
                return;
            }

            facade.AskBus(GamePlayBusId.FoodRush, "create food rush instance", TryCreate);
        }
    }

    protected override void OnStart() => RegisterUpdateScript();

    private void TryCreate()
    {
        if (CurrentFoodRushData is not null || DataManager.TrialFarm?.CanClaimFoodRush(Now) != true)
        {
            return;
        }

        facade.SendMessageCommand(NotiConst.TRIAL_FARM_TRY_CREATE_FOOD_RUSH);
        if (HasValidFoodRush())
        {
            State = eState.OnGoing;
        }
    }

    private void CoolDown()
    {
        State = eState.CoolDown;
        CurrentFoodRushData = null;
        nextRefreshTime = Now + Setting.food_rush_cd_s + Setting.food_rush_trigger_time_s;
    }
}
