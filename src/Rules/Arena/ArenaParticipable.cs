using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One side of an arena battle.</summary>
[SerializableDataClass("ArenaParticipable")]
public abstract class ArenaParticipable : SerializableDataBase
{
    public abstract string Id { get; }

    public abstract string Name { get; }

    public abstract int AvatarEquipedFrame { get; set; }

    /// <summary>What the team is worth when opponents are looked for.</summary>
    public int MatchmakingPower => GetTeamMembers().Sum(static shark => shark.MatchmakingPower);

    public abstract List<IUnitFightable> GetTeamMembers();
}
