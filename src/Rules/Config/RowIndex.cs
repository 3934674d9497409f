namespace ZOLT;

/// <summary>Finds the first row with a key in a table's list.</summary>
/// <remarks>
/// The index is made at the first look-up and again when the table holds another list or more rows, so a table needs
/// no step after loading. Several threads may look up at once.
/// </remarks>
public sealed class RowIndex<TKey, TRow>(Func<TRow, TKey> keyOf)
    where TKey : notnull
    where TRow : class
{
    private Snapshot? snapshot;

    public TRow? Find(List<TRow> rows, TKey? key)
    {
        // Asking a number whether it is null would box it in a build without optimisation.
        if (!typeof(TKey).IsValueType && key is null)
        {
            return null;
        }

        Snapshot? current = snapshot;
        if (current is null || current.Rows != rows || current.Count != rows.Count)
        {
            snapshot = current = new Snapshot(rows, keyOf);
        }

        return current.ByKey.GetValueOrDefault(key!);
    }

    private sealed class Snapshot
    {
        public readonly List<TRow> Rows;
        public readonly int Count;
        public readonly Dictionary<TKey, TRow> ByKey;

        public Snapshot(List<TRow> rows, Func<TRow, TKey> keyOf)
        {
            Rows = rows;
            Count = rows.Count;
            ByKey = new Dictionary<TKey, TRow>(rows.Count);
            foreach (TRow row in rows)
            {
                if (keyOf(row) is { } key)
                {
                    ByKey.TryAdd(key, row);
                }
            }
        }
    }
}
