namespace ZOLT;

/// <summary>What the walk through the list of trials asks of its rows.</summary>
/// <param name="Duration">Seconds.</param>
public abstract record TriallevelItemViewCommandData(float Duration);

/// <summary>The line runs on from one row into the next.</summary>
public sealed record TriallevelItemViewCommandData_LineForwardAnim(float Duration, int LineExitDataIndex, int LineEnterDataIndex)
    : TriallevelItemViewCommandData(Duration);

public sealed record TriallevelItemViewCommandData_LevelCompleteAnim(float Duration, int DataIndex) : TriallevelItemViewCommandData(Duration);

public sealed record TriallevelItemViewCommandData_LevelUnlockAnim(float Duration, int DataIndex) : TriallevelItemViewCommandData(Duration);
