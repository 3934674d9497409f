using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Plays a chain of scenes one after the other and keeps a camera on something that moves in them.</summary>
/// <remarks>It sits beside the player of the scenes.</remarks>
public sealed class TutorialTimelineDirectorHelper : Base
{
    public List<AnimationClip> TimelineAssets { get; } = [];

    public int TimelineIndex { get; set; }

    /// <summary>The last scene goes on until someone ends it.</summary>
    public bool FinalTrackLoop { get; set; } = true;

    /// <summary>Null leaves all cameras alone.</summary>
    public Camera? TimelineCamera { get; set; }

    /// <summary>Name of what the camera follows.</summary>
    public string GameObjectCameraFocused { get; set; } = "";

    public Vector3 OffSetCameraFocused { get; set; }

    /// <summary>Further distance along the z axis.</summary>
    public float DistanceCameraFocused { get; set; }

    public bool IsPlayingFinalTimeline => TimelineIndex + 1 == TimelineAssets.Count;

    private TimelinePlayer Director => SceneObject.GetScript<TimelinePlayer>()!;

    public override void ManageLateUpdate()
    {
        if (TimelineCamera.Alive() && Engine.Objects.Find(GameObjectCameraFocused) is { } followed)
        {
            TimelineCamera.Transform.Position = followed.Transform.Position + OffSetCameraFocused + new Vector3(0, 0, DistanceCameraFocused);
        }
    }

    protected override void OnStart()
    {
        RegisterLateUpdateScript();
        Director.Finished += PlayNext;
        Play();
    }

    private void PlayNext()
    {
        if (!IsPlayingFinalTimeline)
        {
            TimelineIndex = Math.Clamp(TimelineIndex + 1, 0, TimelineAssets.Count - 1);
            Play();
        }
    }

    private void Play() => Director.Play(TimelineAssets[TimelineIndex], loops: IsPlayingFinalTimeline && FinalTrackLoop);
}
