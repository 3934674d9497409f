namespace ZOLT;

/// <summary>The clan's manager, as far as the heads-up display asks it.</summary>
public interface IClanNews
{
    /// <summary>What the clan has written since the player last looked.</summary>
    int NewMessageCount { get; }
}

/// <summary>The mail's manager, as far as the heads-up display asks it.</summary>
public interface IMailNews
{
    /// <summary>Something has come since it was last asked.</summary>
    bool HasNewMail();
}
