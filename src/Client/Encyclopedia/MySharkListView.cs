using Vantor;

namespace ZOLT;

/// <summary>The player's sharks: the young ones, then the others by class.</summary>
public sealed class MySharkListView : SharkListController
{
    private const string Baby = "Baby";

    private static readonly string[] Groups = [Baby, Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    /// <summary>The ids of the sharks that were new when the page opened, and whose own page the player has not seen since.</summary>
    public HashSet<string> Unseen { get; } = [];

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
            string title = LumentaLocalization.TryGet($"SHARKLIST_{group.ToUpperInvariant()}_SHARKS");
            datas.shows.Add(new SharkListData
            {
                header = new(title, SharkPictures.ClassIcon(group), Amounts.Write(members.Count), SharkPictures.ClassGround(group)),
                rows = [.. Lines(members).Select(line => new SharkListItemRowData([.. line.Select(CreateCard)]))],
            });
        }

        Init(datas);
    }

    /// <summary>Cards stay where they are, also when a young shark has grown into another group: the next press is meant for the same shark.</summary>
    public void RefreshSharkList() => scroller.Refresh();

    private SharkCardData CreateCard(FishData fish) =>
        new(fish) { AutoClickTrigger = false, Callback = _ => facade.SendMessageCommand(NotiConst.SHARK_LIST_CHOOSE_ITEM, fish) };
}

/// <summary>The tag on a card of that list. The list marks all sharks as seen when it opens, so their records no longer tell.</summary>
public sealed class MySharkNewController : SharkCardComponentController
{
    public override void Refresh() => Face.Tag =
        SceneObject.GetScriptInParents<MySharkListView>()?.Unseen.Contains(fishData?.Id ?? "") == true ? LumentaLocalization.TryGet("CARD_NEW") : "";

    protected override void OnInit() => Refresh();
}
