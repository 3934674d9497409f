namespace Vantor;

/// <summary>Rules for an object and all below it.</summary>
public sealed class CanvasGroup : Script
{
    public float Alpha { get; set; } = 1;

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;
}
