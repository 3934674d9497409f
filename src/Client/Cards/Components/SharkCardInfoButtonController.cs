using Vantor;

namespace ZOLT;

/// <summary>A button on the card that asks whoever shows it to tell more about the shark.</summary>
public sealed class SharkCardInfoButtonController : SharkCardComponentController
{
    public PressWidget button { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        button.AddButtonClickEvent(() =>
        {
            if (fishData is { } fish)
            {
                facade.SendMessageCommand(NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, fish);
            }
            else
            {
                facade.SendMessageCommand(NotiConst.ON_BREED_INFO_BUTTON_CLICKED, breedID);
            }
        });
    }
}
