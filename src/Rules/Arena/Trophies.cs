/*
 * Keeps a save's trophies as a serializable list in which trophy_id is the key. Add asks Get first
 * and throws on a known id, so ids stay unique as long as entries come in through Add.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Trophies of old saves; nothing awards them any more.</summary>
[SerializableDataClass("Trophies")]
public sealed class Trophies : GameData
{
    [SerializableDataField("trophies")]
    public List<Trophy> trophies = [];

    /// <summary>
    /// Walks the list in order; null when no entry has the id.
    /// </summary>
    public Trophy? Get(int trophyId) => trophies.Find(trophy => trophy.trophy_id == trophyId);

    public void Add(Trophy trophy)
    {
        if (Get(trophy.trophy_id) is not null)
        {
            throw new TrophyDuplicateException(trophy.trophy_id);
        }

        trophies.Add(trophy);
    }
}

[SerializableDataClass("Trophy")]
public sealed class Trophy : SerializableDataBase
{
    [SerializableDataField("trophy_id")]
    public int trophy_id;

    [SerializableDataField("progress")]
    public int progress;

    [SerializableDataField("state")]
    public State state;

    public enum State
    {
        NONE = 0,
        START = 1,
        FINISH = 2,
    }
}
