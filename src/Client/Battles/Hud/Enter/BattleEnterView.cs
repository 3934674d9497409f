/*
 * Runs the opening of a duel as a chain of delayed calls. BattleStartCommand makes both leader
 * views and starts two timers from the same moment: Enter after 1 second and Exit after 4. Enter
 * slides the teams in and plays the player's leader skill, then the opponent's. Each of these
 * steps also sets off the power count half a second later.
 */
using Vantor;

namespace ZOLT;

/// <summary>The first seconds of a duel, where the settings ask for it: both teams slide in, and their leaders raise their power.</summary>
public sealed class BattleEnterView : View
{
    private const float TimeBeforePlayEnterAnim = 1;
    private const float TimeBeforePlayPowerAnim = 0.5f;
    private const float TimeOfLeaderSkillAnim = 1.5f;
    private const float TimeEnterAnim = 4;

    public Animator anim { get; set; } = null!;

    /// <summary>The player's, then the opponent's.</summary>
    public List<Template> leaderViewPrefabs { get; } = [];

    /// <inheritdoc cref="leaderViewPrefabs"/>
    public List<SceneObject> leaderViewHolders { get; } = [];

    private BattleEnterLeaderView[] leaderViews = [];

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleStartCommand)
        {
            Init();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        // Without a battle, or with the setting off, the view removes itself at creation.
        if (BattleManager.Service is not { Settings.DisplayBattleEnterView: true })
        {
            SceneObject.Destroy();
        }
    }

    private void Init()
    {
        leaderViews = [MakeLeaderView(Battle.BattleGroup.PLAYER), MakeLeaderView(Battle.BattleGroup.OPPONENT)];
        StartRoutine(DelayFunc(TimeBeforePlayEnterAnim, Enter));
        StartRoutine(DelayFunc(TimeEnterAnim, Exit));
    }

    private BattleEnterLeaderView MakeLeaderView(Battle.BattleGroup group)
    {
        // The group's number is the index in both lists, so their order must match the enum's.
        BattleEnterLeaderView view = leaderViewPrefabs[(int)group].Copy<BattleEnterLeaderView>(leaderViewHolders[(int)group]);
        view.Init(BattleManager.Service!.Data.GetSharks(group));
        return view;
    }

    private void Enter()
    {
        anim.SetTrigger("MoveIn");
        AudioManager.Play("ZOLTUIBattleGetReadyOs");
        PlaySkillAnim(Battle.BattleGroup.PLAYER, "MySkill");
        // The opponent's turn waits 1.5 seconds if the player's leader has a skill, otherwise 0,
        // so no gap is left for a skill that is not there.
        StartRoutine(DelayFunc(GetLeaderAnimTime(Battle.BattleGroup.PLAYER), () => PlaySkillAnim(Battle.BattleGroup.OPPONENT, "OpponentSkill")));
    }

    private void PlaySkillAnim(Battle.BattleGroup group, string trigger)
    {
        if (GetLeaderAnimTime(group) > 0)
        {
            anim.SetTrigger(trigger);
        }

        // Runs for a leader without a skill too, and reaches both views each time. The second call
        // leaves the running total alone but asks the cards to animate again.
        StartRoutine(DelayFunc(TimeBeforePlayPowerAnim, () => Array.ForEach(leaderViews, static view => view.PlayPowerAnimation())));
    }

    private float GetLeaderAnimTime(Battle.BattleGroup group) =>
        BattleManager.Service!.Data.GetLeaderInfo(group).LeaderSkill is null ? 0 : TimeOfLeaderSkillAnim;

    private void Exit()
    {
        anim.SetTrigger("MoveOut");
        Array.ForEach(leaderViews, static view => view.Enabled = false);
    }
}
