namespace Dorvane.BaseGame;

/// <summary>
/// On a class: content files may make it, by its name where the field allows several kinds. On a private field: files may
/// set it, as they may set every public field and property.
/// </summary>
/// <remarks>What does not wear the attribute, itself or through its base, no file can bring to life.</remarks>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface | AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A public member that belongs to the running object alone: files cannot set it and copies begin without it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;
