using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's sharks: the young ones, then the others by class.</summary>
public sealed class MySharkListView : SharkListController
{
    private const string Baby = "Baby";

    private static readonly string[] Groups = [Baby, Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    public event Action<FishData>? OnSharkSelected;

    /// <summary>Sharks by group; groups without any are left out.</summary>
    public static List<(string Group, List<FishData> Sharks)> Split(IEnumerable<FishData> sharks) =>
    [
        .. Groups.Select(group => (group, sharks.Where(fish => group == (fish.IsAdult ? fish.Breed.SharkClass : Baby)).ToList()))
            .Where(static group => group.Item2.Count > 0),
    ];

    public void InitSharkList(IEnumerable<FishData> sharks)
    {
        SharkListDatas datas = new();
        foreach ((string group, List<FishData> members) in Split(sharks))
        {
            datas.shows.Add(new SharkListData
            {
                header = new(
                    LumentaLocalization.TryGet($"SHARKLIST_{group.ToUpperInvariant()}_SHARKS"), SharkPictures.ClassIcon(group), Amounts.Write(members.Count)),
                rows = [.. Lines(members).Select(line => new SharkListItemRowData([.. line.Select(CreateCard)]))],
            });
        }

        Init(datas);
    }

    private SharkCardData CreateCard(FishData fish) => new(fish) { AutoClickTrigger = false, Callback = _ => OnSharkSelected?.Invoke(fish) };
}
