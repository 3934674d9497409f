using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A living quest over the record that the player keeps of it.</summary>
public abstract class QuestBase<TData>(TData data) : IQuest
    where TData : QuestData
{
    private ItemFactory? itemGenerator;

    /// <summary>The record that stands in the player's list; every change of the quest changes it.</summary>
    public TData Data { get; } = data;

    public int QuestId => Data.QuestId;

    public abstract string Param1 { get; }

    public abstract string Param2 { get; }

    public virtual int Progress => Data.Progress;

    public abstract int Total { get; }

    public List<string> ProgressData => Data.ProgressData;

    public bool IsNew => Data.IsNew;

    protected ItemFactory ItemGenerator =>
        itemGenerator ?? throw new InvalidOperationException($"Quest {QuestId} is not bound to the tables");

    public virtual void Init(GameConfigCollection gameConfigCollection) =>
        itemGenerator = gameConfigCollection.GetItemFactory();

    /// <summary>Counts one event; what it carries depends on the quest's type.</summary>
    public abstract void UpdateProgress(object? questEvent);

    public virtual bool CanClaim() => Progress >= Total;

    public abstract List<Item> GetRewards();

    /// <summary>A quest that has reached its total keeps it.</summary>
    public void SetProgress(int progress)
    {
        int total = Total;
        if (Data.Progress < total)
        {
            Data.Progress = Math.Clamp(progress, 0, total);
        }
    }
}
