namespace ZOLT.Server;

/// <summary>One change of the database; the values stand for <c>$1</c>, <c>$2</c> and so on.</summary>
internal sealed record Statement(string Sql, params object?[] Values);
