namespace ZOLT;

/// <summary>What the card of a candidate has to know.</summary>
public sealed record FarmCandidate(Farmer Farmer, bool IsFree);
