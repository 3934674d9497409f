namespace ZOLT;

/// <summary>Names a global manager: with one of the <see cref="ManagerName"/> constants it is started with the game.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ManagerKeyAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
