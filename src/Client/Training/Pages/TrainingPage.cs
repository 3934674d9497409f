namespace ZOLT;

/// <summary>A page over the training stage. Whoever leaves it leaves the hall; pages that follow one another keep the stage.</summary>
public abstract class TrainingPage : PopupUIPanel
{
    public const string Music = "ZOLTMUSTrainingLp";

    /// <summary>The open water, where the shark can be touched.</summary>
    public ClickArea Water { get; set; } = null!;

    /// <summary>How the page goes when the player leaves the hall from it.</summary>
    protected virtual PageAnimationType Leaving => PageAnimationType.HIDE_FROM_LEFT;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(Leaving);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN, false);
        }
    }

    protected void CloseKeepingStage() => base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        base.OnCreated();
        Water.Clicked += Engine.Part<StageWindow>().Touch;
    }
}
