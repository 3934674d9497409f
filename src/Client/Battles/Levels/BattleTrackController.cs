using Vantor;

namespace ZOLT;

/// <summary>The ways that a camera can take through a place.</summary>
public sealed class BattleFieldPrinter : Script
{
    public List<PathMover> TrackList { get; } = [];
}

/// <summary>One such way, and what travels along it.</summary>
public sealed class BattleFieldTrack : Base
{
    public Transform Anchor { get; set; } = null!;

    public PathMover Track { get; set; } = null!;

    protected override void OnStart() => Track.Moved = Anchor;
}

/// <summary>Knows a scene's first way, and where its sharks fight and win.</summary>
public sealed class BattleTrackController : Script
{
    /// <summary>The one of the running scene; it is made when it is first asked for.</summary>
    public static BattleTrackController Instance => GameEngine.Current.Objects.FindScripts<BattleTrackController>() is [{ } known, ..]
        ? known
        : new SceneObject(nameof(BattleTrackController)).AddScript<BattleTrackController>();

    public BattleFieldPrinter? LevelPrinter { get; private set; }

    public PathMover? Track => LevelPrinter?.TrackList.FirstOrDefault();

    public Transform? FightAnchor_RTS { get; private set; }

    public Transform? WinnerAnchor_RTS { get; private set; }

    public void InitRTSAnchor(Transform fightAnchor, Transform winnerAnchor) => (FightAnchor_RTS, WinnerAnchor_RTS) = (fightAnchor, winnerAnchor);

    public void InitLevelPrinter(BattleFieldPrinter printer) => LevelPrinter = printer;

    public float GetTrackLength() => Track?.Route.Length ?? 0;
}
