/*
 * Presents one portrait frame on a popup page. ShowAvatarUnlock passes the item's id as the page's
 * argument; SetArg turns it into the number of the frame, fills portrait and name, and keeps the
 * number for the buttons. Either button goes through PutOn, which runs an EditAvatar action with
 * that number and closes the page.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A new portrait frame. Both buttons put it on; one goes on to all frames.</summary>
public sealed class AvatarUnlockView : PopupUIPanel
{
    private int frame;

    public AvatarFrameView m_FrameView { get; set; } = null!;

    public Label m_FrameName { get; set; } = null!;

    public PressWidget m_OkButton { get; set; } = null!;

    public PressWidget m_EditButton { get; set; } = null!;

    public static void ShowAvatarUnlock(string itemId) =>
        FeaturePages.PopUp(PageEnum.AVATAR_UNLOCK, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(itemId));

    /// <summary>Takes the id of the frame's item.</summary>
    public override void SetArg(object? argObj)
    {
        string id = Need<string>(argObj);
        // An id whose item is not an AvatarItem throws here, before the portrait, the name or the
        // kept number change.
        AvatarItem item = DataManager.ItemGenerator.SpawnItem(id, 1) as AvatarItem ?? throw new ArgumentException($"{id} is no frame", nameof(argObj));
        frame = int.Parse(item.AvatarID);
        m_FrameView.SetPlayer(DataManager.ProfileId, frame);
        // The frame must have a row in ConfigPortraitFrame, as name_loc is read from it without a
        // null check.
        m_FrameName.SetLocalization(DataManager.ConfigPortraitFrame.Get(frame)!.name_loc);
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_OkButton.AddButtonClickEvent(PutOn);
        m_EditButton.AddButtonClickEvent(() =>
        {
            // The order matters: the frame is put on first, and the edit page opens afterwards.
            PutOn();
            FeaturePages.PopUp(PageEnum.AVATAR_EDIT, PageAnimationType.SHOW_WITHOUT_ANIM);
        });
    }

    private void PutOn()
    {
        if (IsValid)
        {
            GameActionManager.TryRunAction(new EditAvatar { frame = frame });
            CloseSelf();
        }
    }
}
