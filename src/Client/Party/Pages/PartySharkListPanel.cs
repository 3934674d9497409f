/*
 * Shows the player's sharks that a kind of party can raise. The panel gets the kind as its page
 * argument, passes it to the list view and words its text by the number of sharks that comes back.
 * The view keeps those sharks in their sorted order, and a click on a card's info button opens the
 * info page over that same set.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Party;

namespace ZOLT.UI.Party;

/// <summary>The sharks to which a kind of party has levels to give.</summary>
public sealed class PartySharkListPanel : PopupUIPanel
{
    public PartySharkListView listView { get; set; } = null!;

    public Label descText { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        PartyConfigElement kind = Need<PartyConfigElement>(argObj);
        // An empty list is a valid result: only the wording changes, and both texts are given the
        // level.
        string words = listView.InitSharkList(kind) > 0 ? "PARTY_SHARK_LIST_DESC" : "PARTY_SHARK_UNAVAILABLE_SHARKLIST";
        descText.SetRawText(LumentaLocalization.TryGet(words, ("LEVEL", kind.shark_level_reward)));
    }
}

public sealed class PartySharkListView : SharkListController
{
    private FishData[] sharks = [];

    /// <returns>How many sharks are listed.</returns>
    public int InitSharkList(PartyConfigElement kind)
    {
        sharks = [.. DataManager.Fishes!.GetAllWithCondition(kind.CanRaise).Order(new MySharksComparer())];
        IEnumerable<SharkCardData> cards = sharks.Select(static shark => new SharkCardData(shark) { AutoClickTrigger = false });
        Init(new SharkListDatas { shows = { new SharkListData { rows = [.. Lines(cards).Select(static line => new SharkListItemRowData(line))] } } });
        return sharks.Length;
    }

    public override void OnMessage(IMessage message)
    {
        // A message about a shark outside this list is ignored.
        if (message.Body is FishData shark && sharks.Contains(shark))
        {
            SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(shark).In(sharks));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ON_SHARK_INFO_BUTTON_CLICKED);
        base.OnCreated();
    }
}
