using Vantor;

namespace ZOLT.Art;

/// <summary>Leans an animal into its turns and bends its spine along.</summary>
/// <remarks>Whoever steers an animal or a shark tells its animator two shares of a full turn, from -1 to 1.</remarks>
public sealed class AnimalSteering : Script
{
    /// <summary>To the right.</summary>
    public const string Aside = "X_Direction";

    public const string Up = "Y_Direction";

    private const float Roll = 32;
    private const float Nod = 10;
    private const float BendAJoint = 4;

    private readonly List<Transform> spine = [];
    private Animator animator = null!;
    private Transform body = null!;

    protected override void OnCreated()
    {
        animator = SceneObject.GetScript<Animator>()!;
        SceneObject part = SceneObject.FindChild(AnimalWorkshop.Body)!;
        body = part.Transform;
        for (int i = 0; i < AnimalSketch.SpineJoints; i++)
        {
            part = part.FindChild(AnimalWorkshop.SpineJoint(i))!;
            spine.Add(part.Transform);
        }
    }

    /// <remarks>The animator sets the joints anew in each frame.</remarks>
    protected override void OnLateUpdate()
    {
        if (!animator.Enabled)
        {
            return;
        }

        float aside = animator.GetFloat(Aside);
        body.LocalRotation = Angles.ToRotation(-Nod * animator.GetFloat(Up), 0, -Roll * aside);
        for (int i = 1; i < spine.Count; i++)
        {
            spine[i].LocalRotation *= Angles.ToRotation(0, -BendAJoint * aside, 0);
        }
    }
}
