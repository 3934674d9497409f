using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's portrait frames.</summary>
public sealed class AvatarDataProxy : RecordProxy<AvatarData>
{
    private const int PlainFrame = 0;

    public int EquipedFrame => Record.equipedFrame;

    public bool OwnFrame(int frameId) => Record.ownedFrames.Contains(frameId);

    public void UnlockFrame(int frameId)
    {
        if (!OwnFrame(frameId))
        {
            Record.ownedFrames.Add(frameId);
        }
    }

    /// <returns>False when the player does not own the frame; then the old one stays.</returns>
    public bool EquipeFrame(int frameId)
    {
        if (frameId != PlainFrame && !OwnFrame(frameId))
        {
            return false;
        }

        Record.equipedFrame = frameId;
        return true;
    }
}
