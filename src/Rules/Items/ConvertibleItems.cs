namespace ZOLT;

/// <summary>Speeds up one kind of food building for good.</summary>
public sealed class ProduceBoostItem : ConvertibleItem
{
    /// <summary>The building's config id.</summary>
    public string BuildingID { get; set; } = "";

    /// <summary>Percent.</summary>
    public int BoostRate { get; set; }
}

/// <summary>A portrait frame.</summary>
public sealed class AvatarItem : ConvertibleItem
{
    /// <summary>The frame's number as text.</summary>
    public string AvatarID { get; set; } = "";
}

/// <summary>A gift that pays something at once and more on each login day.</summary>
public sealed class LoginGiftItem : ConvertibleItem
{
    public string PackId { get; set; } = "";

    /// <summary>What the gift pays; null when the table lacks it.</summary>
    public LoginRewardBonusConfigItem? Config { get; private set; }

    protected override void ResolveGameConfigCollection()
    {
        if (PackId.Length > 0)
        {
            Config = GameConfigCollection.GetLoginRewardBonusConfig().Get(PackId);
        }
    }
}

/// <summary>A sea animal for the village.</summary>
public sealed class SeaAnimalItem : ConvertibleItem
{
    /// <summary>The animal's table id.</summary>
    public string BreedId { get; set; } = "";
}
