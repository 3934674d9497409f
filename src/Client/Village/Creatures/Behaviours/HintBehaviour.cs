/*
 * On each entry swims to a meeting place from the shared anchors and keeps a hint effect on the
 * creature until exit; subclasses choose the effect, WanderBehaviour does the moving.
 */
using Vantor;

namespace ZOLT;

/// <summary>Waits at a place under a bubble that can be tapped.</summary>
public abstract class HintBehaviour : WanderBehaviour
{
    private SceneObject? hint;

    /// <summary>The effect that shows the bubble.</summary>
    protected abstract Template? HintEffect { get; }

    protected override void OnInit(object data)
    {
        InitData start = (InitData)data;
        SetAnchor(start.WanderAnchor);
        SetSpeed(start.Speed, start.RotateSpeed);
    }

    protected override void OnEnter(object? data)
    {
        base.OnEnter(data);
        // The anchor from OnInit is only what goes in; the one returned replaces it.
        SetAnchor(FrogmanAndSharkManager.Instance!.Anchors.TakeMeeting(this, WanderAnchor!));
        if (!hint.Alive())
        {
            hint = VillageEffects.Attach(SceneObject, HintEffect);
        }
    }

    protected override void OnExit(object? data) => hint.OrNull()?.Destroy();

    public sealed record InitData(SceneObject WanderAnchor, float Speed, float RotateSpeed);
}
