namespace ZOLT;

/// <summary>What a prey is; the reward depends on it.</summary>
public enum BalanceClassType
{
    Frogman = 1,
    MiniSubmarine = 2,
    BigSubmarine = 3,
}
