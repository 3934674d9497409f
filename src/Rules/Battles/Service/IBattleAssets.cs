using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Gives battles the records that designers wrote.</summary>
public interface IBattleAssets
{
    /// <param name="path">The file's path in the content folder, without its ending.</param>
    /// <returns>Null when there is no such record.</returns>
    T? Load<T>(string path)
        where T : DataAsset;

    /// <summary>Whether a record has a file. Who loads one that has none is told so in the log.</summary>
    bool Exists(string path);
}
