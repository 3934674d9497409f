/*
 * Looks up a species by breed_id among the inherited rows, using an index keyed on that id.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Species that the arena does not give.</summary>
[GameConfig("BlackListArenaReward")]
public class BlackListArenaRewardConfig : GameConfigWithElement<BlackListArenaRewardConfigElement>
{
    private readonly RowIndex<string, BlackListArenaRewardConfigElement> byId = new(row => row.breed_id);

    /// <summary>
    /// The mere presence of a row bars the species; an id that finds none gives false.
    /// </summary>
    public bool IsInBlackList(string? breedId) => byId.Find(elements, breedId) != null;
}

[SerializableDataClass]
public sealed class BlackListArenaRewardConfigElement : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";
}
