/*
 * Clicks the village's shark button in a served game and reads the pushed event back, to check
 * that it carries the player's profile and diamonds.
 */
using Newtonsoft.Json.Linq;
using OrbekServices;
using Vantor;

namespace ZOLT.Client.Tests.Telemetry;

public sealed class ButtonTrackerTests : ServedTest
{
    [Fact]
    public void TheMenusGreatButtonsTellWhatThePlayerHas()
    {
        using GameRun run = new(FindServer);
        StandInServices services = new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock);
        run.Engine.Part<AppConfig>().Services = new ServicesLibrary(services);
        run.RunIntoVillage();
        run.Game.Run(2);
        run.Find<HudButtonShark>()!.SceneObject.GetScript<PressWidget>()!.Click();

        JObject told = JObject.Parse(Assert.Single(services.PushedEvents, static e => e.Name == "hud_sharks").Json);
        Assert.Equal(
            (DataManager.ProfileId, DataManager.Wallet!.GetDiamonds()), ((string?)told["custom_profile_id"], (int)told["dimond_holding"]!));
    }
}
