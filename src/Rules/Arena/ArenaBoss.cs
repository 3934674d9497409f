using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The boss's side of a boss fight. Its unit is made for the fight and never stored.</summary>
[SerializableDataClass("ArenaBoss")]
public sealed class ArenaBoss : ArenaParticipable
{
    public override string Id => "";

    public override string Name => "";

    /// <remarks>A boss has no portrait.</remarks>
    public override int AvatarEquipedFrame
    {
        get => 0;
        set { }
    }
}
