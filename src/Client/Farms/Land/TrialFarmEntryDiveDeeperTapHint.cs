using Vantor;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>Shows the way to the next level for a moment, to players whom a quest or a list has led here.</summary>
public sealed class TrialFarmEntryDiveDeeperTapHint : Base
{
    private const string Removal = "remove";

    private bool isVisited;

    /// <summary>All of them must hold.</summary>
    public List<GameplayBusConditionData> ActiveGameplayBusCondtions { get; } = [];

    /// <summary>Knows whether the button leads to a dive.</summary>
    public TrialFarmlandLevelStateView LevelStateView { get; set; } = null!;

    public SceneObject Hint { get; set; } = null!;

    public float AvailableTime { get; set; } = 6;

    public bool IsHintAvailable { get; private set; }

    public override void ManageUpdate()
    {
        IGameplayInfo? info = GameplayBusManager.GameplayInfo;
        bool isDue = info is not null && ActiveGameplayBusCondtions.TrueForAll(condition => condition.Match(info));
        if (isDue && !isVisited)
        {
            // Where nobody can dive now, the finger doesn't wait for a later visit.
            isVisited = true;
            StartTimer(Removal, AvailableTime, RemoveHint);
        }
        else if (!isDue)
        {
            RemoveHint();
        }

        Show(isVisited && LevelStateView.CanDive);
    }

    protected override void OnStart()
    {
        Hint.Active = false;
        RegisterUpdateScript();
    }

    protected override void OnDisabled() => RemoveHint();

    private void Show(bool isShown)
    {
        if (IsHintAvailable != isShown)
        {
            IsHintAvailable = Hint.Active = isShown;
        }
    }

    private void RemoveHint()
    {
        if (isVisited)
        {
            isVisited = false;
            Show(false);
            StopTimer(Removal);
            facade.SetBusFlag(eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: false);
        }
    }
}
