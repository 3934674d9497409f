using Vantor;

namespace ZOLT;

/// <summary>Lies over a page that came by itself until a player can have seen all of it: an earlier tap was meant for what stood there before.</summary>
/// <remarks>Every page is deaf while it comes, which is enough for those that the player has opened. This adds to that time.</remarks>
public sealed class SurpriseShield : Script
{
    /// <summary>Seconds that players take to see what has changed under their finger.</summary>
    public const float ReactionTime = .5f;

    /// <summary>How long it stays once the page is complete.</summary>
    public float Seconds { get; set; } = ReactionTime;

    /// <summary>Its last button comes when all gifts have landed.</summary>
    private bool IsComplete => CanvasSystem.AllowsTouches(SceneObject)
        && SceneObject.Parent!.GetScriptInTree<RewardStage>() is not { Collect.Active: false };

    protected override void OnCreated()
    {
        SceneObject.AddScript<Placement>();
        SceneObject.AddScript<TouchShield>();
    }

    protected override void OnUpdate()
    {
        if (IsComplete && (Seconds -= Engine.Time.RealFrameTime) <= 0)
        {
            SceneObject.Destroy();
        }
    }
}
