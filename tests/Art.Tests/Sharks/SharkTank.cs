/*
 * Sets up a game with its content, the shark models and the icons, in that order, and ends it with
 * Dispose. Put loads a model's template, copies it and runs two frames before handing the copy
 * over.
 */
using Vantor;
using ZOLT.Art.Icons;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Tests.Sharks;

/// <summary>A game without a window that knows all sharks.</summary>
public sealed class SharkTank : IDisposable
{
    public SharkTank()
    {
        Game.Engine.Assets.AddSource(ContentFolder.OfGame());
        Models = new SharkModels(Game.Engine);
        GameIcons.AddAll(Game.Engine, Models);
    }

    public HeadlessGame Game { get; } = new();

    public SharkModels Models { get; }

    /// <summary>
    /// Filtered afresh at each reading, so it also covers what was logged since the last one.
    /// </summary>
    public IEnumerable<string> Complaints => Game.Entries.Where(static entry => entry.Level >= LogLevel.Warning).Select(static entry => entry.Message);

    /// <summary>A live model with its skin on.</summary>
    public SceneObject Put(SharkVisual visual)
    {
        SceneObject shark = Game.Engine.Assets.Load<Template>(visual.Path)?.Copy()
            ?? throw new InvalidOperationException($"There is no {visual.Path}.");
        Game.Frames(2);
        return shark;
    }

    public void Dispose() => Game.Dispose();
}
