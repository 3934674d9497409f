/*
 * Chooses between a content command, the help text and the game, and returns the exit code. For
 * the game it takes the data folder, picks a server, opens the window, fills AppConfig and only
 * then loads the first scene. The using declarations unwind in reverse: log and window close
 * before the own server, and the data folder goes last because the others write into it.
 */
using System.Diagnostics;
using Dorvane.BaseGame.Core.HMACUtils;
using Vantor;
using Vantor.Desktop;
using ZOLT;
using ZOLT.Art;
using ZOLT.Game;
using ZOLT.OTA;

Stopwatch sinceStart = Stopwatch.StartNew();
if (ContentCommands.AreMeant(args))
{
    return ContentCommands.Run(args);
}

// Comes before Parse, which would reject a lone --help for lacking a value.
if (GameArguments.AsksForHelp(args))
{
    Console.WriteLine(GameArguments.Usage);
    return 0;
}

try
{
    GameArguments arguments = GameArguments.Parse(args);
    using DataFolder data = new(arguments.Data);
    // The game opens all the same, on a passing folder, and AppConfig carries the obstacle along;
    // the exit code is then 1.
    if (data.Obstacle is { } obstacle)
    {
        Console.Error.WriteLine($"{obstacle.Title}. {obstacle.Text}");
    }

    // The server starts and the reef takes shape while the window opens.
    ReefAhead.Begin();
    // Also not null for "--server none", which therefore starts no own server.
    KnownServer? otherServer = KnownServer.Find(arguments, ShippedContent.ReadSettings(AppContext.BaseDirectory));
    await using OwnServer? ownServer =
        otherServer is null && data.Obstacle is null
            ? new OwnServer(OwnServer.OptionsFor(data.Path, arguments.HasTools))
            : null;
    using DesktopGame game = new("Reef Village", data.Path, arguments.Width, arguments.Height);
    using LogFile log = new(game.Engine);
    GameEngine engine = game.Engine;
    ownServer?.LogTo(engine.Log);
    engine.Assets.Types.Add(typeof(AppFacade).Assembly);
    if (!ShippedContent.Open(engine))
    {
        Console.Error.WriteLine($"The folder \"{AssetBundleConst.PreinstallFolder}\" beside the program is missing or damaged. Please install the game again.");
        return 1;
    }

    AppConfig config = engine.Part<AppConfig>();
    config.ServerSource = otherServer ?? (IGameServerSource?)ownServer;
    config.Obstacle = data.Obstacle;
    config.Offline = arguments.IsOffline;
    if (arguments.IsOffline)
    {
        // Nobody will ever check what is signed.
        Md5Signature.SetDefaultKey(Guid.NewGuid().ToString());
    }

    engine.Part<AppFacade>().AppGameManager.AddScript<ReadyReport>(report => report.SinceStart = sinceStart);
    if (ownServer?.DriftWatch is { } watch)
    {
        engine.Part<AppFacade>().AppGameManager.AddScript<DriftReport>(report => report.Watch = watch);
    }

    if (arguments.HasTools)
    {
        DeveloperOverlay.Open(engine);
    }

    engine.Scenes.Load(SceneSwitchManager.LoadingScene);
    using EndSignals signals = new();
    try
    {
        game.Run(() => signals.HaveCome);
    }
    catch (Exception crash)
    {
        // Logged here because the rethrow disposes the log on its way out.
        engine.Log.Write(LogLevel.Assert, $"The game has crashed: {crash.Message}", crash);
        throw;
    }

    // Needs the engine and the own server still alive, so it runs before the using declarations
    // unwind.
    Farewell.SendWhatIsLeft(engine);
    return data.Obstacle is null ? 0 : 1;
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{mistake.Message}\n\n{GameArguments.Usage}");
    return 2;
}
catch (DisplayMissingException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
