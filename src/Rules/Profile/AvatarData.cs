using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The portrait frames a player owns and the one shown.</summary>
[SerializableDataClass("AvatarData")]
public sealed class AvatarData : GameData
{
    /// <summary>In the order in which they were unlocked, each once.</summary>
    [SerializableDataField("owned_frames")]
    public List<int> ownedFrames = [];

    /// <summary>0 is the plain frame, which everybody may show.</summary>
    [SerializableDataField("equiped_frame")]
    public int equipedFrame;
}
