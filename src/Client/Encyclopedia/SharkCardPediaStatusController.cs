using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>How far the player has come with a species.</summary>
public enum SharkCardStatusSettingType
{
    IsLocked,
    IsUnlocked,
    Breadable,
    IsOwned,
    IsComingSoon,
    IsHiden,
}

/// <summary>Draws a species as the player knows it: the shark itself, a grey one that can be bred, or a hollow in the sand.</summary>
public sealed class SharkCardPediaStatusController : SharkCardComponentController
{
    /// <summary>The badge of each status that has one.</summary>
    public Dictionary<SharkCardStatusSettingType, string> UISetting { get; } = [];

    public static SharkCardStatusSettingType TypeOf(BreedStatus status) => status switch
    {
        { IsComingSoon: true } => SharkCardStatusSettingType.IsComingSoon,
        { IsOwned: true } => SharkCardStatusSettingType.IsOwned,
        { IsHidden: true } => SharkCardStatusSettingType.IsHiden,
        { IsUnlocked: true, Breedable: true } => SharkCardStatusSettingType.Breadable,
        { IsUnlocked: true } => SharkCardStatusSettingType.IsUnlocked,
        _ => SharkCardStatusSettingType.IsLocked,
    };

    public override void Refresh()
    {
        BreedStatus status = SharkPediaDataCache.Instance.Get(breedID);
        SharkCardStatusSettingType type = TypeOf(status);
        IBreedIdentifiable species = DataManager.Breeds.GetBreedIdentifiable(breedID);
        Face.IsLocked = type == SharkCardStatusSettingType.IsLocked;
        Face.IsPrint = Face.IsLocked || status.IsHidden;
        Face.IsPale = status.IsUnlocked && !status.IsOwned;
        Face.Portrait = status.IsHidden ? "" : Face.IsPrint ? SharkPictures.PrintOf(species) : SharkPictures.Of(species);
        Face.IsSecret = status.IsHidden;
        Face.Ground = Breed is { } breed ? SharkPictures.GroundOf(breed.StarQuality) : Skin.Grey;
        Face.Mark = UISetting.GetValueOrDefault(type, "");
        Face.Title = status.IsHidden || status.IsComingSoon ? "" : SharkNames.Of(species);
        Face.Condition = Condition(type);
        Face.Tag = status.IsHidden && status.IsFound ? LumentaLocalization.TryGet("PEDIA_FOUND")
            : status.IsNew ? LumentaLocalization.TryGet("CARD_NEW")
            : "";
    }

    protected override void OnInit() => Refresh();

    private string Condition(SharkCardStatusSettingType type) => type switch
    {
        SharkCardStatusSettingType.IsComingSoon => LumentaLocalization.TryGet("GENERAL_COMING_SOON"),
        SharkCardStatusSettingType.IsHiden => LumentaLocalization.TryGet("PEDIA_SECRET"),
        SharkCardStatusSettingType.IsLocked when Breed!.CanUnlockWithPlayerLevelUp() =>
            LumentaLocalization.TryGet("PEDIA_LEVEL", ("PLAYERLEVEL", Breed.UnlockPlayerLevel)),
        _ => "",
    };
}

/// <summary>A secret species that has been found sparkles until the player welcomes it.</summary>
public sealed class SharkCardPediaIsFoundController : SharkCardComponentController
{
    public SceneObject vfxGameObject { get; set; } = null!;

    public override void Refresh()
    {
        bool wasFound = vfxGameObject.Active;
        OnInit();
        if (wasFound && !vfxGameObject.Active)
        {
            AudioManager.Play("ZOLT_UI_UnlockSecretShark_Os");
            Face.Arrive();
        }
    }

    /// <remarks>Silent: the card may only have been used for another species.</remarks>
    protected override void OnInit() => vfxGameObject.Active = SharkPediaDataCache.Instance.Get(breedID) is { IsHidden: true, IsFound: true };
}
