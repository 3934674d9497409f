/*
 * Presents the child that the room's breeding will bring, and tells whether its species is new to
 * the player. SetArg fills the page from the room, and the button only calls CloseSelf, which
 * accepts the result and opens the page of the running breeding.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The wheel has stopped on the child: tells who is coming.</summary>
public sealed class BreedingResult : PopupUIPanel
{
    private string room = "";

    public PageShark Baby { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public ITextWidget descText { get; set; } = null!;

    public PressWidget ok { get; set; } = null!;

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        room = (argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a room", nameof(argObj));
        Breed child = BreedingActionHelper.GetTarget(DataManager.GameConfigCollection, DataManager.PlayerData!, room);
        int owned = DataManager.Fishes!.GetAllWithBreedId(child.BreedId).Count;
        Baby.Show(child, isBaby: true);
        breedNameText.SetLocalization(LocalizeKeyEncoder.BreedName(child));
        // With none owned the text for a new species is used; with 2 owned the duplicate text gets
        // 2 as its amount.
        descText.SetRawText(owned == 0
            ? LumentaLocalization.TryGet("BREEDING_BABY_NEW_TEXT")
            : LumentaLocalization.TryGet("BREEDING_BABY_DUPLICATE_TEXT", ("AMOUNT", owned)));
        AudioManager?.Play("ZOLT_Bonus_SharkBreedingResult");
    }

    /// <summary>Leads to the room, where the parents dance.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Closing twice would accept the result twice, hence the check. The acceptance is sent
        // before the next page opens.
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.BREED_ACCEPT_RESULT, room);
            BreedingInBreedPanel.Open(room, fromBreedResultUI: true);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ok.AddButtonClickEvent(() => CloseSelf());
    }
}
