using Vantor;

namespace ZOLT;

/// <summary>Lies over a page that came by itself until a player can have seen all of it: an earlier tap was meant for what stood there before.</summary>
/// <remarks>Every page is deaf while it comes, which is enough for those that the player has opened. This adds to that time.</remarks>
public sealed class SurpriseShield : Script
{
    /// <summary>Seconds that players take to see what has changed under their finger.</summary>
    public const float ReactionTime = .5f;

    private const float Longest = 3;

    private float age;
    private float untouched;

    /// <summary>How long it stays once the page is complete.</summary>
    public float Seconds { get; set; } = ReactionTime;

    /// <summary>Whoever taps on, as in the fight or at the meal that has just ended, has not looked up yet: each tap makes it stay as long again.</summary>
    public bool OutlastsTaps { get; set; }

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
        if (!IsComplete)
        {
            return;
        }

        age += Engine.Time.RealFrameTime;
        untouched = OutlastsTaps && Engine.Input.Touches.Count > 0 ? 0 : untouched + Engine.Time.RealFrameTime;
        if (untouched >= Seconds || age >= Longest)
        {
            SceneObject.Destroy();
        }
    }
}
