/*
 * Steps through the rush as a state machine polled in each update. Init must be called again once
 * a rush has started, since only it leaves Idle. The steps then wait on values in the shared
 * BoostConfig: sharks ready, food collected and counted, reward delivered, sharks no longer in the
 * hunt. Each step swaps the popup pages, and the hidden parts return at the end.
 */
using Vantor;
using static ZOLT.PageEnum;

namespace ZOLT;

/// <summary>Leads through a food rush: the hunt begins, its pages follow each other, and in the end the farm's page comes back.</summary>
public sealed class TrialFarmFoodRushViewController : View
{
    private eState state;

    public enum eState
    {
        Idle = 0,
        Init = 1,
        CountDown = 2,
        Running = 3,
        Result = 4,
        Exit = 5,
    }

    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public TrialFarmFoodRushButtonView foodRushButton { get; set; } = null!;

    /// <summary>Parts of the page that make room for the hunt.</summary>
    public List<SceneObject> hiddenObjectsDuringFoodRush { get; } = [];

    private TrialFarmSharkWanderBoostConfig Boost => sharkWanderSceneConfig.BoostConfig!;

    public void Init(string sectionID)
    {
        foodRushButton.Init(sectionID);
        bool isStarted = TrialFarmFoodRushManager.IsFoodRushStarted();
        // A repeated call during a running sequence changes nothing, so the hunt does not start
        // over.
        if (isStarted && state == eState.Idle)
        {
            state = eState.Init;
            Open(TRIAL_FOOD_RUSH_RAYCAST_BLOCKER);
            ToogleUIView(true);
        }
        else if (!isStarted && state != eState.Exit)
        {
            // Exit is spared because the manager has already dropped the rush while the sharks are
            // still leaving; the parts would return too early.
            state = eState.Idle;
            ToogleUIView(false);
        }
    }

    public void ToogleUIView(bool isInFoodRush) => hiddenObjectsDuringFoodRush.ForEach(part => part.Active = !isInFoodRush);

    public override void ManageUpdate()
    {
        if (state == eState.Idle || sharkWanderSceneConfig.CurrentView is not { } scene)
        {
            return;
        }

        switch (state)
        {
            case eState.Init:
                // Must come before the new boost, as the later steps read this same object and
                // values of the last hunt could let them pass at once.
                Boost.ResetProgress();
                scene.LaunchBehaivor(TrialFarmSharkWanderView.eState.BOOST, force: true);
                Go(eState.CountDown, TRIAL_FOOD_RUSH_COUNT_DOWN);
                break;
            case eState.CountDown when Boost.BosstReadyProgress >= 1:
                PageManager?.RemovePopupPage(TRIAL_FOOD_RUSH_COUNT_DOWN);
                Go(eState.Running, TRIAL_FOOD_RUSH_RUNNING);
                break;
            // Both are needed: the food is complete when the last bubble has arrived, but the
            // counter may still be catching up.
            case eState.Running when Boost is { BoostBehaviorFoodProgress: >= 1, IsBoostUIDipslayFoodComplete: true }:
                // The blocker has been up since Init, through the count-down and the hunt.
                PageManager?.RemovePopupPage(TRIAL_FOOD_RUSH_RAYCAST_BLOCKER);
                PageManager?.RemovePopupPage(TRIAL_FOOD_RUSH_RUNNING);
                Go(eState.Result, TRIAL_FOOD_RUSH_RESULT);
                break;
            case eState.Result when Boost.IsBoostRewardDilivered:
                state = eState.Exit;
                break;
            // The ready progress stays at 1 during the hunt, so its fall shows that the sharks
            // have left it.
            case eState.Exit when Boost.BosstReadyProgress < 1:
                state = eState.Idle;
                ToogleUIView(false);
                break;
        }
    }

    protected override void OnStart() => RegisterUpdateScript();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (PageEnum page in new[] { TRIAL_FOOD_RUSH_RAYCAST_BLOCKER, TRIAL_FOOD_RUSH_COUNT_DOWN, TRIAL_FOOD_RUSH_RUNNING })
        {
            // The popups belong to the page manager and could outlive this view, leaving the
            // blocker over the page.
            PageManager?.RemovePopupPage(page);
        }
    }

    private void Go(eState next, PageEnum page)
    {
        state = next;
        Open(page);
    }

    private void Open(PageEnum page) => PageManager?.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
}
