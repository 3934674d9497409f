/*
 * Asks for confirmation and then runs the give-up action for the room that SetArg stored; closing
 * the page and announcing the room both wait for that action to succeed.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>Asks before the parents are let go.</summary>
public sealed class BreedingGiveUpConfirmPanel : PopupUIPanel
{
    private string room = "";

    public PressWidget giveUpButton { get; set; } = null!;

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj) => room = (argObj as SimpleObject<string?>)?.val ?? "";

    protected override void OnCreated()
    {
        base.OnCreated();
        giveUpButton.AddButtonClickEvent(() =>
        {
            // A refused action leaves the page open and sends no message.
            if (IsValid && GameActionManager!.TryRunAction(new GiveUpBreeding { breedingRoomId = room }))
            {
                CloseSelf();
                facade.SendMessageCommand(NotiConst.BREED_GIVEUP, room);
            }
        });
    }
}
