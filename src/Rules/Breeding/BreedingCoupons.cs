namespace ZOLT;

/// <summary>The coupons that breeding spends.</summary>
public static class BreedingCoupons
{
    /// <summary>The wheel stops on the child.</summary>
    public const string ForceChild = "211001";

    /// <summary>One turn of the wheel is free.</summary>
    public const string FreeBreeding = "212001";

    /// <summary>One raise of the child's odds is free.</summary>
    public const string FreeRaise = "213001";

    /// <summary>The game lends a shark soon.</summary>
    public const string FastLend = "215001";
}
