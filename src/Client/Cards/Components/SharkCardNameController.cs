using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The name of one of the player's sharks; of all others that of the species.</summary>
public sealed class SharkCardNameController : SharkCardComponentController
{
    /// <summary>Shows the species also on the cards of the player's sharks.</summary>
    public bool NamesSpecies { get; set; }

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        bool isOwned = DataManager.Fishes?.Get(fishData.Id) is not null;
        string own = NamesSpecies || !isOwned ? "" : Base64Util.Decode(fishData.Name);
        Face.Title = own.Length > 0 && !IsGiftName(own, fishData.Breed) ? TextMarkup.Plain(own) : NameOf(fishData.Breed);
    }

    /// <remarks>A species that is only announced keeps its name to itself.</remarks>
    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Title = Breed is { } breed ? NameOf(breed) : "";
    }

    /// <summary>Sharks that come as gifts bear the internal name of their item until the player names them.</summary>
    private static bool IsGiftName(string name, Breed breed) =>
        DataManager.GameConfigCollection.GetItemConfig().Elements.Any(item => item.name == name && item.type_obj == breed.Id);

    private static string NameOf(Breed breed) => LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed));
}
