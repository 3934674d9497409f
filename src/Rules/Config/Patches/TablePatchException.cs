namespace ZOLT;

/// <summary>A line of a patch that does not fit the tables; the message begins with its file and number.</summary>
public sealed class TablePatchException(string message) : Exception(message);
