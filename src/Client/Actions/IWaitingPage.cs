namespace ZOLT;

/// <summary>The page that covers the screen until the server has answered.</summary>
public interface IWaitingPage
{
    /// <summary>Opens the page unless it is open.</summary>
    void Open();

    void Close();
}
