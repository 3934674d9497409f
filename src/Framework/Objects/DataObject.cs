namespace Dorvane.BaseGame;

/// <summary>Root of plain holders that pages, list rows and messages pass around.</summary>
public class BaseObject;

/// <summary>Base of view data and message arguments.</summary>
public class DataObject : BaseObject;

/// <summary>A holder with an id that no other one of this process has.</summary>
/// <remarks>The ids are for views and downloads; no rule reads them.</remarks>
public class LocalDataObject : DataObject
{
    private static long objectCreateIDCreator = -1;

    private readonly long objectCreateID = Interlocked.Increment(ref objectCreateIDCreator);

    public long GetDataID => objectCreateID;
}

/// <summary>Carries one value.</summary>
public sealed class SimpleObject<T>(T val) : DataObject
{
    public T val = val;
}

/// <summary>Carries two values.</summary>
public sealed class SimpleObject<T, V>(T val0, V val1) : DataObject
{
    public T val0 = val0;
    public V val1 = val1;
}

/// <summary>Carries three values.</summary>
public sealed class SimpleObject<T, V, Q>(T val0, V val1, Q val2) : DataObject
{
    public T val0 = val0;
    public V val1 = val1;
    public Q val2 = val2;
}
