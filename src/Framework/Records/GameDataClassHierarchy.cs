namespace Dorvane.BaseGame.SerializableData;

/// <summary>One registered class: its name, its members in the order in which they are written, its upgrades.</summary>
public sealed class GameDataClassHierarchy
{
    internal GameDataClassHierarchy(string className, Type? classType, SerializableDataLibrary library)
    {
        ClassName = className;
        ClassType = classType;
        Format = new RecordFormat(this, library);
    }

    internal GameDataClassHierarchy(
        string className, Type classType, SerializableDataClassAttribute declaration, SerializableDataLibrary library)
        : this(className, classType, library)
    {
        ClassAttribute = declaration;
        ClassFields = RecordDeclarations.MembersOf(classType);
        UpgradeDelegates = RecordDeclarations.UpgradesOf(classType);
    }

    public string ClassName { get; }

    public Type? ClassType { get; }

    public SerializableDataClassAttribute? ClassAttribute { get; }

    /// <summary>The declared members by key, in the order in which they are written.</summary>
    public IReadOnlyDictionary<string, GameDataClassField> ClassFields { get; } = new OrderedDictionary<string, GameDataClassField>();

    /// <summary>By version, the routines that take a record from it to the next one.</summary>
    public IReadOnlyDictionary<int, SerializableDataUpgradeDelegate> UpgradeDelegates { get; } =
        new Dictionary<int, SerializableDataUpgradeDelegate>();

    internal int NowVersion => ClassAttribute?.NowVersion ?? 1;

    internal RecordFormat Format { get; }

    internal bool Accepts(GameDataClassHierarchy other) =>
        other.ClassAttribute != null && ClassType != null && ClassType.IsAssignableFrom(other.ClassType);
}
