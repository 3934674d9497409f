namespace ZOLT;

/// <summary>A coupon that breeding spends. The wallet holds one entry for each.</summary>
public abstract class PrivilegeItem : ConvertibleItem;

/// <summary>The wheel stops on the child.</summary>
public sealed class ForceBreedingTargetPrivilegeItem : PrivilegeItem;

/// <summary>A breeding costs nothing.</summary>
public sealed class FreeBreedingPrivilegeItem : PrivilegeItem;

/// <summary>Raising one of the odds costs nothing.</summary>
public sealed class FreeIncreasePossibilityPrivilegeItem : PrivilegeItem
{
    /// <summary>Which of the three odds, counted from 0.</summary>
    public int Target { get; set; }
}

/// <summary>A borrowed parent arrives sooner.</summary>
public sealed class FastLendSahrkPrivilegeItem : PrivilegeItem
{
    /// <summary>Seconds.</summary>
    public int TimeS { get; set; }
}
