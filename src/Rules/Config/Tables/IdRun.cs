namespace ZOLT;

/// <summary>Rows with consecutive ids that stand in one line of a file.</summary>
internal abstract class IdRun
{
    public int first { get; init; }

    /// <summary>0 when the line stands for a single row.</summary>
    public int last { get; init; }

    public IEnumerable<string> Ids()
    {
        for (int id = first; id <= Math.Max(first, last); id++)
        {
            yield return id.ToString();
        }
    }
}
