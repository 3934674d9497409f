using Vantor;

namespace ZOLT;

/// <summary>A page for a list of members. It begins empty, and nothing fills it: a clan's details list its members.</summary>
public sealed class ClubMemberPanel : PopupUIPanel
{
    /// <summary>Holds the rows.</summary>
    public SceneObject listObj { get; set; } = null!;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        AudioManager.Play("ZOLTUIHorizontalCloseOs");
        base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }

    protected override void OnStart()
    {
        base.OnStart();
        BasicFunc.ClearChildren(listObj);
    }
}
