using Vantor;
using Vantor.Benchmarks;
using Vantor.Desktop;
using ZOLT;
using ZOLT.Gallery;

// Measures the engine against a plain loop that sends the same buffers with the same shaders. Both take turns in one run,
// so that other work on the machine hits them alike.
// Its arguments: a gallery entry, the seconds to wait first, and "low" or "mid" for less than the full quality. The two globes: "play-arena-far 40" and
// "play-trials-far 30".
// Without arguments, or with only "low", "mid" or "high", it measures a played village and its pages instead.
const int rounds = 8;
const int framesPerRound = 15;

using DesktopGame game = new("Drawing benchmark", "benchmark");
if (args is [] or ["low" or "mid" or "high"])
{
    new PlayedVillage(game.Engine).Measure(args is [{ } level] ? Enum.Parse<DeviceLevel>(level, ignoreCase: true) : null);
    return;
}

string scene = args[0];
(GalleryCatalog.Find(scene) ?? throw new ArgumentException($"There is no scene \"{scene}\".")).Open(game.Engine);
DrawingWorld world = game.Engine.Part<DrawingWorld>();
double begin = args.Length > 1 ? double.Parse(args[1]) : 0;

// Chosen here, the level also holds against the one that a starting game would find for the machine.
QualityManager.Instance.SetLevel(args.Length > 2 ? Enum.Parse<DeviceLevel>(args[2], ignoreCase: true) : DeviceLevel.High);

// Reef and sharks take shape on other threads; measuring begins when they are whole.
for (int i = 0; i < 30 || game.Engine.Time.RealNow < begin || game.Engine.Work.IsBusy; i++)
{
    Step();
}

PlainLoop plain = new(game.Engine, game.Renderer);
LoopTimes engineTimes = new();
LoopTimes plainTimes = new();
for (int round = 0; round < rounds; round++)
{
    engineTimes.Measure(Step, framesPerRound);
    plainTimes.Measure(plain.Frame, framesPerRound);
}

foreach (IGrouping<string, Renderer> group in world.Renderers.GroupBy(renderer => renderer.SceneObject.Name))
{
    int triangles = group.Sum(renderer => renderer switch
    {
        MeshRenderer { Mesh: { } mesh } => mesh.TriangleCount,
        SkinnedMeshRenderer { Mesh: { } mesh } => mesh.TriangleCount,
        _ => 0,
    });
    if (triangles > 0)
    {
        Console.WriteLine($"{group.Count(),3} x {group.Key,-10} {triangles,7} triangles");
    }
}

Print("engine", engineTimes);
Print("plain loop", plainTimes);
Console.WriteLine($"ratio       {engineTimes.Median / plainTimes.Median:0.00} of the medians, {engineTimes.Work / plainTimes.Work:0.00} of the processor time");

static void Print(string name, LoopTimes times) => Console.WriteLine(
    $"{name,-11} median {times.Median:0.0} ms a frame, best {times.Best:0.0}; processor time {times.Work:0.0}, busiest thread {times.BusiestThread:0.0}");

// Pages of a running game would hide what is to be measured.
void Step()
{
    if (game.Engine.Part<AppFacade>().GetManager<PageManager>(ManagerName.PageManager) is { Inited: true } pages && pages.IsAnyPageShowed())
    {
        pages.DestroyAllPopUpPages(PageAnimationType.NULL);
    }

    // A weak machine would show fewer sharks; all levels are measured with the same crowd.
    if (FrogmanAndSharkManager.Instance is not null)
    {
        VillageSettings.Instance.Village.maxSceneSharkCount = int.MaxValue;
    }

    game.Engine.Step();
}
