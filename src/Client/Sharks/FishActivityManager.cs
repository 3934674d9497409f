using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells pages what keeps a shark busy, and offers not to wait for it.</summary>
[ManagerKey(ManagerName.FishActivityManager)]
public sealed class FishActivityManager : Manager
{
    /// <summary>Null for a shark that is free or not the player's.</summary>
    public static FishActivity? CreateActivity(string fishId) =>
        DataManager.Fishes!.Get(fishId) is { } fish && fish.IsBusy() ? FishActivity.Of(fish.CurrentActivity()) : null;

    public FishActivityData? GetActivityData(string fishId) => CreateActivity(fishId)?.GetActivityData(fishId);

    public string? GetActivityIcon(string fishId) => CreateActivity(fishId)?.GetActivityIcon(fishId);

    /// <summary>Asks the player whether to pay for a busy shark to be free, or says why that can't be.</summary>
    /// <param name="fishId">The shark.</param>
    /// <param name="callback">Called once the shark is free.</param>
    /// <param name="title">Another title than usual.</param>
    /// <param name="content">Other words than usual.</param>
    public void SkipActivityWithAlert(string fishId, Action? callback = null, string? title = null, string? content = null)
    {
        if (GetActivityData(fishId) is not { } data)
        {
            return;
        }

        if (!data.CanSkip)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, FishActivity.Of(data.Activity).GetActivityDescription(fishId));
            return;
        }

        PageManager?.PopUpPage(PageEnum.BASIC_SKIP_TIME, single: true, arg: new SkipTimePanelParam(
            string.IsNullOrEmpty(title) ? LumentaLocalization.TryGet("SHARK_BUSY_TITLE") : title,
            string.IsNullOrEmpty(content) ? data.Description : content,
            data,
            () => SkipActivity(fishId, callback)));
    }

    /// <returns>Whether the shark is free now.</returns>
    public bool SkipActivity(string fishId, Action? callback = null)
    {
        bool isFree = CreateActivity(fishId)?.Skip(fishId) ?? DataManager.Fishes!.Get(fishId) is not null;
        if (isFree)
        {
            callback?.Invoke();
        }

        return isFree;
    }
}
