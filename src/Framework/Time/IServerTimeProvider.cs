namespace Dorvane.BaseGame.Core.Utils;

/// <summary>The server's clock as the client knows it.</summary>
public interface IServerTimeProvider
{
    /// <returns>Unix seconds.</returns>
    long GetServerTime();
}
