using Vantor;

namespace ZOLT;

/// <summary>A place on a page for one shark: its card with a button to change it, or a button to add one.</summary>
/// <remarks>The page hears <see cref="NotiConst.MAP_EVENT_SHARK_MISSION_CHANGE_SHARK"/> with the place's number, and calls <see cref="Refresh"/>.</remarks>
public sealed class SharkCardEventController : Base
{
    private int index;
    private FishData? fish;

    public SharkCardController card { get; set; } = null!;

    public PressWidget cardIconBtn { get; set; } = null!;

    public PressWidget addBtn { get; set; } = null!;

    public PressWidget changeBtn { get; set; } = null!;

    public void Init(int place) => index = place;

    public void Refresh(FishData? fishData)
    {
        fish = fishData;
        (card.SceneObject.Active, addBtn.SceneObject.Active) = (fish is not null, fish is null);
        if (fish is not null)
        {
            card.Init(fish);
        }
    }

    protected override void OnCreated()
    {
        cardIconBtn.AddButtonClickEvent(OnClick);
        addBtn.AddButtonClickEvent(ChangeShark);
        changeBtn.AddButtonClickEvent(ChangeShark);
    }

    private void OnClick()
    {
        if (fish is not null)
        {
            SharkInfo.Open(PageManager!, fish);
        }
    }

    private void ChangeShark() => facade.SendMessageCommand(NotiConst.MAP_EVENT_SHARK_MISSION_CHANGE_SHARK, index);
}
