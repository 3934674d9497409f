using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A page that waits for its moment. It is meant for whoever was playing when it was queued.</summary>
public sealed record ScheduledPageInfo(
    ScheduledPageInfo.Type type, PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj,
    PopUpLayer layer)
{
    private readonly string? player = DataManager.ProfileId;

    public enum Type
    {
        /// <summary>Opens as a full page.</summary>
        TRANS,
        POPUP,
    }

    /// <summary>False once another player has come, or the scene has ended to which the argument belongs.</summary>
    public bool IsCurrent => player == DataManager.ProfileId && (argObj is not Script part || part.Alive());
}
