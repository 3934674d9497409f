using ZOLT.Client;
using ZOLT.GameAction.Tutorial;

namespace ZOLT;

/// <summary>Leads new players: runs the first script that they have not finished, one action after the other.</summary>
/// <remarks>
/// It looks again whenever the gameplay bus reports a change of the player's situation. Only finished scripts are stored: who
/// quits in the middle begins the script anew, so its actions say themselves when they have nothing left to do.
/// </remarks>
[ManagerKey(ManagerName.Tutorial)]
public sealed class TutorialManager : Manager
{
    private const string Listener = "TutorialTrigger";

    private bool isTutorialTriggered;
    private string? initializeProfileMark;
    private TutorialScriptSource? source;

    /// <summary>Null while no script runs.</summary>
    public TutorialScriptData? CurrentTutorialScript { get; private set; }

    /// <summary>Whether a lesson is under way. A script of a player whose tutorial has been switched off never ends.</summary>
    public bool IsTeaching => CurrentTutorialScript is not null && Status.IsTutorialActive();

    /// <summary>Index of the next action of the current script.</summary>
    public int CurrentActionStep { get; private set; }

    /// <summary>Grows with every step that is taken, and when a lesson ends: whoever waited meanwhile can tell that he is late.</summary>
    public int Progress { get; private set; }

    /// <summary>While this holds, the player has left the way of the current script, which then begins anew. Null while it cannot be left.</summary>
    [NotAuthored]
    public GameplayBusConditionData? Astray { get; set; }

    /// <summary>What conditions are asked about.</summary>
    public IGameplayInfo ConsoleInfo => GameplayBusManager.GameplayInfo;

    /// <summary>For developers: lessons paint the places where they take touches.</summary>
    public bool ShowHotArea { get; set; }

    /// <summary>Names the collection of lessons that this player gets.</summary>
    public string TrackedVersion => $"{Lessons.Id}_{Lessons.Version}";

    private TutorialScriptCollectionData Lessons => (source ??= new TutorialScriptSource(ConsoleInfo)).Collection;

    private TutorialStatusProxy Status => ConsoleInfo.PlayerData.GetTutorialStatus();

    /// <summary>A missing condition neither passes nor blocks.</summary>
    public bool IsConditionPass(GameplayBusConditionData? condition) => condition?.Match(ConsoleInfo) == true;

    /// <inheritdoc cref="IsConditionPass"/>
    public bool IsConditionBlock(GameplayBusConditionData? condition) => condition?.Match(ConsoleInfo) == false;

    /// <summary>Whether the step has nothing left to do.</summary>
    public bool IsSkipped(TutorialActionData action) => action.SkipConditions.Count > 0 && !action.SkipConditions.Exists(IsConditionBlock);

    /// <summary>The player has left the way of the lesson. Its page goes, and it begins anew as after a new start.</summary>
    public void BeginAgain()
    {
        Engine.Log.Info($"Tutorial {CurrentTutorialScript?.Id}: left");
        Leave();
        PageManager?.RemoveAllTutorialPages();
    }

    public override void Init()
    {
        Restart();
        GameplayBusManager.AddGameplayListener(Listener, () => isTutorialTriggered = true);
        initializeProfileMark = DataManager.ProfileId;
    }

    public override void Restart()
    {
        source = null;
        isTutorialTriggered = false;
        initializeProfileMark = null;
        Leave();
    }

    public override void ManageLateUpdate()
    {
        if (isTutorialTriggered && initializeProfileMark is not null && initializeProfileMark == DataManager.ProfileId)
        {
            isTutorialTriggered = false;
            TutorialTrigger();
        }
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    /// <summary>Goes as far as the player's situation allows.</summary>
    private void TutorialTrigger()
    {
        while (Status.IsTutorialActive() && (CurrentTutorialScript is null ? ChooseScript() : TakeStep()))
        {
        }
    }

    /// <summary>Enters the first script that is open to the player; false when there is none.</summary>
    private bool ChooseScript()
    {
        foreach (TutorialScriptData script in Lessons.Scripts.Where(script => !Status.IsTutorialComplete(script.Id)))
        {
            if (IsSkipped(script))
            {
                return RunFinishTutorialAction(script);
            }

            if (!script.Conditions.Exists(IsConditionBlock))
            {
                Enter(script);
                return true;
            }
        }

        return false;
    }

    private bool IsSkipped(TutorialScriptData script) => script.SkipConditions.Count > 0 && script.SkipConditionType switch
    {
        TutorialScriptData.eSkipConditionType.AND => !script.SkipConditions.Exists(IsConditionBlock),
        TutorialScriptData.eSkipConditionType.OR => script.SkipConditions.Exists(IsConditionPass),
        _ => false,
    };

    /// <summary>Runs or passes over the next action; false when it has to wait.</summary>
    private bool TakeStep()
    {
        TutorialScriptData script = CurrentTutorialScript!;
        if (CurrentActionStep >= script.Actions.Count)
        {
            Leave();
            return RunFinishTutorialAction(script);
        }

        TutorialActionData action = script.Actions[CurrentActionStep];
        if (IsSkipped(action))
        {
            CurrentActionStep++;
            return true;
        }

        if (action.Conditions.Exists(IsConditionBlock))
        {
            return LeaveIfAstray();
        }

        // An action that fails is not tried again: the next change of the situation goes on with the one after it.
        string step = $"{CurrentActionStep}_{action.GetType().Name["TutorialActionData_".Length..]}";
        Engine.Log.Info($"Tutorial {script.Id}: {step}");
        CurrentActionStep++;
        Progress++;
        if (!Engine.Guard.Run(action, a => a.Excute(ConsoleInfo, this)))
        {
            return false;
        }

        ClientTracker.Send(new ClientTracker_TUTORIAL_ACTION
        {
            tutorial_script = script.Id,
            tutorial_action = step,
            tutorial_version = TrackedVersion,
            script_version = script.Version,
            action_version = action.Version,
        });
        return true;
    }

    private bool LeaveIfAstray()
    {
        bool isAstray = IsConditionPass(Astray);
        if (isAstray)
        {
            BeginAgain();
        }

        return isAstray;
    }

    private void Enter(TutorialScriptData script)
    {
        CurrentTutorialScript = script;
        CurrentActionStep = 0;
        ClientTracker.Send(new ClientTracker_TUTORIAL_SCRIPT_START
        {
            tutorial_script = script.Id, tutorial_version = TrackedVersion, script_version = script.Version,
        });
        PushMode(script, isFinished: false);
    }

    private void PushMode(TutorialScriptData script, bool isFinished) => Qeltra.PushCustomPlayerModeEvent(
        Qeltra.PlayingMode.Tutorial, isFinished ? 1 : 0, $"{Lessons.Id}{Lessons.Version}_{script.Id}_{script.Version}");

    /// <summary>Records a script as finished. False when that was refused: it would be chosen again at once, without end.</summary>
    private bool RunFinishTutorialAction(TutorialScriptData script)
    {
        GameActionManager.TryRunAction(new FinishTutorial
        {
            scriptId = script.Id,
            scriptVersion = script.Version,
            collectionId = Lessons.Id + Lessons.Version,
        });
        if (!Status.IsTutorialComplete(script.Id))
        {
            return false;
        }

        if (script == Lessons.ScriptForTrackerMilestone)
        {
            PluginManager.TrackEvent("tutorial_completion");
        }

        PushMode(script, isFinished: true);
        return true;
    }

    private void Leave()
    {
        CurrentTutorialScript = null;
        CurrentActionStep = 0;
        Progress++;
        Astray = null;
        TutorialBattleSettings.Of(this).Restore();
    }
}
