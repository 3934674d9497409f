namespace Dorvane.BaseGame.SerializableData;

/// <summary>
/// Marks a static method of a record class that takes a freshly read record from <paramref name="fromVersion"/> to the
/// next version. It has the shape of <see cref="SerializableDataUpgradeDelegate"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SerializableDataUpgradeAttribute(int fromVersion) : Attribute
{
    public int FromVersion { get; } = fromVersion;
}

/// <summary>Upgrades a record by one version; it may put another record in its place.</summary>
public delegate void SerializableDataUpgradeDelegate(int fromVersion, ref SerializableDataBase migrationData);
