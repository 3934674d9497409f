using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the page says once the wheel has stopped on the child.</summary>
/// <param name="showGiveUp">The child can be let go.</param>
/// <param name="showRetry">The same for a player who has bought better odds: they would start over.</param>
public sealed record BreedingResultUIDTO(string breedingRoomID, bool showGiveUp, bool showRetry, string breedID, string breedName, string description);

public static class BreedingResultUIDTOConverter
{
    public static BreedingResultUIDTO Update(string breedingRoomID)
    {
        Breed child = BreedingHelper.GetTarget(breedingRoomID);
        int owned = DataManager.Fishes!.GetAllWithBreedId(child.BreedId).Count;
        bool isFirst = BreedingActionHelper.IsFirstBreeding(DataManager.PlayerData!);
        bool isRaised = new GamblingStep(breedingRoomID).IsPossibilityIncreased;
        return new(
            breedingRoomID, !isFirst && !isRaised, !isFirst && isRaised, child.BreedId, SharkNames.Of(child),
            owned == 0 ? LumentaLocalization.TryGet("BREEDING_BABY_NEW_TEXT")
            : LumentaLocalization.TryGet("BREEDING_BABY_DUPLICATE_TEXT", ("AMOUNT", owned)));
    }
}

/// <summary>The wheel has stopped on the child: tells who is coming.</summary>
public sealed class BreedingResult : PopupUIPanel
{
    private const float EffectAfter = 0.1f;

    private BreedingResultUIDTO shown = null!;

    public PageShark Baby { get; set; } = null!;

    /// <summary>What it will grow into.</summary>
    public SharkCardController sharkCardController { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public ITextWidget descText { get; set; } = null!;

    public PressWidget ok { get; set; } = null!;

    public PressWidget giveUp { get; set; } = null!;

    public PressWidget retry { get; set; } = null!;

    public Template vfx { get; set; } = null!;

    public SceneObject vfxParent { get; set; } = null!;

    /// <summary>Takes the room. Without one the page stays empty.</summary>
    public override void SetArg(object? argObj)
    {
        if (argObj is not SimpleObject<string?> { val: { } room })
        {
            return;
        }

        shown = BreedingResultUIDTOConverter.Update(room);
        ok.AddButtonClickEvent(Accept);
        giveUp.AddButtonClickEvent(() => BreedingRoomPages.OpenGiveUp(room));
        retry.AddButtonClickEvent(() => BreedingRoomPages.OpenGiveUp(room));
        Baby.Show(DataManager.Breeds.Get<Breed>(shown.breedID), isBaby: true);
        sharkCardController.Init(shown.breedID);
        breedNameText.SetRawText(shown.breedName);
        descText.SetRawText(shown.description);
        (giveUp.SceneObject.Active, retry.SceneObject.Active) = (shown.showGiveUp, shown.showRetry);
        StartTimer(nameof(vfx), EffectAfter, () => vfx.Copy(vfxParent));
        AudioManager.Play("ZOLT_Bonus_SharkBreedingResult");
    }

    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BREED_GIVEUP);
        base.OnCreated();
    }

    /// <summary>Leads to the stage, where the parents dance. In the village the nest opens it.</summary>
    private void Accept()
    {
        if (!IsValid || PageManager is not { } pages)
        {
            return;
        }

        SchedulePageManager.IsSwitching = true;
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE)
        {
            pages.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
            facade.SendMessageCommand(NotiConst.BREED_ACCEPT_RESULT, shown.breedingRoomID);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
        else
        {
            pages.DestroyAllPopUpPages(PageAnimationType.HIDE_FROM_BOTTOM);
            BreedingRoomPages.OpenInBreeding(shown.breedingRoomID, fromBreedResultUI: true);
        }
    }
}
