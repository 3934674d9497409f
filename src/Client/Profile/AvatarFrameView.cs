using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A player's portrait in its frame: the script of "pages/Avatars/Avatar", which fits any square.</summary>
public sealed class AvatarFrameView : Base
{
    private static readonly string[] Faces = ["reef", "tiger", "lemon", "mako", "bull", "whale", "goblin", "ember", "night"];

    public IconView m_Frame { get; set; } = null!;

    public IconView m_Face { get; set; } = null!;

    /// <summary>Shows the player who is logged in, and follows their choice of a frame.</summary>
    public bool IsOwn { get; set; }

    /// <summary>Shows a player. The face goes with the profile, so it is the same wherever they are seen.</summary>
    public void SetPlayer(string? profileId, int frameId = 0) => Show(FaceOf(profileId), frameId);

    /// <summary>Changes the frame; an id that no frame has leaves the plain rim.</summary>
    public void SetData(int frameId) =>
        m_Frame.Icon = DataManager.GameConfigCollection?.GetPortraitFrameConfig().Get(frameId) is { } row ? "frame-" + row.icon_path : "";

    public void SetData(AvatarItem item) => SetData(int.Parse(item.AvatarID));

    /// <summary>Shows the player who is logged in, as they look now.</summary>
    public void SetOwn() => SetPlayer(DataManager.ProfileId, DataManager.AvatarData?.EquipedFrame ?? 0);

    /// <summary>Shows whom the player fights.</summary>
    public void SetOpponent() => SetOpponent(BattleManager.Service?.Log.OpponentName, BattleManager.CurrentMatch?.Opponent.AvatarEquipedFrame ?? 0);

    /// <summary>Shows somebody beside the player, so never with the player's face. Made-up opponents share their ids: their names choose it.</summary>
    public void SetOpponent(string? name, int frameId)
    {
        int face = FaceOf(name);
        Show(face == FaceOf(DataManager.ProfileId) ? face + 1 : face, frameId);
    }

    protected override void OnStart()
    {
        if (IsOwn)
        {
            StartTimer(nameof(SetOwn), 0.2f, SetOwn, 0.2f);
            SetOwn();
        }
    }

    private static int FaceOf(string? id) => BasicFunc.Hash(id ?? "") % Faces.Length;

    private void Show(int face, int frameId)
    {
        m_Face.Icon = $"shark-{Faces[face % Faces.Length]}-round";
        SetData(frameId);
    }
}
