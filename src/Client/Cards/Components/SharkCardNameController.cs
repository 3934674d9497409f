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
        Face.Title = own.Length > 0 && !IsSpecies(own, fishData.Breed) ? TextMarkup.Plain(own) : NameOf(fishData.Breed);
    }

    /// <remarks>A species that is only announced keeps its name to itself.</remarks>
    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Title = Breed is { } breed ? NameOf(breed) : "";
    }

    /// <summary>Sharks that come as gifts are called after their species, in the words of the tables.</summary>
    private static bool IsSpecies(string name, Breed breed) => name.Equals(breed.BreedName.Replace("_", ""), StringComparison.OrdinalIgnoreCase);

    private static string NameOf(Breed breed) => LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed));
}
