/*
 * Lists the lands of the trials under a total of their hourly food. The panel adds up the total
 * once in OnStart and gives the list only section ids; each row then looks up its own figures in
 * SetData. Panel and rows meet through a message: a row's button sends TrialFocusCamera, the
 * globe's cue to turn, and the panel listens for the same name and closes.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All lands of the trials: who works there, what they bring, and where the player fights next.</summary>
public sealed class TrialFarmlandListPanel : PopupUIPanel
{
    /// <summary>What all farms bring in an hour.</summary>
    public ITextWidget? speedText { get; set; }

    /// <summary>What complete families add.</summary>
    public ITextWidget? boostText { get; set; }

    public UIList? list { get; set; }

    /// <remarks>The globe turns to a land: the list makes room.</remarks>
    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        // OnMessage closes the panel without looking at the name, so any further name added here
        // would close it too.
        MessageList.Add("TrialFocusCamera");
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        TrialFarmProxy lands = DataManager.TrialFarm!;
        // Sums two separate sources, sections first and areas next, skipping those that are idle:
        // islands with 100 and 50 and an area with 30 give 180.
        long speed = lands.Lands.Where(land => lands.IslandProducing(land.id)).Sum(land => lands.GetProduceSpeed(land.id, land.level));
        speed += DataManager.FamilyFarm!.Areas.Where(area => DataManager.FamilyFarm.IsAreaProducing(area.id)).Sum(area => DataManager.FamilyFarm.GetProduceSpeed(area.id));
        speedText.SetRawText($"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}");
        boostText.SetRawText($"+{DataManager.FamilyFarm.ComputeBoostRate()}%");
        // Takes the sections as the configuration gives them, with no filter, so closed lands get
        // a row as well.
        list!.Fill(DataManager.GameConfigCollection.GetTrialConfig().GetAll().Select(static section => section.section_id));
    }
}

/// <summary>A land in the list.</summary>
public sealed class TrailFarmlandItemView : UIListItemView<string>
{
    /// <summary>
    /// Kept from SetData for the click, which comes later and brings no id.
    /// </summary>
    private string sectionID = "";

    public ITextWidget? nameView { get; set; }

    public ITextWidget? produceSpeedView { get; set; }

    public ITextWidget? sharkCollectionView { get; set; }

    public ITextWidget? lockText { get; set; }

    /// <summary>Faces of the land's family.</summary>
    public IconView[] faces { get; set; } = [];

    /// <summary>Turns the globe to the land.</summary>
    public Button? checkButton { get; set; }

    public override void SetData(string item)
    {
        sectionID = item;
        string area = FarmLand.AreaOf(item);
        FamilyFarmProxy family = DataManager.FamilyFarm!;
        TrialFarmProxy lands = DataManager.TrialFarm!;
        List<string> breeds = family.GetBreedsInArea(area);
        // One unlock of the two suffices, the area's or the section's.
        bool isOpen = family.IsLandUnlocked(area) || lands.IsLandUnlocked(item);
        // Without a trial manager or a next level this compares null with the id, and the land is
        // not next.
        bool isNext = facade.GetManager<TrialManager>(ManagerName.Trial)?.GetNextLevel()?.Section == item;
        // The row's share of the panel's total, by the same rule: an idle source adds 0.
        long speed = (family.IsAreaProducing(area) ? family.GetProduceSpeed(area) : 0)
            + (lands.IslandProducing(item) ? lands.GetProduceSpeed(item, lands.GetLandLevel(item)) : 0);
        nameView.SetRawText(FarmLand.NameOf(item));
        produceSpeedView.SetRawText(isOpen ? $"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}" : "");
        // Owned breeds over all breeds of the area, such as 2/5.
        sharkCollectionView.SetRawText($"{breeds.Count(DataManager.Fishes!.OwnsBreed)}/{breeds.Count}");
        lockText.SetRawText(isOpen ? "" : LumentaLocalization.TryGet(isNext ? "FARM_FIGHT_NEXT" : "FARM_LAND_CLOSED"));
        for (int i = 0; i < faces.Length; i++)
        {
            // Breeds beyond the number of faces get no picture but still count in the text above;
            // faces beyond the breeds are hidden.
            faces[i].SceneObject.Active = i < breeds.Count;
            if (i < breeds.Count && DataManager.Breeds.Find<Breed>(breeds[i]) is { } breed)
            {
                // Owning the breed decides between its picture and its print.
                faces[i].Icon = DataManager.Fishes.OwnsBreed(breeds[i]) ? SharkPictures.Of(breed) : SharkPictures.PrintOf(breed);
            }
        }

        // Shown on open lands and on the next one to fight; the skin and icon below tell the two
        // apart.
        checkButton!.SceneObject.Active = isOpen || isNext;
        (checkButton.Skin, checkButton.Icon) = isOpen ? (Skin.Lagoon, "sign-next") : (Skin.Coral, "duel");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        checkButton.AddButtonClickEvent(GoToFarmLand);
    }

    private void GoToFarmLand() => facade.SendMessageCommand("TrialFocusCamera", new TrialWorldFocusData(sectionID));
}
