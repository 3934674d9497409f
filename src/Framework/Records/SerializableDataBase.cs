namespace Dorvane.BaseGame.SerializableData;

/// <summary>Root of every record that is stored or sent.</summary>
public abstract class SerializableDataBase;
