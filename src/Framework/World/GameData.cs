using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.World;

/// <summary>Base of every stored player record.</summary>
[SerializableDataClass("GameData")]
public abstract class GameData : SerializableDataBase
{
    private bool dirty;

    public bool GetDirtyFlag() => dirty;

    public void SetDirtyFlag() => dirty = true;

    public void ClearDirtyFlag() => dirty = false;
}
