/*
 * Splits the typed line at its colons and runs the command of that name. Names registered in
 * OnCreated run in the client; others fall through to DispatchCheatAction, which refuses unknown
 * UI commands and sends the rest to the server. Match commands come back through ExcuteMatchCmd,
 * the others through OnAnswered, which reports the result and may quit the game.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Runs the line that a developer types. What the client cannot do by itself goes to the server as an action.</summary>
public sealed class ConsolePanel : View
{
    /// <summary>After these the player in memory is no longer the one that the server has.</summary>
    private static readonly string[] EndTheGame = ["reset", "state.load", "profile.attach", "profile.detach", "tutorial.close", "migrate"];

    /// <summary>Views that have to look again after a command.</summary>
    private static readonly (string Message, string[] Commands)[] Refreshes =
    [
        (NotiConst.ARENA_CHECK_STATE, ["arena.tier"]),
        (PlayerDataUpdateEventConst.ARENA_CHEST_UPDATE,
        [
            "arena.chestprogress", "arena.chestrefresh", "arena.chestclaim", "arena.subschestprogress", "arena.subschestrefresh",
            "battle.cheatfinish",
        ]),
        (PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH,
        [
            "mapevent.refresh", "mapevent.progress", "mapevent.expire", "mapevent.winpoint", "story.create", "story.end", "boss.hp",
            "boss.level",
        ]),
        (NotiConst.DAILY_QUEST_DATA_REFRESH, ["quest.refresh", "quest.logindate"]),
        (NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH, ["landmark.end"]),
    ];

    /// <summary>
    /// Names must match exactly, case included. Registering a name twice keeps the later command.
    /// </summary>
    private readonly ConsoleCommands commands = [];

    public TextField CmdInput { get; set; } = null!;

    public PressWidget CmdButton { get; set; } = null!;

    public LogPanel Log { get; set; } = null!;

    /// <summary>Runs what stands in the input. A command that fails says why in the log.</summary>
    public void ExcuteCmd()
    {
        // "arena.tier:5" gives the parts "arena.tier" and "5". Split returns at least one part, so
        // even an empty input has a name, the empty one.
        ConsoleLine line = new(this, CmdInput.Text.Split(':'));
        Engine.Guard.Run($"command \"{line.Name}\"", () => commands.GetValueOrDefault(line.Name, DispatchCheatAction)(line));
        Log.Follow();
    }

    /// <summary>
    /// The type of the message is not checked, because OnCreated adds just RESTART_GAME to the
    /// list.
    /// </summary>
    public override void OnMessage(IMessage message) => Log.CloseLog();

    protected override void OnCreated()
    {
        // SceneCheat is an object, unlike the other groups, because it remembers which scripts it
        // has switched off. The registered commands keep it alive.
        new SceneCheat(Engine).Register(commands);
        BattleCheat.Register(commands, Log);
        PrintCheat.Register(commands);
        GameCheat.Register(commands);
        UICheat.Register(commands);
        commands["ss"] = SharkCheat.ExcuteCmd;
        // Shortens both waits to a second in the client's settings, sends the same command to the
        // server, and then resets the manager. If the send throws, the reset does not happen.
        commands["foodrush"] = line =>
        {
            FoodRush waits = DataManager.TrialFarm!.GetFoodRushSetting();
            waits.food_rush_trigger_time_s = waits.food_rush_cd_s = 1;
            DispatchCheatAction(line);
            line.Manager<TrialFarmFoodRushManager>(ManagerName.FoodRush).CheatReset();
        };
        MessageList.Add(NotiConst.RESTART_GAME);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        CmdInput.Text = "battle.trial";
        CmdButton.Clicked += ExcuteCmd;
        CmdInput.Submitted += _ =>
        {
            ExcuteCmd();
            StartRoutine(DelayFunc(0, GoOnTyping));
        };
    }

    /// <summary>The next command takes the place of the last, unless that has closed the console.</summary>
    private void GoOnTyping()
    {
        if (CmdInput.IsRunning)
        {
            CmdInput.Begin();
        }
    }

    private static string Unknown(ConsoleLine line) => $"This game knows no command \"{line.Name}\".";

    private void DispatchCheatAction(ConsoleLine line)
    {
        // A registered UI command never gets this far by way of ExcuteCmd, so a name with this
        // prefix is unknown and stays in the client.
        if (line.Name.StartsWith(UICheat.Prefix, StringComparison.Ordinal))
        {
            Engine.Log.Warning(Unknown(line));
            return;
        }

        GameActionManager actions = line.Manager<RemoteManager>(ManagerName.Remote).GameActions;
        // Match commands return early: they send neither the refresh messages nor ON_CHEAT_SENT.
        if (line.Name.StartsWith("match.", StringComparison.Ordinal))
        {
            Log.CloseLog();
            actions.RunActionBlockUI<object>(new MatchCheat { command = line.Name, args = [.. line.Parts] }, ExcuteMatchCmd);
            return;
        }

        // The arguments repeat the name in first place, so the first real argument has index 1, as
        // in ConsoleLine.
        actions.RunActionEx(new Cheat { command = line.Name, args = [.. line.Parts] }, answer => OnAnswered(line, answer));
        // The refreshes do not depend on whether the answer is a success. "battle.cheatfinish",
        // for example, sends ARENA_CHEST_UPDATE.
        foreach ((string message, _) in Refreshes.Where(row => row.Commands.Contains(line.Name)))
        {
            facade.SendAsynMessageCommand(message);
        }

        facade.SendAsynMessageCommand(NotiConst.ON_CHEAT_SENT);
    }

    private void ExcuteMatchCmd(NetActionCallbackContext answer)
    {
        if (ArenaMatchmaking.MatchOf(answer) is { } match)
        {
            ArenaManager.CheatMatch(match);
        }
    }

    private void OnAnswered(ConsoleLine line, NetActionCallbackContext answer)
    {
        // A failed command ends here, so a refused "reset" neither clears the preferences nor
        // quits.
        if (!answer.Success)
        {
            line.ShowMessageBox("Error", answer.DebugErrorMessage ?? "");
            return;
        }

        // A successful answer does not prove that the command exists, so the name is looked up
        // before it is reported as done.
        line.Log(CheatActionHandler.Knows(line.Name) || EndTheGame.Contains(line.Name) ? $"\"{line.Name}\" is done." : Unknown(line));
        Log.Follow();
        if (line.Name == "reset")
        {
            Engine.Preferences.Clear();
        }

        if (EndTheGame.Contains(line.Name))
        {
            Engine.App.Quit();
        }
    }
}
