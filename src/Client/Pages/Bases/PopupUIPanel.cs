namespace ZOLT;

/// <summary>A pop-up. Its back buttons close it.</summary>
public abstract class PopupUIPanel : UIBase
{
    /// <summary>Closes the pop-up. It goes at once, whatever way is asked for.</summary>
    public virtual void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && Page is { } handle)
        {
            PageManager?.RemovePopupPage(handle);
        }
    }

    public sealed override void Leave() => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
}
