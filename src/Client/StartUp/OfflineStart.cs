namespace ZOLT;

/// <summary>What a game without a server does once it has started.</summary>
public sealed class OfflineStart : DataAsset
{
    public const string Path = "settings/OfflineStart.asset";

    public enum eGameModel
    {
        FULL_GAME_PLAY = 0,
        VIRTUAL_BATTLE = 1,
        BATTLE_RECORD_REPLAY = 2,
    }

    /// <summary>The reef of a player whose files name none.</summary>
    public int MountainId { get; set; } = 1;

    /// <summary>Which of the built-in sets of tables holds.</summary>
    public string ConfigGroup { get; set; } = "B";

    public eGameModel GameModel { get; set; }

    /// <summary>Where a virtual battle's teams come from.</summary>
    public BattleVirtualMatch.eReplayModel VirtualReplayModel { get; set; }

    public BattleService.eVirtualMode VirtualInputModel { get; set; } = BattleService.eVirtualMode.CHEAT_PLAY;

    public int VirtualConfigIndex { get; set; }

    /// <summary>Fights without a scene.</summary>
    public bool VirtualMuteVisual { get; set; }

    /// <summary>The record to replay.</summary>
    public string RecordLogFile { get; set; } = "LastBattle";

    /// <returns>False when the player goes to the first scene as usual.</returns>
    internal bool EnterBattle(BattleManager battles)
    {
        BattleVirtualMatch match = battles.VirtualMatch;
        match.MuteVisual = VirtualMuteVisual;
        switch (GameModel)
        {
            case eGameModel.VIRTUAL_BATTLE:
                match.ReplayModel = VirtualReplayModel;
                match.VirtualIndex = VirtualConfigIndex;
                return match.LaunchVirtualMatch(VirtualInputModel);
            case eGameModel.BATTLE_RECORD_REPLAY:
                return match.LaunchBattleRecord(RecordLogFile);
            default:
                return false;
        }
    }
}
