namespace ZOLT;

/// <summary>Says what the player lacks.</summary>
[MessageCommand("OnMissingItem")]
public sealed class MissingItemCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (message.Body is MissingUIViewParam missing)
        {
            Facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet(
                "MISSING_ITEMS", ("ITEMS", string.Join("  ", missing.MissItems.Select(ItemPictures.Price)))));
            missing.Fail();
        }
    }
}
