using Dorvane.BaseGame.Core.Actions;

namespace ZOLT;

/// <summary>What a busy shark is at, for pages that show how long it takes.</summary>
/// <param name="LeftTime">Seconds left at the moment of asking.</param>
/// <param name="NeedTime">Seconds that all of it takes.</param>
/// <param name="Cost">What ending it now costs.</param>
public sealed record FishActivityData(
    FishData.Activity Activity, bool CanSkip, string Description, Func<int> LeftTime, int NeedTime, Func<Item> Cost);

/// <summary>Text keys for one kind of activity.</summary>
/// <param name="Busy">What the shark does.</param>
/// <param name="Finished">It has done it.</param>
/// <param name="Skip">Offers to end the wait.</param>
/// <param name="CannotSkip">The wait has not begun.</param>
public sealed record FishActivityTexts(string Busy, string Finished, string Skip, string CannotSkip);

/// <summary>One kind of activity that keeps sharks busy.</summary>
/// <param name="texts">What the player reads of it.</param>
public abstract class FishActivity(FishActivityTexts texts)
{
    private static readonly Dictionary<FishData.Activity, FishActivity> Kinds = new()
    {
        [FishData.Activity.BREED] = new FishActivityBreeding(),
        [FishData.Activity.TRAIN] = new FishActivityTraining(),
        [FishData.Activity.MAP_EVENT] = new FishActivityMapEvent(),
    };

    /// <exception cref="ArgumentException">Nobody waits for an activity of this kind.</exception>
    public static FishActivity Of(FishData.Activity activity) =>
        Kinds.GetValueOrDefault(activity) ?? throw new ArgumentException("Wrong exception to skip:" + activity);

    public virtual string GetActivityDescription(string fishId) => LumentaLocalization.TryGet(texts.Busy);

    public string GetActivityFinishDescription() => LumentaLocalization.TryGet(texts.Finished);

    public string GetActivitySkipDescription() => LumentaLocalization.TryGet(texts.Skip);

    public string GetActivityCannotSkipDescription() => LumentaLocalization.TryGet(texts.CannotSkip);

    /// <summary>Null when the shark is not at it.</summary>
    public abstract FishActivityData? GetActivityData(string fishId);

    public abstract Notification.Type GetNotificationStyle();

    public abstract string GetActivityIcon(string fishId);

    /// <summary>Pays for the shark to be free at once.</summary>
    /// <returns>False when the rules or the player's purse don't allow it.</returns>
    public abstract bool Skip(string fishId);

    protected static bool Run(BaseAction action) =>
        AppFacade.Instance.GameActions.TryRunAction(action);
}
