using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>Moves and turns the stage's camera after the shark. It comes to rest while there is food in the water.</summary>
public sealed class SharkFeedingCameraMan : Base
{
    /// <summary>Share of the way to the shark that the view turns in a step.</summary>
    private const float Turning = 0.1f;

    /// <summary>Share of the way to its new place that the shark's round goes in a step.</summary>
    private const float LapPace = 0.06f;

    /// <summary>Share of its width that the shark's round keeps while the camera rests: a shark is nearly as long as the picture is wide.</summary>
    private const float RestingWidth = 0.3f;

    private Vector3 lapPlace;

    public SharkStageFeed Stage { get; set; } = null!;

    public SharkFeedingFoodController FoodController { get; set; } = null!;

    /// <summary>The shark's round. While the camera rests, it is short and lies in the middle of the picture, or the shark would swim out of it.</summary>
    public SceneObject Lap { get; set; } = null!;

    /// <summary>From the shark to where the camera would like to be.</summary>
    public Vector3 FollowDist { get; set; } = new(0, 0, -10);

    /// <summary>From the shark to where the camera looks under any other page than the one that feeds.</summary>
    public Vector3 UIFollowFocusOffSet { get; set; } = new(0, -8, 0);

    public float FollowMaxSpeed { get; set; } = 0.1f;

    /// <summary>Share of its way that the camera goes in a step.</summary>
    public float FollowSpeed { get; set; } = 0.1f;

    public float Accel { get; set; } = 0.005f;

    /// <summary>The least and the most of x, y and z, counted from the stage's middle.</summary>
    public Vector2[] CameraArea { get; set; } = [new(-5, 5), new(-5, 5), new(-5, 5)];

    protected override void OnStart() => lapPlace = Lap.Transform.LocalPosition;

    protected override void OnFixedStep()
    {
        FollowSpeed = Math.Clamp(FollowSpeed + (FoodController.GetFoodCount() > 0 ? -Accel : Accel), 0, FollowMaxSpeed);
        bool rests = FollowSpeed == 0;
        float middle = rests ? Stage.Transform.PointToLocal(Transform.Position - (Transform.Forward * FollowDist.Z)).X : lapPlace.X;
        Lap.Transform.LocalPosition = Vector3.Lerp(Lap.Transform.LocalPosition, lapPlace with { X = middle }, LapPace);
        Lap.Transform.LocalScale = Vector3.Lerp(Lap.Transform.LocalScale, Vector3.One with { X = rests ? RestingWidth : 1 }, LapPace);
        if (rests)
        {
            return;
        }

        Vector3 shark = Stage.SharkPosition;
        Transform.LocalPosition = Vector3.Clamp(
            Vector3.Lerp(Transform.LocalPosition, Stage.Transform.PointToLocal(shark) + FollowDist, FollowSpeed),
            new Vector3(CameraArea[0].X, CameraArea[1].X, CameraArea[2].X),
            new Vector3(CameraArea[0].Y, CameraArea[1].Y, CameraArea[2].Y));
        bool isFeeding = PageManager?.GetNormalPopUpPages() is [.., PageEnum.SHARK_FEED_STAGE];
        Vector3 focus = shark + (isFeeding ? Vector3.Zero : UIFollowFocusOffSet);
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(focus - Transform.Position), Turning);
    }
}
