/*
 * Ties one nest to the breeding messages: OnMessage keeps those that carry its BuildingUID and
 * passes them to the state display, the entrance page or the door. OnCreated makes the sign, the
 * door and the particle effect, which must exist before OnLoaded hands the sign and the effect to
 * the visuals. ShowState swaps these visuals when the state changes. A birth goes through
 * PutChild, which lets a timer run before the newborn leaves.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A nest in the village. It shows the state that its behaviour tells it, and sends newborns out.</summary>
[BuildingView(BuildingType.BREEDING_ROOM)]
public sealed class BreedingHouse : BuildingBase
{
    private const float BirthAfter = 1;
    private const float BirthSeconds = 3;

    private const float FocusDistance = 0.3f;

    /// <summary>
    /// Has no entry for None, and stays empty if the building has no UID on loading. ShowState
    /// therefore looks up with GetValueOrDefault and skips a visual that is missing.
    /// </summary>
    private Dictionary<BreedingHouseStateKey, BreedingHouseStateVisual> stateVisuals = [];
    private BuildingSign nestSign = null!;
    private ParticleSystem breedingEffect = null!;
    private SharkDoor door = null!;

    public BreedingHouseStateKey state { get; private set; }

    /// <summary>It takes two grown sharks; a hint says so.</summary>
    public static bool AdultCountEnough()
    {
        bool isEnough = DataManager.Fishes!.GetAdults().Count > 1;
        if (!isEnough)
        {
            AppFacade.Instance.ShowHint("SHARK_CANNOT_BREED");
        }

        return isEnough;
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        switch (message.Name, message.Body)
        {
            case (NotiConst.BREED_STATE_UPDATE, SimpleObject<string?, BreedingHouseStateKey> news) when news.val0 == BuildingUID:
                ShowState(news.val1);
                break;
            case (NotiConst.BREED_SELECT_BREED_ROOM, string room) when room == BuildingUID:
                ShowEntranceUI();
                break;
            // A release without a parent matches no case, whereas a birth without a child does,
            // because PutChild must still reset the motion then.
            case (NotiConst.BREED_RELEASE_PARENT, SimpleObject<string?, FishData?> { val1: { } parent } release) when release.val0 == BuildingUID:
                SendOut(parent);
                break;
            case (NotiConst.BREED_PUT_CHILD, SimpleObject<string?, FishData?> birth) when birth.val0 == BuildingUID:
                PutChild(birth.val1);
                break;
        }
    }

    /// <remarks>Who has sold sharks since the breeding began still gets at the child.</remarks>
    public override void ToFocus()
    {
        // AdultCountEnough shows a hint when it fails, so it is asked last: only with no entrance
        // page open and the state at None.
        if (PageManager?.GetPopUpPageInfo(PageEnum.BREED_ENTRANCE) is null && (state != BreedingHouseStateKey.None || AdultCountEnough()))
        {
            base.ToFocus();
        }
    }

    public override void OnSelected()
    {
        if (SelectToFocusCamera)
        {
            Focus();
        }
    }

    /// <summary>Sends the camera here.</summary>
    public void Focus() => CameraManager?.VillageFreeController?.MoveTo(new VillageFocusCameraData { TargetObj = SceneObject, ZPercent = FocusDistance });

    public void ShowEntranceUI() => BreedingRoomPages.OpenEntrance(BuildingUID!, BreedingEntranceUIDTO.House);

    protected override void OnCreated()
    {
        // These are the names that OnMessage handles itself, so a new case there belongs here as
        // well.
        MessageList.AddRange([NotiConst.BREED_SELECT_BREED_ROOM, NotiConst.BREED_STATE_UPDATE, NotiConst.BREED_RELEASE_PARENT, NotiConst.BREED_PUT_CHILD]);
        base.OnCreated();
        SelectToFocusCamera = true;
        door = new SharkDoor(this);
        nestSign = new SceneObject("Nest", GetLocationOfVfx()).AddScript<BuildingSign>(static sign => sign.Enabled = false);
        breedingEffect = Engine.Assets.Load<Template>("village/buildings/Breeding")!.Copy(GetLocationOfVfx()).GetScript<ParticleSystem>()!;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (BuildingUID is { } room)
        {
            stateVisuals = new()
            {
                [BreedingHouseStateKey.WaitingHelp] = new BreedingHouseStateVisualWaitingHelp(room, nestSign),
                [BreedingHouseStateKey.WaitingHelpWorldWide] = new BreedingHouseStateVisualWaitingHelp(room, nestSign),
                [BreedingHouseStateKey.Spin] = new BreedingHouseStateVisualSpin(nestSign),
                [BreedingHouseStateKey.InBreeding] = new BreedingHouseStateVisualInBreeding(room, Motion, breedingEffect, nestSign),
                [BreedingHouseStateKey.PutChild] = new BreedingHouseStateVisualPutChild(room, Motion, nestSign),
            };
        }
    }

    private void ShowState(BreedingHouseStateKey key)
    {
        if (key != state)
        {
            SetIdleImageEnabled(key == BreedingHouseStateKey.None);
            // The old visual hides before the new one shows because they share one sign. Hide
            // disables it, so the other order would switch off what Show has just set up.
            stateVisuals.GetValueOrDefault(state)?.Hide();
            state = key;
            stateVisuals.GetValueOrDefault(state)?.Show();
        }

        // Also runs when the key is unchanged, so repeated messages for the same state keep a
        // countdown moving.
        stateVisuals.GetValueOrDefault(state)?.Update();
    }

    /// <param name="newborn">Null when it has been sold.</param>
    private void PutChild(FishData? newborn)
    {
        if (newborn is not null)
        {
            door.Keep(newborn);
        }

        StartTimer($"Birth of {newborn?.Id}", BirthAfter, () =>
        {
            // The newborn is looked up again because it may have gone while the timer ran. Then it
            // is not sent out and no claim animation plays, but the motion is still reset.
            if (newborn is not null && DataManager.Fishes?.Get(newborn.Id) is not null)
            {
                SendOut(newborn);
                Play("Claim", BirthSeconds);
            }

            Motion.ResetAll();
        });
    }

    private void SendOut(FishData fish)
    {
        door.SendOut(fish);
        // Runs for parents as well as for a newborn, since both leave through this method.
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
    }
}
