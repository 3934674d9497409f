namespace ZOLT;

/// <summary>The manager of the player's clan, as far as the village asks it.</summary>
public interface IClubMessages
{
    /// <summary>Fetches what the clan has written since.</summary>
    void RefreshClubMessages();
}
