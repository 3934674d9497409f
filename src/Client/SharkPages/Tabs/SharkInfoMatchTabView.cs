using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The species that the tables recommend beside this one, and against it.</summary>
public sealed class SharkInfoMatchTabView : SharkInfoTabView
{
    /// <summary>The words of the book, for a species.</summary>
    public ITextWidget desciption { get; set; } = null!;

    public UIList teammatesList { get; set; } = null!;

    public UIList opponentsList { get; set; } = null!;

    /// <summary>The first list with its heading. Each goes when its list is empty.</summary>
    public SceneObject Mates { get; set; } = null!;

    public SceneObject Rivals { get; set; } = null!;

    private static BreedMatchRecommendConfig Table => DataManager.GameConfigCollection.GetBreedMatchRecommendConfig();

    public override bool IsFor(IUnitDisplayable unit) => Table.Get(unit.BreedId) is not null;

    public override void Init(IUnitDisplayable unit)
    {
        desciption.SceneObject.Active = unit is BreedDisplayWrapper;
        desciption.SetLocalization(LocalizeKeyEncoder.BreedDescription(BreedOf(unit)));
        teammatesList.Fill(CardsOf(Table.GetTeamates(unit.BreedId)));
        opponentsList.Fill(CardsOf(Table.GetOpponets(unit.BreedId)));
        (Mates.Active, Rivals.Active) = (teammatesList.Count > 0, opponentsList.Count > 0);
    }

    /// <remarks>The table may name species that don't exist yet.</remarks>
    private IEnumerable<SharkCardData> CardsOf(List<string> breeds) =>
        DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breeds.Contains(breed.Id) && !SharkPediaHelper.IsSecret(breed.Id))
            .OrderBy(breed => breeds.IndexOf(breed.Id))
            .Select(breed => new SharkCardData(breed.Id) { AutoClickTrigger = false, Callback = _ => ShowBrief(breed.Id) });

    private void ShowBrief(string breedId) =>
        PageManager?.PopUpPage(PageEnum.SHARK_INFO_BRIEF, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(breedId), single: true);
}
