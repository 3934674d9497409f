using Vantor;

namespace ZOLT;

/// <summary>The page of <see cref="StandInReferrals"/>: the player copies their own invitation, or pastes that of a friend.</summary>
public sealed class InvitationPanel : PopupUIPanel
{
    private Param param = null!;

    public PressWidget Copy { get; set; } = null!;

    public PressWidget Paste { get; set; } = null!;

    public override void SetArg(object? argObj) => param = Need<Param>(argObj);

    protected override void OnStart()
    {
        base.OnStart();
        Copy.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                Engine.Platform.Window.Clipboard = param.Link;
                facade.ShowHint("FRIENDS_LINK_COPIED");
                CloseSelf();
                param.Copied();
            }
        });
        Paste.AddButtonClickEvent(() =>
        {
            if (IsValid && param.Open(Engine.Platform.Window.Clipboard))
            {
                CloseSelf();
            }
            else
            {
                facade.ShowHint("FRIENDS_NO_LINK");
            }
        });
    }

    /// <param name="Open">Follows a pasted text, and says whether it is an invitation.</param>
    public sealed record Param(string Link, Action Copied, Func<string, bool> Open)
    {
        public override string ToString() => nameof(Param);
    }
}
