namespace ZOLT;

/// <summary>The mail's manager, as far as the heads-up display asks it.</summary>
public interface IMailNews
{
    /// <summary>Something has come since it was last asked.</summary>
    bool HasNewMail();
}
