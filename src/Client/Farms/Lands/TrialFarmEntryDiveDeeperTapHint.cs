using Vantor;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>Shows the way to the next level for a moment, to players whom a quest or a list has led here.</summary>
public sealed class TrialFarmEntryDiveDeeperTapHint : Base
{
    /// <summary>All of them must hold.</summary>
    public List<GameplayBusConditionData> ActiveGameplayBusCondtions { get; } = [];

    public SceneObject Hint { get; set; } = null!;

    public float AvailableTime { get; set; } = 6;

    public bool IsHintAvailable { get; private set; }

    public override void ManageUpdate()
    {
        if (GameplayBusManager.GameplayInfo is not { } info || !ActiveGameplayBusCondtions.TrueForAll(condition => condition.Match(info)))
        {
            RemoveHint();
        }
        else if (!IsHintAvailable)
        {
            IsHintAvailable = Hint.Active = true;
            StartTimer(nameof(RemoveHint), AvailableTime, RemoveHint);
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
            StopTimer(nameof(RemoveHint));
            facade.SetBusFlag(eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: false);
        }
    }
}
