/*
 * Lists a copy of the template for each portrait frame and previews the one picked. SetArg builds
 * the list and selects the frame now worn; later taps come through TryOn. The choice lives in
 * selectFrame alone until the confirm button runs EditAvatar, so leaving without it changes
 * nothing.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>All portrait frames; the player tries on those they own, and keeps one.</summary>
public sealed class AvatarEditPanel : PopupUIPanel
{
    private AvatarFrameItemView? selectFrame;

    public Template m_FrameTemplate { get; set; } = null!;

    public SceneObject m_FrameListAnchor { get; set; } = null!;

    public AvatarFrameView m_FramePreview { get; set; } = null!;

    public Label m_FrameName { get; set; } = null!;

    public Label m_FrameHint { get; set; } = null!;

    public PressWidget m_ConfirmButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        NewHints.Keep(this, NewHintType.AVATAR_FRAME_UNLOCK, false);
        facade.SendMessageCommand(NotiConst.OPEN_AVATAR_EDIT);
        m_FramePreview.SetOwn();
        foreach (PortraitFrameConfigItem row in DataManager.ConfigPortraitFrame.Elements)
        {
            AvatarFrameItemView item = m_FrameTemplate.Copy(m_FrameListAnchor).GetScript<AvatarFrameItemView>()!;
            item.SetData(row, TryOn);
            if (row.id == DataManager.AvatarData!.EquipedFrame)
            {
                // Goes straight to Select, because TryOn would also play the preview's animation
                // while the page is being filled.
                Select(item);
            }
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_ConfirmButton.AddButtonClickEvent(() =>
        {
            // With no frame selected, or the worn one still selected, confirming just closes the
            // page.
            if (IsValid && selectFrame?.FrameConfig.id is { } frame && frame != DataManager.AvatarData!.EquipedFrame)
            {
                GameActionManager.TryRunAction(new EditAvatar { frame = frame });
            }

            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        });
    }

    /// <summary>
    /// Reached only from frames the player owns; the item view answers taps on locked ones with a
    /// hint.
    /// </summary>
    private void TryOn(AvatarFrameItemView item)
    {
        if (item != selectFrame)
        {
            Select(item);
            m_FramePreview.SceneObject.GetScript<Animator>()?.SetTrigger("show");
        }
    }

    private void Select(AvatarFrameItemView item)
    {
        // The old mark is cleared before the new one is set, so at most one item is marked, even
        // if both are the same.
        selectFrame?.Select(false);
        selectFrame = item;
        item.Select(true);
        m_FramePreview.SetData(item.FrameConfig.id);
        m_FrameName.SetLocalization(item.FrameConfig.name_loc);
        m_FrameHint.SetLocalization(item.FrameConfig.hint_loc);
    }
}
