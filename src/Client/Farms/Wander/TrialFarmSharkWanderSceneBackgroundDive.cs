using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The chasm through which sharks dive: its two walls are a land's ground stood on end, and they rush upwards.</summary>
public sealed class TrialFarmSharkWanderSceneBackgroundDive : Script
{
    private SceneObject? diverBackground;
    private SceneObject? diverBackgroundSection;

    /// <summary>Is on while the walls move.</summary>
    public CameraEffect Blur { get; set; } = null!;

    /// <summary>The water that rushes past.</summary>
    public Template DiverBackgroundPrefab { get; set; } = null!;

    /// <summary>How much farther from the middle the walls stand than a land's floor lies below it; in a wide picture they make way.</summary>
    public float WallsApart { get; set; }

    /// <param name="walls">Null dives through open water.</param>
    /// <param name="water">The colour out of which they come.</param>
    public void Dive(FarmGround? walls, Vector3 water, WanderDiveSetting setting)
    {
        Stop();
        diverBackground = DiverBackgroundPrefab.Copy(SceneObject);
        diverBackgroundSection = new SceneObject("Chasm", SceneObject);
        diverBackgroundSection.Transform.LocalPosition = setting.DiveDashBackgroundStartPosition;
        if (walls is not null)
        {
            // The right wall is turned the other way, so it begins at the foot.
            float apart = MathF.Max(WallsApart, (6.3f * Blur.SceneObject.GetScript<Camera>()!.Aspect) - 2.25f);
            AddWall(new Vector3(-apart, 0, 0), -90);
            AddWall(new Vector3(apart, -FarmSliceView.Width * (FarmSliceView.Count + 1), 0), 90);
        }

        Blur.Enabled = true;
        StartRoutine(Move(diverBackgroundSection.Transform, setting));

        void AddWall(Vector3 place, float turn)
        {
            SceneObject wall = new("Wall", diverBackgroundSection);
            (wall.Transform.LocalPosition, wall.Transform.LocalAngles) = (place, new Vector3(0, 0, turn));
            FarmSliceView.Strip(wall, walls, water);
        }
    }

    public void Stop()
    {
        Blur.Enabled = false;
        StopRoutines();
        diverBackground.OrNull()?.Destroy();
        diverBackgroundSection.OrNull()?.Destroy();
    }

    protected override void OnStart() => Blur.Enabled = false;

    private static IEnumerator<Wait?> Move(Transform chasm, WanderDiveSetting setting)
    {
        yield return Wait.Seconds(setting.DiveDashBackgroundMoveDelay);
        yield return Wait.Over(setting.DiveDashBackgroundDuration, Easing.Linear, share =>
            chasm.LocalPosition = Vector3.Lerp(setting.DiveDashBackgroundStartPosition, setting.DiveDashBackgroundEndPosition, share));
    }
}
