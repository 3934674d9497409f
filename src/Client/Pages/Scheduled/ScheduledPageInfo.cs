namespace ZOLT;

/// <summary>A page that waits for its moment.</summary>
public sealed record ScheduledPageInfo(
    ScheduledPageInfo.Type type, PageEnum page, ScheduledPageConditions conditions, PageAnimationType animType, object? argObj,
    PopUpLayer layer)
{
    public enum Type
    {
        /// <summary>Opens as a full page.</summary>
        TRANS,
        POPUP,
    }
}
