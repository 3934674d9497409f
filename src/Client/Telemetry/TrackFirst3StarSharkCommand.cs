namespace ZOLT;

/// <summary>Reports the player's first shark with three stars.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FIRST_3_STAR_SHARK)]
public sealed class TrackFirst3StarSharkCommand : ControllerCommand
{
    public override void Execute(IMessage message) => PluginManager.TrackEvent("1st_3star_shark");
}
