using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.World;

/// <summary>Base of every stored player record.</summary>
[SerializableDataClass("GameData")]
public abstract class GameData : SerializableDataBase;
