using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A frame to choose, or its imprint while the player has not earned it.</summary>
public sealed class AvatarFrameItemView : Base
{
    public ClickArea m_Button { get; set; } = null!;

    public Panel m_FrameBG { get; set; } = null!;

    /// <summary>The imprint.</summary>
    public IconView m_Frame { get; set; } = null!;

    /// <summary>The player in the frame, once it is earned.</summary>
    public AvatarFrameView Portrait { get; set; } = null!;

    public SceneObject m_Lock { get; set; } = null!;

    public SceneObject m_Select { get; set; } = null!;

    [NotAuthored]
    public PortraitFrameConfigItem FrameConfig { get; private set; } = null!;

    public void Select(bool selected) => m_Select.Active = selected;

    /// <param name="onClick">Hears of clicks on a frame that the player owns.</param>
    public void SetData(PortraitFrameConfigItem row, Action<AvatarFrameItemView> onClick)
    {
        FrameConfig = row;
        m_Frame.Icon = "frame-" + row.icon_path;
        m_Lock.Active = m_Frame.SceneObject.Active = !DataManager.AvatarData!.OwnFrame(row.id);
        Portrait.SceneObject.Active = !m_Lock.Active;
        if (!m_Lock.Active)
        {
            Portrait.SetPlayer(DataManager.ProfileId, row.id);
            m_Button.Clicked += () => onClick(this);
            return;
        }

        m_FrameBG.Skin = Skin.Imprint;
        (m_Frame.Grey, m_Frame.Alpha) = (.85f, .55f);
        m_Button.Clicked += () => facade.ShowHint("PROFILE_ACCESSORY_SELECT_ERROR");
    }
}
