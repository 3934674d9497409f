using Vantor;
using ZOLT.Client;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Offers a food rush while it stands, with the time that is left.</summary>
public sealed class TrialFarmFoodRushButtonView : Base
{
    /// <summary>While these things happen the sharks have no time for a rush.</summary>
    private static readonly TrialFarmSharkWanderView.eState[] BlockSates = [DIVING, BOOST, INITIALIZING, LOADING_SHARK_RES];

    private string sectionId = "";
    private bool isTapped;

    public TrialFarmSharkWanderSceneConfig SO { get; set; } = null!;

    /// <summary>The icon with its timer.</summary>
    public SceneObject foodRushGroup { get; set; } = null!;

    public PressWidget bFoodRush { get; set; } = null!;

    public ITextWidget tTime { get; set; } = null!;

    public CircleProgressBarWithText? progressBar { get; set; }

    /// <summary>Seconds between the tap and the rush.</summary>
    public float foodRushTriggerDelay { get; set; } = 0.3f;

    private TrialFarmFoodRushManager? Rushes => facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush);

    public void Init(string section)
    {
        (sectionId, isTapped) = (section, false);
        Refresh();
    }

    public override void ManageUpdate() => Refresh();

    protected override void OnStart()
    {
        bFoodRush.AddButtonClickEvent(StartFoodRush);
        RegisterUpdateScript();
    }

    private void Refresh()
    {
        long now = TimeManager!.ServerTime;
        TrialFarmFoodRushData? offer = Rushes?.CurrentFoodRushData;
        foodRushGroup.Active = offer is { IsStarted: false } && offer.SectionId == sectionId && offer.IsActive(now)
            && !BlockSates.Contains(SO.CurrentWanderData.State) && !SO.IsDiveDeeperOrdered;
        if (foodRushGroup.Active)
        {
            tTime.SetRawText(TimeManager.GetTimeStr(offer!.LeftTime(now)));
            progressBar?.SetProgress(offer.LeftTime(now) / (float)DataManager.TrialFarm!.GetFoodRushSetting().food_rush_icon_duration_s);
        }
    }

    private void StartFoodRush()
    {
        if (!isTapped)
        {
            isTapped = true;
            StartRoutine(DelayFunc(foodRushTriggerDelay, OnStartFoodrush));
        }
    }

    private void OnStartFoodrush()
    {
        isTapped = false;
        Rushes?.Track(Qeltra.FoodRushUIClickType.ClickRushIcon);
        Rushes?.StartFoodRush();
    }
}
