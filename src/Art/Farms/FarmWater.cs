/*
 * Sets up, once on creation, motes, bubbles from three springs, and four shoals of thirteen
 * members each. Motes and bubbles are scripts on this object and share a material, while all the
 * shoals are built into one mesh on a child object.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What makes the water over a farm alive: dust, rising bubbles, and shoals in the distance.</summary>
public sealed class FarmWater : Script
{
    /// <summary>
    /// There is one shoal for each colour, so another entry adds a shoal 1.3 further along z.
    /// </summary>
    private static readonly string[] Colors = ["ffb62e", "7fe3ff", "ff8fc0", "ffe873"];

    protected override void OnCreated()
    {
        Material sparkle = new(Shaders.Sparkle, "Farm water");
        SceneObject.AddScript<Motes>(motes => (motes.SharedMaterial, motes.Count, motes.Space) = (sparkle, 80, new Vector3(8, 10, 9)));
        SceneObject.AddScript<Bubbles>(bubbles => (bubbles.SharedMaterial, bubbles.Size, bubbles.Rise) = (sparkle, 0.075f, 9))
            .Springs.AddRange([new Vector3(-2.1f, -4, 1), new Vector3(2.2f, -4, 0.4f), new Vector3(0.6f, -3, 5)]);

        // The fixed seed gives the same shoals each time.
        Random chance = new(4);
        List<ShoalMember> members = [];
        for (int shoal = 0; shoal < Colors.Length; shoal++)
        {
            Vector3 middle = new(Between(-2.6f, 2.6f), Between(-1.2f, 3.6f), 4 + (shoal * 1.3f));
            float radius = Between(1.4f, 2.6f);
            float speed = Between(0.2f, 0.34f) * (shoal % 2 == 0 ? 1 : -1);
            float phase = Between(0, 6);
            for (int i = 0; i < 13; i++)
            {
                Vector3 aside = new(Between(-0.3f, 0.3f), Between(-0.45f, 0.45f), Between(-0.5f, 0.5f));
                // The position is read only here, so the object must be in place before. Members
                // follow each other by 0.1 of phase, loosened by up to 0.15.
                SwimRound round = new(Transform.Position + middle + aside, radius, phase + (i * 0.1f) + Between(0, 0.15f), speed);
                members.Add(new ShoalMember(round, Between(0.2f, 0.3f), Color32.FromHex(Colors[shoal])));
            }
        }

        SceneObject shoals = new("Shoals", SceneObject);
        shoals.AddScript<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(ShoalMesh.Build(FoodShapes.Small(), members)), new Material(Shaders.Shoal)));

        float Between(float least, float most) => least + ((most - least) * chance.NextSingle());
    }
}
