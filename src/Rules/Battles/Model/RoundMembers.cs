namespace ZOLT;

/// <summary>The two sharks that meet in a round. A switch replaces one of them.</summary>
public sealed class RoundMembers(BattleSharkData player, BattleSharkData opponent) : IRoundMembers
{
    public BattleSharkData Player { get; private set; } = player;

    public BattleSharkData Opponent { get; private set; } = opponent;

    public IBattleSharkDataInfo PlayerInfo => Player;

    public IBattleSharkDataInfo OpponentInfo => Opponent;

    public IBattleSharkDataInfo GetInfo(Battle.BattleGroup group) => Get(group);

    public BattleSharkData Get(Battle.BattleGroup group) => group == Battle.BattleGroup.PLAYER ? Player : Opponent;

    /// <summary>Puts a shark in the place of its side.</summary>
    public void Set(BattleSharkData shark)
    {
        if (shark.Group == Battle.BattleGroup.PLAYER)
        {
            Player = shark;
        }
        else
        {
            Opponent = shark;
        }
    }
}
