using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The sharks that fight for one side.</summary>
[SerializableDataClass("BattleFishList")]
public sealed class BattleFishList : SerializableDataBase
{
    [SerializableDataField("fishes")]
    public List<FishData> battleFishes = new(3);

    private List<IUnitFightable>? teamMembers;

    public BattleFishList()
    {
    }

    /// <summary>Keeps the list itself.</summary>
    public BattleFishList(List<FishData> battleFishes) => this.battleFishes = battleFishes;

    public BattleFishList(FishData[] battleFishes) => this.battleFishes = [.. battleFishes];

    /// <inheritdoc cref="FishDataHelper.BindToTables"/>
    public void Init(GameConfigCollection configs) => FishDataHelper.BindToTables(battleFishes, configs);

    /// <summary>The sharks as units, made once: who joins the list later is not among them.</summary>
    public List<IUnitFightable> GetTeamMembers() =>
        teamMembers ??= [.. battleFishes.Where(fish => fish is not null).Select(fish => new FishDataBattleWrapper(fish))];
}
