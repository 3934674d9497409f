/*
 * Shows the state of a breeding room through its motion and its sign. Once the building has
 * loaded, a timer calls ShowBreeding every second, which reads the state afresh and sets both, so
 * changes need no message of their own. Only a birth comes by message: it plays the claim motion
 * and brings the newborn out at the nest.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A nest. Its sign says how long the parents still need, and calls when there is something to do.</summary>
[BuildingView(BuildingType.BREEDING_ROOM)]
public sealed class BreedingHouse : BuildingBase
{
    private const float BirthSeconds = 3;

    private BuildingSign nestSign = null!;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        // Reacts only if there is a child and the room is this one; other nests hear the same
        // message.
        if (message is { Name: NotiConst.BREED_PUT_CHILD, Body: SimpleObject<string?, FishData?> { val1: { } newborn } birth } && birth.val0 == Data?.Id)
        {
            AudioManager?.Play("ZOLTSFXSharkBirthOs");
            Play("Claim", BirthSeconds);
            FrogmanAndSharkManager.Instance?.BringNewborn(newborn, GetLocationOfVfx().Transform.Position);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BREED_PUT_CHILD);
        base.OnCreated();
        // Starts switched off, until the first ShowBreeding decides what it shows.
        nestSign = new SceneObject("Nest", GetLocationOfVfx()).AddScript<BuildingSign>(static sign => sign.Enabled = false);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (Data?.Id is not null)
        {
            // A building without an id has no room to ask about, so its timer never starts.
            StartTimer(nameof(ShowBreeding), 0, ShowBreeding, 1);
        }
    }

    private void ShowBreeding()
    {
        if (Data is not { Id: { } room } data)
        {
            return;
        }

        // A building that is not working counts as NULL, which leads to idling and hides the sign.
        BreedingState state = data.IsWorking() ? BreedingHelper.GetState(room) : BreedingState.NULL;
        // Only the BREEDING state moves the nest: to claim when the time is up, otherwise to
        // produce. A chosen pair or a wait for help stays idle.
        Action move = state != BreedingState.BREEDING ? Motion.ToIdle : BreedingHelper.IsBreedingFinished(room) ? Motion.ToClaim : Motion.ToProduce;
        move();
        switch (state)
        {
            case BreedingState.CHOOSED:
                nestSign.ShowDone("wheel");
                break;
            // Has to stand before the plain BREEDING case, which would otherwise take finished
            // breedings too and go on showing a timer.
            case BreedingState.BREEDING when BreedingHelper.IsBreedingFinished(room):
                nestSign.ShowDone("egg");
                break;
            case BreedingState.BREEDING:
                nestSign.ShowTimer(
                    LumentaLocalization.TryGet(data.Name), BreedingHelper.GetLeftTime(room),
                    BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
                break;
            case BreedingState.WAITING_HELP:
                // The cast cuts off fractions, so 12.7 shows as 12, and a time that has run out
                // shows as 0, not as a negative number.
                nestSign.ShowTimer(
                    LumentaLocalization.TryGet("SOCIAL_BREED_WAITING_TITLE"), (int)Math.Max(0, BreedingHelper.GetBorrowSharkLeftTime(room)),
                    BreedingHelper.GetBorrowSharkExpireTime(room));
                break;
            default:
                nestSign.Enabled = false;
                break;
        }
    }
}
