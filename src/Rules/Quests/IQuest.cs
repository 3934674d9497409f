namespace ZOLT;

/// <summary>A quest as the counting rules see it.</summary>
public interface IQuest
{
    int QuestId { get; }

    /// <summary>The two parameters of the quest's row; what they mean depends on its type.</summary>
    string Param1 { get; }

    /// <inheritdoc cref="Param1"/>
    string Param2 { get; }

    int Progress { get; }

    /// <summary>What has been counted already.</summary>
    List<string> ProgressData { get; }

    void SetProgress(int progress);
}
