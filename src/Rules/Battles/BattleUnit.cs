namespace ZOLT;

/// <summary>Whoever can act in a battle.</summary>
public abstract class BattleUnit
{
    protected bool _exist;

    /// <summary>False once it is dead.</summary>
    public bool Exist => _exist;
}
