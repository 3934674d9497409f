using Vantor;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>Shows the way to the next level for a moment, to players whom a quest or a list has led here.</summary>
public sealed class TrialFarmEntryDiveDeeperTapHint : Base
{
    private const string Removal = "remove";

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
        bool isDue = info is not null && LevelStateView.CanDive && ActiveGameplayBusCondtions.TrueForAll(condition => condition.Match(info));
        if (isDue && !IsHintAvailable)
        {
            IsHintAvailable = Hint.Active = true;
            StartTimer(Removal, AvailableTime, RemoveHint);
        }
        else if (!isDue)
        {
            RemoveHint();
        }
    }

    protected override void OnStart()
    {
        Hint.Active = false;
        RegisterUpdateScript();
    }

    protected override void OnDisabled() => RemoveHint();

    private void RemoveHint()
    {
        if (IsHintAvailable)
        {
            IsHintAvailable = Hint.Active = false;
            StopTimer(Removal);
            facade.SetBusFlag(eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: false);
        }
    }
}
