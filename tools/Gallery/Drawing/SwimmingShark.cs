/*
 * Moves a skinned shark along a closed path and bends its joints in a wave. Put makes the object
 * and sets its properties, OnCreated builds the chain of joints and binds the mesh, and OnUpdate
 * works out place and pose from the engine's time alone.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>Swims a flat eight and beats with its tail.</summary>
internal sealed class SwimmingShark : Script
{
    private readonly Transform[] joints = new Transform[LoftedFish.JointCount];

    public SwimRound Round { get; set; }

    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    public float Length { get; set; } = 3;

    public static SwimmingShark Put(Mesh mesh, Material material, float length, SwimRound round) =>
        new SceneObject("Shark").AddScript<SwimmingShark>(shark =>
            (shark.Mesh, shark.Material, shark.Length, shark.Round) = (mesh, material, length, round));

    /// <summary>
    /// Length, Mesh and Material are read only here, so later changes to them have no effect; Round
    /// is read at every update.
    /// </summary>
    protected override void OnCreated()
    {
        Transform.LocalScale = new Vector3(Length);
        SceneObject parent = SceneObject;
        for (int i = 0; i < joints.Length; i++)
        {
            SceneObject joint = new($"Joint {i}", parent);
            // Each joint is the child of the one before, so it takes the difference between two
            // positions, not the position itself.
            joint.Transform.LocalPosition = new Vector3(0, 0, i == 0 ? LoftedFish.JointAt(0) : LoftedFish.JointAt(i) - LoftedFish.JointAt(i - 1));
            joints[i] = joint.Transform;
            parent = joint;
        }

        SceneObject.AddScript<SkinnedMeshRenderer>(renderer =>
        {
            renderer.Mesh = Mesh;
            renderer.SharedMaterial = Material;
            renderer.Bind(joints);
        });
    }

    protected override void OnUpdate()
    {
        float time = (float)Engine.Time.Now;
        float angle = Round.Phase + (time * Round.Speed);
        Transform.Position = PlaceAt(angle);
        Transform.LookAt(PlaceAt(angle + (0.02f * MathF.Sign(Round.Speed))));
        for (int i = 1; i < joints.Length; i++)
        {
            float share = i / (float)joints.Length;
            // The bend grows with the square of the share, so halfway along it reaches 9 * 0.25 =
            // 2.25, and the wave lags towards the tail. Joint 0 is left out and stays straight.
            float beat = MathF.Sin((time * 4.2f) + (Round.Phase * 3) - (share * 4)) * 9 * share * share;
            joints[i].LocalAngles = new Vector3(0, beat, 0);
        }
    }

    private Vector3 PlaceAt(float angle) => Round.Center + new Vector3(
        MathF.Cos(angle) * Round.Radius, MathF.Sin(2 * angle) * Round.Radius * 0.07f, -MathF.Sin(angle) * Round.Radius * 0.22f);
}
