/*
 * Sorts a land into one of three states, still cooling down, ready to go deeper or at its last
 * level, and shows the objects that belong to it. InitState reads the state from the farm and the
 * cost rules, and turns a cool-down's amounts into seconds. ManageUpdate counts these seconds on
 * between the readings and calls InitState again when they are up. Init has to name the section
 * first; until then messages are ignored and the update has nothing to count.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Shows what a land brings, how deep it has been explored, and when its divers will have caught enough to go deeper.</summary>
public sealed class TrialFarmlandLevelStateView : View
{
    private string sectionID = "";
    /// <summary>
    /// Seconds that the whole cost takes at the present rate; infinite when the land makes nothing.
    /// </summary>
    private float fullTime;
    /// <summary>
    /// Seconds of fullTime already worked off: set by InitState, then moved on by each update.
    /// </summary>
    private float passedTime;
    /// <summary>
    /// Set by Init and used up by the next update, so the greeting plays once for each Init, not
    /// for each message.
    /// </summary>
    private bool shouldShowSpeedAnimation;

    public enum eState
    {
        /// <summary>
        /// Holds only until the first InitState, which always picks one of the others.
        /// </summary>
        Null = 0,

        /// <summary>The land still has to make something.</summary>
        CoolDown = 1,

        Upgradable = 2,
        MaxLevel = 3,
    }

    public List<SceneObject> coolDownViews { get; } = [];

    public List<SceneObject> upgradableViews { get; } = [];

    public List<SceneObject> maxLevelViews { get; } = [];

    /// <summary>Show once somebody has dived here.</summary>
    public List<SceneObject> exploredViews { get; } = [];

    /// <summary>Show until then.</summary>
    public List<SceneObject> unexploredViews { get; } = [];

    public ITextWidget depthView { get; set; } = null!;

    /// <summary>What the land's family brings in an hour.</summary>
    public ITextWidget speedView { get; set; } = null!;

    public TrialFarmProduceSpeedView diverSpeedView { get; set; } = null!;

    public TrialFarmlandOrderView orderView { get; set; } = null!;

    /// <summary>Greets the player with what the land brings, by its trigger "ShowSpeed".</summary>
    public Animator? animator { get; set; }

    public ITextWidget tTime { get; set; } = null!;

    public WaterBar? progressBar { get; set; }

    public eState State { get; private set; }

    private static TrialFarmProxy Farm => DataManager.TrialFarm!;

    public void Init(string section)
    {
        (sectionID, shouldShowSpeedAnimation) = (section, true);
        InitState();
        orderView.Init(section);
    }

    public override void OnMessage(IMessage message)
    {
        if (sectionID.Length > 0)
        {
            InitState();
        }
    }

    public override void ManageUpdate()
    {
        if (shouldShowSpeedAnimation)
        {
            shouldShowSpeedAnimation = false;
            animator?.SetTrigger("ShowSpeed");
        }

        if (State != eState.CoolDown)
        {
            return;
        }

        // An infinite fullTime is never reached, so a land that makes nothing is read again only
        // through Init or a message.
        if (passedTime >= fullTime)
        {
            // The server's clock has the last word: it counts whole seconds.
            InitState();
            return;
        }

        passedTime += Engine.Time.RealFrameTime;
        // Passed time over an infinite fullTime is 0, so the bar stays empty for a land that makes
        // nothing, and the text below is left blank.
        progressBar?.Show(passedTime / fullTime);
        tTime.SetRawText(float.IsFinite(fullTime)
            ? LumentaLocalization.TryGet("FARM_DEEPER_IN", ("TIME", TimeManager.GetTimeStr((long)MathF.Max(0, fullTime - passedTime))))
            : "");
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FARM_LEVEL_PROGRESS_UPDATE);
        base.OnCreated();
    }

    protected override void OnStart() => RegisterUpdateScript();

    private void InitState()
    {
        (int level, int levels) = (Farm.GetLandLevel(sectionID), Farm.GetLevelAmount(sectionID));
        UnlockTrialFarmLevelCostSpecification costs = new(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime);
        // The last level is tested first, so the cost rules are not asked about a land that has no
        // deeper level: level 3 of 3 is MaxLevel whatever has been caught.
        State = level >= levels ? eState.MaxLevel : costs.IsSatisfiedBy(sectionID) ? eState.Upgradable : eState.CoolDown;
        // Amounts become seconds by dividing by the rate. A cost of 600 at 2 a second gives a
        // fullTime of 300; if 150 is already there, passedTime starts at 75 and the bar at a
        // quarter.
        if (State == eState.CoolDown && costs.GetFullCost(sectionID) is { } cost)
        {
            // A land that makes nothing never gets there.
            float rate = Farm.GetGenerateRatePerSecond(sectionID, level);
            (fullTime, passedTime) = rate > 0 ? (cost.amount / rate, costs.GetProgress(sectionID, cost.id) / rate) : (float.PositiveInfinity, 0);
        }

        coolDownViews.ForEach(view => view.Active = State == eState.CoolDown);
        upgradableViews.ForEach(view => view.Active = State == eState.Upgradable);
        maxLevelViews.ForEach(view => view.Active = State == eState.MaxLevel);
        // These two groups follow the level alone, so they are shown next to any of the three
        // states.
        exploredViews.ForEach(view => view.Active = level > 0);
        unexploredViews.ForEach(view => view.Active = level == 0);

        depthView.SetRawText(level > 0
            ? LumentaLocalization.TryGet("FARM_DIVERS_AT", ("DEPTH", LumentaLocalization.TryGet($"LANDMARK_LEVEL{level}")), ("ALL", levels))
            : LumentaLocalization.TryGet("FARM_DIVERS_WOULD"));
        diverSpeedView.Init(sectionID);
        string area = FarmLand.AreaOf(sectionID);
        // A family that does not produce yet is written as 0, and its speed is not asked for.
        speedView.SetRawText(FarmLand.PerHour(DataManager.FamilyFarm!.IsAreaProducing(area) ? DataManager.FamilyFarm.GetProduceSpeed(area) : 0));
    }
}
