/*
 * Changes drawing quality, frame rate, time scale and scene contents from the console. Drawing
 * commands write to the engine's DrawingWorld, while particles and animators go through a Switch
 * each. A Switch keeps the scripts it has stopped between two calls, so the same SceneCheat must
 * serve both.
 */
using Vantor;

namespace ZOLT;

/// <summary>Commands that change how fast the game runs and what it draws, to find out what costs time.</summary>
internal sealed class SceneCheat(GameEngine engine)
{
    /// <summary>
    /// Particle systems go off with their whole scene object; animators are merely disabled, so
    /// their objects stay active.
    /// </summary>
    private readonly Switch<ParticleSystem> particles = new(engine, static (system, on) => system.SceneObject.Active = on);
    private readonly Switch<Animator> animators = new(engine, static (animator, on) => animator.Enabled = on);

    private DrawingWorld World => engine.Part<DrawingWorld>();

    public void Register(ConsoleCommands commands)
    {
        // There is one way of drawing, in three degrees of cost.
        commands["deferred"] = _ => World.Quality = DrawingQuality.Full;
        commands["forward"] = _ => World.Quality = DrawingQuality.Medium;
        commands["vertex"] = _ => World.Quality = DrawingQuality.Low;
        // A missing or unreadable number counts as level 0 and raises no error.
        commands["shader.lod"] = line =>
            World.Quality = World.Quality.WithDetail(int.TryParse(line.Text, out int level) ? level : 0);
        commands["quality.set"] = SetQuality;
        commands["FPS30"] = _ => engine.App.TargetFrameRate = 30;
        commands["FPS60"] = _ => engine.App.TargetFrameRate = 60;
        commands["time"] = line => engine.Time.Scale = line.Decimal;
        commands["pro.tparti"] = _ => particles.Toggle();
        commands["pro.tanim"] = _ => animators.Toggle();
        // Flips this one part and leaves the others: with shadows already off, the first call
        // leaves both off and the second just the shadows.
        commands["pro.tlight"] = _ => World.SwitchedOff ^= LightParts.Lights;
        commands["pro.tshadow"] = _ => World.SwitchedOff ^= LightParts.Shadows;
        // Only "true" brings the lights back. "false", any other text or no argument switches them
        // off, and repeating the command changes nothing.
        commands["light.toggle"] = line =>
            World.SwitchedOff = bool.TryParse(line.Text, out bool on) && on ? World.SwitchedOff & ~LightParts.Lights : World.SwitchedOff | LightParts.Lights;
        commands["shark.count"] = line => VillageSettings.Instance.Village.maxSceneSharkCount = line.Number();
        commands["shark.counting"] = line => line.Log($"There're {engine.Objects.FindScripts<SharkInScene>().Count} Sharks in Scene now.");
        // Without an instance the argument is not even read, so a missing number raises no error
        // then.
        commands["sa.add"] = line => FrogmanAndSharkManager.Instance?.SeaAnimals.BringVisitor(line.Number());
        commands["grid"] = line => line.Send(NotiConst.BUILDING_TRY_DEBUG_GRID);
    }

    private void SetQuality(ConsoleLine line)
    {
        // The cast accepts any whole number, so the pattern lets just the three known levels
        // through; others are ignored without a restart.
        if ((DeviceLevel)line.Number() is (DeviceLevel.Low or DeviceLevel.Mid or DeviceLevel.High) and var level)
        {
            engine.Part<QualityManager>().SetLevel(level);
            line.Send(NotiConst.RESTART_GAME);
        }
    }

    /// <summary>Switches all running scripts of a kind off, and later the same ones on again.</summary>
    private sealed class Switch<T>(GameEngine engine, Action<T, bool> set)
        where T : Script
    {
        private readonly List<T> off = [];

        /// <remarks>What was switched off in a scene that has gone counts no more.</remarks>
        public void Toggle()
        {
            // Dead scripts must go before the count. If all three stopped scripts have died with
            // their scene, the list is empty and this call switches the new scene's scripts off.
            off.RemoveAll(static script => !script.Alive());
            bool on = off.Count > 0;
            if (!on)
            {
                // Scripts that were not running are left out, so that switching on later does not
                // start them.
                off.AddRange(engine.Objects.FindScripts<T>().Where(static script => script.IsRunning));
            }

            off.ForEach(script => set(script, on));
            if (on)
            {
                off.Clear();
            }
        }
    }
}
