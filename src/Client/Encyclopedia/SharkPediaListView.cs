using ZOLT.Client;

namespace ZOLT;

/// <summary>All species of the game by family.</summary>
public sealed class SharkPediaListView : SharkListController
{
    public event Action<string>? OnSharkSelected;

    /// <summary>Species by family, as the book orders them.</summary>
    public static List<(FamilyChestConfigItem Family, List<string> Breeds)> GetFamilies() =>
    [
        .. DataManager.FishFamilyDatas!.GetAllBreedFamily().OrderBy(static family => family.display_order).Select(static family => (
            family,
            DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breed is not EventBreed && breed.FamilyID == family.family_id)
                .Select(static breed => breed.Id).Order(new PediaComparer()).ToList())),
    ];

    public void InitPedia()
    {
        SharkListDatas datas = new();
        foreach ((FamilyChestConfigItem family, List<string> breeds) in GetFamilies())
        {
            datas.shows.Add(new SharkListData
            {
                header = new SharkPediaFamilyHeaderData(family.family_id, breeds),
                rows = [.. Lines(breeds).Select(line => new SharkListItemRowData([.. line.Select(CreateCard)]))],
            });
        }

        Init(datas);
    }

    public void JumpToBreed(string breedId)
    {
        int line = datas.FindIndex(data => data is SharkPediaFamilyHeaderData family && family.Breeds.Contains(breedId));
        if (line >= 0)
        {
            scroller.JumpTo(line);
        }
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        scroller.Refresh();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_UNLOCK, NotiConst.SHARK_PEDIA_ITEM_VIEWED, NotiConst.ON_SELL_SHARK]);
        base.OnCreated();
    }

    private SharkCardData CreateCard(string breedId) => new(breedId) { AutoClickTrigger = false, Callback = _ => Open(breedId) };

    private void Open(string breedId)
    {
        BreedStatus status = BreedStatus.Of(breedId);
        if (status.IsComingSoon || (status.IsHidden && !status.IsFound))
        {
            facade.SendMessageCommand(
                NotiConst.SHOW_HINT, LumentaLocalization.TryGet(status.IsComingSoon ? "SHARKPEDIA_SHARK_COMING_SOON" : "SHARK_UNLOCK_FAMILY"));
        }
        else if (status.IsHidden)
        {
            PageManager?.PopUpPage(
                PageEnum.SHARK_FIND_NEW_SPECIE_INFO, PageAnimationType.SHOW_FROM_RIGHT, new Dorvane.BaseGame.SimpleObject<string?>(breedId), single: true);
        }
        else
        {
            AudioManager?.Play("ZOLT_UI_GeneralSwitch_02_Os");
            facade.SendMessageCommand(NotiConst.ON_SELECT_SHARK_PEDIA_CARD, breedId);
            OnSharkSelected?.Invoke(breedId);
        }
    }
}
