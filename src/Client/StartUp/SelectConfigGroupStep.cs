/*
 * Makes sure a config group is set before start-up goes on, asking the player only when none is
 * set and the server knows no profile for this device. The profile query answers through a
 * callback, so the step polls a nullable flag between frames, then polls the tables until the
 * page's choice has reached them.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Lets a newcomer choose the group of players whose design tables the game uses.</summary>
internal sealed class SelectConfigGroupStep : IStartUpStep
{
    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        ConfigManagerLoader tables = run.Remote.ConfigLoader;
        if (tables.HasConfigGroup)
        {
            yield break;
        }

        // Null means no answer yet; false also covers a reply with an error code or message, so a
        // failed query leads to the choice page.
        bool? hasProfile = null;
        AskForProfile(run, answer => hasProfile = answer);
        yield return Wait.Until(() => hasProfile is not null);
        if (hasProfile == true)
        {
            yield break;
        }

        PageManager pages = run.Facade.RequireManager<PageManager>(ManagerName.PageManager);
        pages.PopUpPage(PageEnum.APP_SELECT_ABGROUP, arg: SelectABGroupPanel.Ask(tables.SetConfigGroup));
        // The page was handed SetConfigGroup as its callback, so this wait ends through the
        // player's choice.
        yield return Wait.Until(() => tables.HasConfigGroup);
        Qeltra.PushCustomPlayerStartChoices(ConfigManagerLoader.GetConfigGroupID());
    }

    /// <summary>A login makes a profile for a new device, so this has to be asked before.</summary>
    private static void AskForProfile(StartUpRun run, Action<bool> hear)
    {
        DeviceIdHelper device = new(run.Config.Services, run.Config.Servers!.DeviceIdKey);
        new DeviceClient(run.Http).QueryStatus(
            run.Config.Data.ServerAddress + DeviceClient.RelativeUrl,
            new QueryDeviceStatusAction { Platform = device.GetDevicePlatform(), DeviceId = device.GetDeviceId() },
            answer => hear(answer is { ErrorCode: 0, ErrorMessage: null or "", HasProfile: true }));
    }
}
