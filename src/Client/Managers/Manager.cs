namespace ZOLT;

/// <summary>A part of the game that others find by its name through <see cref="AppFacade"/>.</summary>
/// <remarks>
/// Give a global manager's class a <see cref="ManagerKeyAttribute"/>. Managers outlive restarts and changes of player:
/// what belongs to one run of the game is cleared in <see cref="Restart"/>.
/// </remarks>
public abstract class Manager : Base
{
    /// <summary>Runs each time the player enters the game, after all records are loaded.</summary>
    public virtual void Init()
    {
    }

    /// <summary>Runs when the player has entered the game after a login: the place to end what the last session left open.</summary>
    public virtual void RestoreOnRelogin()
    {
    }

    /// <summary>Runs when the game goes back to its loading page, before another login.</summary>
    public virtual void Restart()
    {
    }
}
