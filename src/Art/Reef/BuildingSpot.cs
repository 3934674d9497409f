namespace ZOLT.Art;

/// <summary>A building on the village's grid: its lamps light the reef around it, and it casts its shadow there.</summary>
/// <param name="X">Column of the building's own cell.</param>
/// <param name="Y">Row of the building's own cell.</param>
public readonly record struct BuildingSpot(string VisualId, int X, int Y);
