using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The book: all species of the game by family, the announced ones too. One of them may be chosen.</summary>
public sealed class SharkPediaListView : View
{
    public CellList scroller { get; set; } = null!;

    /// <summary>Carries a <see cref="SharkPediaFamilyView"/>.</summary>
    public Template cellViewPrefab { get; set; } = null!;

    public float headerSize { get; set; } = 100;

    public float cardSize { get; set; } = 350;

    public float footerSize { get; set; } = 100;

    public int itemCountPerLine { get; set; } = 4;

    [NotAuthored]
    public List<SharkPediaFamilyData> datas { get; } = [];

    public void InitPedia()
    {
        datas.Clear();
        foreach (FamilyChestConfigItem family in DataManager.FishFamilyDatas!.GetAllBreedFamily().OrderBy(static family => family.display_order))
        {
            List<string> breeds = DataManager.Breeds.GetBreedIDsWithConditon<IBreedClassifiable>(breed => breed.FamilyID == family.family_id);
            datas.Add(new(family.family_id, [.. breeds.Order(new PediaComparer()).Select(static id => new SharkPediaCardData(id))], OnSharkSelected));
        }

        scroller.Show(
            datas,
            family => headerSize + (cardSize * MathF.Ceiling(family.breeds.Count / (float)itemCountPerLine)) + footerSize,
            family => scroller.Take<SharkPediaFamilyView>(cellViewPrefab, cell => cell.Init(family, itemCountPerLine)));
    }

    public void JumpToBreed(string breedId)
    {
        int place = datas.FindIndex(family => family.breeds.Exists(card => card.breedId == breedId));
        if (place >= 0)
        {
            scroller.JumpTo(place);
        }
    }

    public void RefreshPedia() => scroller.Refresh();

    /// <summary>A species that has been unlocked is no longer the chosen one.</summary>
    public override void OnMessage(IMessage message)
    {
        foreach (SharkPediaCardData card in datas.SelectMany(static family => family.breeds))
        {
            card.selected &= card.breedId != message.Body as string;
        }

        // The chosen card hears of it too, and must still be chosen then.
        StartTimer(nameof(RefreshPedia), 0, RefreshPedia);
    }

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FISH_UNLOCK);
        base.OnCreated();
    }

    private void OnSharkSelected(string breedId)
    {
        foreach (SharkPediaCardData card in datas.SelectMany(static family => family.breeds))
        {
            card.selected = card.breedId == breedId;
        }

        RefreshPedia();
    }
}
