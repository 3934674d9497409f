namespace ZOLT;

/// <summary>What an activity means for the shark that is at it.</summary>
public sealed class FishDataState
{
    /// <summary>One state for each activity, by its number.</summary>
    private static readonly FishDataState[] States =
    [
        new(FishData.Activity.NONE, Type.FREE, forBaby: true),
        new(FishData.Activity.SWIM, Type.FREE, forBaby: true),
        new(FishData.Activity.BATTLE, Type.FORCE),
        new(FishData.Activity.TRAIN, Type.TASK),
        new(FishData.Activity.BREED, Type.TASK),
        new(FishData.Activity.LEND, Type.FORCE),
        new(FishData.Activity.MAP_EVENT, Type.TASK),
    ];

    private readonly Type type;

    private FishDataState(FishData.Activity activity, Type type, bool forBaby = false)
    {
        Activity = activity;
        this.type = type;
        ForBaby = forBaby;
    }

    /// <summary>How firmly an activity holds a shark.</summary>
    public enum Type
    {
        NONE = 0,
        FREE = 1,
        TASK = 2,
        FORCE = 3,
    }

    public FishData.Activity Activity { get; }

    /// <summary>Sharks that are not adult may do it too.</summary>
    public bool ForBaby { get; }

    public static FishDataState Of(FishData.Activity activity) => States[(int)activity];

    public bool CanBeBusy() => type == Type.TASK;

    /// <summary>Whether a shark may leave this activity for another.</summary>
    public bool CanSwitch(FishDataState target) => type == Type.NONE || target.type == Type.NONE || type < target.type;
}
