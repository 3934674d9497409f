namespace ZOLT;

/// <summary>A full page. Its back buttons lead to the page below.</summary>
public abstract class UIPanel : UIBase
{
    public virtual void Back()
    {
        if (IsValid)
        {
            PageManager?.back();
        }
    }

    public sealed override void Leave() => Back();
}
