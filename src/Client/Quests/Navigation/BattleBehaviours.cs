using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>To the duels with other players.</summary>
/// <param name="call">Knows the managers.</param>
/// <param name="scenes">The globe.</param>
/// <param name="hint">Points at what is to be done there.</param>
public sealed class GoToPVPBehaviour(Base call, List<SceneType> scenes, PageEnum hint = PageEnum.ARENA_BATTLE_HINT) : Behaviour(call, scenes)
{
    public override string? DescribeObstacle() => DescribeMissingArena();

    /// <remarks>An adventure to which the globe would turn first covers the duels with its sheet.</remarks>
    public override void Go()
    {
        Call.ArenaManager.BufferedFocusData = null;
        base.Go();
    }

    protected override void DoGo()
    {
        FeaturePages.PopUp(hint, PageAnimationType.SHOW_WITHOUT_ANIM);
        RemoveQuestPage();
    }
}

/// <summary>To the next level of the trials, whose team can be changed there.</summary>
public sealed class EditTeamBehaviour(Base call) : Behaviour(call, [SceneType.Trial])
{
    protected override void DoGo()
    {
        if (Call.TrialManager.GetNextLevel() is not { } level)
        {
            ShowCannotGoHint();
            return;
        }

        RemoveQuestPage();
        Call.facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(level.Section));
    }
}

/// <summary>To a section of the trials: the next one to fight for, or the land that a quest names.</summary>
/// <param name="call">Knows the managers.</param>
/// <param name="scenes">The world of the trials.</param>
/// <param name="areaID">The land; null for the next fight.</param>
public sealed class GoToTrialSectionBehaviour(Base call, List<SceneType> scenes, int? areaID = null) : Behaviour(call, scenes)
{
    protected override void DoGo()
    {
        RemoveQuestPage();
        GoPlan.ScheduleGoToTrial(areaID is { } area ? DataManager.TrialFarm!.GetSectionIDWithAreaID(area) : Call.TrialManager.GetNextLevel()?.Section);
        Call.facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: true);
    }
}

/// <summary>To a map event.</summary>
/// <param name="call">Knows the managers.</param>
/// <param name="scenes">The globe.</param>
/// <param name="type">The number of its type; anything else leaves the choice open.</param>
/// <param name="onlyJoinable">Passes over those that the player has to wait for.</param>
public sealed class GoToArenaEventBehaviour(Base call, List<SceneType> scenes, string type, bool onlyJoinable) : Behaviour(call, scenes)
{
    public override string? DescribeObstacle() => DescribeMissingArena();

    protected override void DoGo()
    {
        RemoveQuestPage();
        long now = TimeUtil.ServerTime;
        bool isAny = !int.TryParse(type, out int wanted);
        MapEventInstance? found = DataManager.MapEvent!.GetWithCondition(one =>
            (onlyJoinable ? one.CanJoin(now) : !one.IsCoolDown(now)) && (isAny || (int)one.EventType == wanted));
        if (found?.Point is not { } point)
        {
            return;
        }

        // A globe that shows already has looked for where to turn first, and doesn't look again.
        ArenaWorldFocusData focus = new(ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot);
        if (Call.Engine.Objects.FindScript<ArenaMapPanel>() is { HasFocused: true })
        {
            Call.facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, focus);
        }
        else
        {
            Call.ArenaManager.BufferedFocusData = focus;
        }
    }
}
