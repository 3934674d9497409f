namespace ZOLT;

/// <summary>What the registry knows of a page: the path of its template.</summary>
public sealed record PageInfo(string prefab);
