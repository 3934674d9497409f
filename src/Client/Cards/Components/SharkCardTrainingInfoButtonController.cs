using Vantor;

namespace ZOLT;

/// <summary>A button on a shark's card that asks for its training.</summary>
public sealed class SharkCardTrainingInfoButtonController : SharkCardComponentController
{
    public PressWidget button { get; set; } = null!;

    protected override void OnInit() => button.SceneObject.Active = fishData is not null;

    protected override void OnCreated()
    {
        base.OnCreated();
        button.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.SHOW_TRAINING_SHARK, fishData));
    }
}
