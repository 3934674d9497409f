/*
 * Carries one frame from the clock through input, fixed steps, updates, late updates and layout to
 * the finished picture. Each step relies on those before it, so moving a call changes what later
 * ones see.
 */
namespace Vantor;

/// <summary>The order of one frame. Everything that happens in the game happens in one of these steps.</summary>
internal sealed class FrameLoop(GameEngine engine)
{
    public void Run()
    {
        // Read even in paused frames, which end before any game step.
        engine.Time.ReadClock();
        engine.App.Update();
        if (engine.App.IsPaused)
        {
            return;
        }

        engine.Time.BeginFrame();
        engine.Input.Sample();
        engine.Phases.Run(FramePhase.TouchesSampled);

        RunFixedSteps();

        engine.Lifecycle.RunStarts();
        engine.Scripts.RunUpdates();
        engine.Phases.Run(FramePhase.PointerEvents);
        engine.Work.Run();
        engine.Timers.Run();
        engine.Routines.RunFrame();
        engine.Phases.Run(FramePhase.Animation);

        // Starts run again before late updates, for scripts that the steps since the last call
        // brought in.
        engine.Lifecycle.RunStarts();
        engine.Scripts.RunLateUpdates();
        engine.Scenes.Apply();
        engine.Phases.Run(FramePhase.Visibility);

        engine.Lifecycle.RunStarts();
        engine.Destruction.Run();

        engine.Phases.Run(FramePhase.Layout);
        engine.Renderer.Render(engine);
        engine.Routines.RunEndOfFrame();
        // Clears what end-of-frame routines destroyed, after the picture is drawn.
        engine.Destruction.Run();
        engine.Renderer.Present();
        engine.Work.PictureStands();
    }

    private void RunFixedSteps()
    {
        engine.Lifecycle.RunStarts();
        // May run no step or several in one frame.
        while (engine.Time.TryBeginFixedStep())
        {
            engine.Scripts.RunFixedSteps();
            engine.Phases.Run(FramePhase.Contacts);
            engine.Routines.RunFixedStep();
            engine.Destruction.Run();
            engine.Time.EndFixedStep();
        }
    }
}
