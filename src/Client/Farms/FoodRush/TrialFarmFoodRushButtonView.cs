/*
 * Shows the section's current offer and starts the rush after a tap. Init must name the section
 * first; from then on Tick asks the manager once a second for the offer, shows or hides the group
 * and takes the time left from the server clock. ManageUpdate runs that time down between ticks so
 * that the ring moves smoothly.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers a food rush while it stands, with the time that is left.</summary>
public sealed class TrialFarmFoodRushButtonView : Base
{
    private string sectionId = "";
    private bool isTapped;
    private float leftTime;

    /// <summary>The icon with its timer.</summary>
    public SceneObject foodRushGroup { get; set; } = null!;

    public PressWidget bFoodRush { get; set; } = null!;

    public ITextWidget tTime { get; set; } = null!;

    /// <summary>A ring that runs down with the offer.</summary>
    public CircleProgressBarWithText progressBar { get; set; } = null!;

    /// <summary>Seconds between the tap and the rush.</summary>
    public float foodRushTriggerDelay { get; set; } = 0.3f;

    public void Init(string section)
    {
        (sectionId, isTapped) = (section, false);
        StartTimer(nameof(Tick), 1, Tick, 1);
        Tick();
    }

    public override void ManageUpdate()
    {
        // Tick overwrites this with whole seconds, so errors from frame times cannot add up.
        leftTime = MathF.Max(0, leftTime - Engine.Time.FrameTime);
        if (foodRushGroup.Active && DataManager.TrialFarm is { } farm)
        {
            progressBar.SetProgress(leftTime, farm.GetFoodRushSetting().food_rush_icon_duration_s);
        }
    }

    protected override void OnStart()
    {
        bFoodRush.AddButtonClickEvent(StartFoodRush);
        RegisterUpdateScript();
    }

    private void Tick()
    {
        // Null also for another section's rush or one already started, which hides the icon after
        // the tap.
        TrialFarmFoodRushData? offer = TrialFarmFoodRushManager.GetOffer(sectionId);
        foodRushGroup.Active = offer is not null;
        if (offer is not null)
        {
            long left = offer.LeftTime(TimeUtil.ServerTime);
            leftTime = left;
            tTime.SetRawText(TimeManager.GetTimeStr(left));
        }
    }

    private void StartFoodRush()
    {
        // Further taps during the delay would each start another routine.
        if (!isTapped)
        {
            isTapped = true;
            StartRoutine(DelayFunc(foodRushTriggerDelay, OnStartFoodrush));
        }
    }

    private void OnStartFoodrush()
    {
        // If the offer ran out during the delay and the manager dropped it, the calls below do
        // nothing, and the button must be free for the next offer.
        isTapped = false;
        TrialFarmFoodRushUITrackerHelper.Track(Qeltra.FoodRushUIClickType.ClickRushIcon);
        TrialFarmFoodRushManager.StartFoodRush();
    }
}
