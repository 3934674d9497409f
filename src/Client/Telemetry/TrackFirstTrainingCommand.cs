namespace ZOLT;

/// <summary>Counts the player's first training as a milestone.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FIRST_TRAINING)]
public sealed class TrackFirstTrainingCommand : ControllerCommand
{
    public override void Execute(IMessage message) => PluginManager.TrackEvent("1st_training");
}
