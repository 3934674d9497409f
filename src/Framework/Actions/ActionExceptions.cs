namespace Dorvane.BaseGame.Core.Actions;

/// <summary>A refused or failed action, with the number that tells both sides why.</summary>
public class BaseActionException : Exception
{
    public BaseActionException()
    {
    }

    public BaseActionException(int code, string? message)
        : base(message) => Code = code;

    public BaseActionException(int code, string? message, Exception? innerException)
        : base(message, innerException) => Code = code;

    public int Code { get; }

    public override string ToString() => $"[0x{Code:X}]{base.ToString()}";
}

/// <summary>A rule of the game refuses an action.</summary>
public class GameActionException : BaseActionException
{
    public GameActionException()
    {
    }

    public GameActionException(int code, string? message)
        : base(code, message)
    {
    }

    public GameActionException(int code, string? message, Exception? innerException)
        : base(code, message, innerException)
    {
    }
}
