namespace ZOLT;

/// <summary>Opens a page on a tap.</summary>
/// <param name="isPopupUI">False opens it as a full page.</param>
public abstract class BuildingBehaviour_CallUI(PageEnum page, PageAnimationType pageAnimation, bool isPopupUI) : BuildingBehaviourBase
{
    public sealed override bool OnVisualSelected()
    {
        if (!CanShow())
        {
            return true;
        }

        CallUI();
        return false;
    }

    /// <summary>Whether the page has anything to show now.</summary>
    protected virtual bool CanShow() => true;

    protected virtual void CallUI()
    {
        OnUICall_Prepare();
        SimpleObject<string?> argument = new(Id);
        if (isPopupUI)
        {
            FeaturePages.PopUp(page, pageAnimation, argument);
        }
        else
        {
            FeaturePages.Transfer(page, pageAnimation, argument);
        }
    }

    protected virtual void OnUICall_Prepare()
    {
    }
}
