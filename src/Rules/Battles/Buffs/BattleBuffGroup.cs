using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Buffs that compete for room on a shark.</summary>
public sealed class BattleBuffGroup : DataAsset
{
    public string groupId = "";
    public int attachLimit = 99;
    public eOverAttachModel overAttachModel;

    public enum eOverAttachModel
    {
        /// <summary>A full group takes no further buff.</summary>
        DISCARD = 0,

        /// <summary>A further buff takes the place of the least important one.</summary>
        OVERRIDE = 1,
    }
}
