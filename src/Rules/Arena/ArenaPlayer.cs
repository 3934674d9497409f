using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A player, or a stand-in of the server's, with a team of sharks.</summary>
[SerializableDataClass("ArenaPlayer")]
public sealed class ArenaPlayer : ArenaParticipable
{
    [SerializableDataField("score")]
    public int score;

    /// <summary>The score that matchmaking weighs.</summary>
    [SerializableDataField("weight_score")]
    public int weight_score;

    [SerializableDataField("id")]
    private string id = "";

    [SerializableDataField("name")]
    private string name = "";

    [SerializableDataField("shark_list")]
    public BattleFishList? sharkData;

    [SerializableDataField("type")]
    public Type type;

    [SerializableDataField("avatar_equiped_frame")]
    private int avatarEquipedFrame;

    public ArenaPlayer() => sharkData = new BattleFishList();

    public ArenaPlayer(string id, string name)
    {
        this.id = id;
        this.name = name;
    }

    public enum Type
    {
        EPLAYER = 0,
        ENPC = 1,
    }

    public override string Id => id;

    public override string Name => name;

    public override int AvatarEquipedFrame
    {
        get => avatarEquipedFrame;
        set => avatarEquipedFrame = value;
    }

    public void Rename(string newName) => name = newName;

    /// <summary>The player and the sharks as they are now, for records that must not change with them.</summary>
    /// <remarks>Sharks of species that the tables lack stay behind.</remarks>
    public ArenaPlayer Copy(GameConfigCollection configs)
    {
        BattleFishList sharks = new((sharkData?.battleFishes ?? []).FindAll(shark => shark is not null));
        sharks.Init(configs);
        return new ArenaPlayer(id, name)
        {
            score = score,
            weight_score = weight_score,
            type = type,
            avatarEquipedFrame = avatarEquipedFrame,
            sharkData = new BattleFishList(sharks.battleFishes.ConvertAll(shark => shark.Clone())),
        };
    }

    public override List<IUnitFightable> GetTeamMembers() => sharkData?.GetTeamMembers() ?? [];
}
