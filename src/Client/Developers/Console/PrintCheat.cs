/*
 * Shows the developer values from the running game and its configuration. Short results are built
 * inside Register, while the table digest and the tutorial state have methods of their own. Output
 * goes through the ConsoleLine, to the log, a message box or both. Some commands take the first
 * argument as the ID, type or group to look up.
 */
using System.Security.Cryptography;
using System.Text;
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Commands that tell what the game knows, in the log or in a box.</summary>
internal static class PrintCheat
{
    public static void Register(ConsoleCommands commands)
    {
        commands["log.toggle"] = line =>
        {
            // The coming state is written before the switch, so "False" goes out while the log is
            // still on.
            line.Log((!line.Engine.Log.Enabled).ToString());
            line.Engine.Log.Enabled ^= true;
        };
        commands["page.show"] = line => line.ShowMessageBox("Pages", $"{line.Game.PageManager}");
        commands["now"] = line =>
        {
            // The time is read once, so that the log and the box show the same moment.
            long now = TimeUtil.ServerTime;
            line.Log($"timestamp:{now}");
            line.ShowMessageBox("time now", "UTC:" + TimeUtil.ConvertSecondsToDateTime(now).ToString());
        };
        commands["boss.show"] = line =>
        {
            // The same ID is looked up twice, because name and picture come from the general
            // breed, while the battle tag needs it as a fightable one.
            IBreedIdentifiable breed = DataManager.Breeds.GetBreedIdentifiable(line.Text);
            string tag = DataManager.Breeds.Get<IBreedFightable>(line.Text).BattleTag;
            line.ShowMessageBox(SharkNames.Of(breed), $"{tag}:{breed.VisualId}");
        };
        // Each event takes one line, as name, comma and ID. If none has the type, the box has an
        // empty body.
        commands["event.get"] = line => line.ShowMessageBox(
            line.Text, string.Concat(DataManager.LiveEventData.GetEventsWithType(line.Text).Select(static e => $"{e.EventName},{e.EventId}\n")));
        commands["config.md5"] = ShowTablesDigest;
        commands["print.featureunlock"] = line => line.Log(DataManager.GameConfigCollection.GetFeatureUnlockConfig().ToJson());
        commands["print.abtestgroup"] = line => line.Log($"ABTestGroup.{line.Text} = {DataManager.ABGroupData?.GetGroupId(line.Text)}");
        commands["print.tutorialver"] = PrintTutorial;
        commands["promotion.debug"] = line => line.Manager<PromotionPacksManager>(ManagerName.PromotionPacks).DebugPrint();
        commands["patch.debug"] = line => line.ShowMessageBox("No Patch", "No Patch");
    }

    /// <summary>Two clients with the same tables show the same digits.</summary>
    private static void ShowTablesDigest(ConsoleLine line)
    {
        // The signatures are joined in the order in which they come, so the digest depends on that
        // order as well as on the contents.
        string signatures = string.Concat(DataManager.GameConfigCollection.GetSignatures().Select(static table => table.Signature));
        string digest = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(signatures)));
        line.Log(digest);
        line.ShowMessageBox("config md5", digest);
    }

    private static void PrintTutorial(ConsoleLine line)
    {
        TutorialManager tutorial = line.Manager<TutorialManager>(ManagerName.Tutorial);
        line.Log($"Tutorial Ver = {tutorial.TrackedVersion}");
        // Without a current script the name is null, and nothing follows the equals sign.
        line.Log($"Script Id = {tutorial.CurrentTutorialScript?.Name}");
        line.Log($"Action Id = {tutorial.CurrentActionStep}");
    }
}
