using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The boss's side of a boss fight. Its unit is made for the fight and never stored.</summary>
[SerializableDataClass("ArenaBoss")]
public sealed class ArenaBoss : ArenaParticipable
{
    private readonly List<IUnitFightable> bossData = [];

    public ArenaBoss()
    {
    }

    public ArenaBoss(BossBreed breed, int level, List<int> skillLevel) =>
        bossData.Add(new BossDataBattleWrapper(breed, breed.Id, level, skillLevel));

    public override string Id => bossData.FirstOrDefault()?.Id ?? "";

    public override string Name => bossData.FirstOrDefault()?.Name ?? "";

    /// <remarks>A boss has no portrait.</remarks>
    public override int AvatarEquipedFrame
    {
        get => 0;
        set { }
    }

    public override List<IUnitFightable> GetTeamMembers() => bossData;
}
