using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Puts a new player into a group of design tables: chance decides, and on a developer's machine the developer may.</summary>
/// <remarks>The choice holds for the first login, whose answer names the group in which the server wants the player.</remarks>
internal sealed class ChooseGroupStep : IStartUpStep
{
    public float Progress => 0.5f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        if (run.Remote.ConfigLoader.HasConfigGroup)
        {
            yield break;
        }

        QueryDeviceStatusResponse? status = null;
        DeviceIdHelper device = run.Config.Device!;
        new DeviceClient(run.Http).QueryStatus(
            run.Config.Data.ServerAddress + DeviceClient.RelativeUrl,
            new() { Platform = device.GetDevicePlatform(), DeviceId = device.GetDeviceId() },
            answer => status = answer);
        yield return Wait.Until(() => status is not null);
        if (status is { ErrorCode: 0, ErrorMessage: null or "", HasProfile: true })
        {
            yield break;
        }

        ErrorHandlingUIViewParam question = SelectABGroupPanel.Ask(run.Remote.ConfigLoader);
        if (run.Config.HasTools)
        {
            run.Facade.RequireManager<PageManager>(ManagerName.PageManager).PopUpPage(
                PopUpLayer.SYSTEM, PageEnum.APP_SELECT_ABGROUP, PageAnimationType.SHOW_WITHOUT_ANIM, question, single: true);
            yield return Wait.Until(() => run.Remote.ConfigLoader.HasConfigGroup);
        }
        else
        {
            question.Callback!(SelectABGroupPanel.Draw(run.Engine.Random));
        }
    }
}
