using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Shows one slice of a land, as soon as a worker thread has drawn the land.</summary>
public sealed class FarmSliceView : Script
{
    /// <summary>How far it is from one slice to the next in the slice's own measure.</summary>
    public const float Width = FarmGroundSketch.SliceWidth;

    /// <summary>How many slices there are until the land begins anew.</summary>
    public const int Count = FarmGroundSketch.SliceCount;

    private const float MistSeconds = 0.6f;

    private readonly Material surface = new(Shaders.Scenery, "Farm ground");
    private readonly Material shine = new(Shaders.Sparkle, "Farm lamps");

    private Vector3 water;
    private float mist;

    /// <summary>Lays a whole land from left to right. The last slice is the first again: it takes its place when the land begins anew.</summary>
    /// <param name="beyond">So many slices more lie on both sides, up to a whole land.</param>
    public static List<FarmSliceView> Strip(SceneObject parent, FarmGround ground, Vector3 distantWater, int beyond = 0)
    {
        List<FarmSliceView> slices = [];
        for (int i = -beyond; i <= Count + beyond; i++)
        {
            SceneObject part = new($"SliderPart_{i}", parent);
            part.Transform.LocalPosition = new Vector3(i * Width, 0, 0);
            slices.Add(part.AddScript<FarmSliceView>());
            slices[^1].Show(ground, Count + i, distantWater);
        }

        return slices;
    }

    /// <summary>Lets the slice sink into water of a colour, from 0 to 1.</summary>
    public void Veil(Vector3 color, float share)
    {
        mist = 0;
        SceneObject.GetScript<MeshRenderer>()!.Overrides.SetVector("veil", new Vector4(color, share));
    }

    /// <param name="ground">The land.</param>
    /// <param name="number">Counted from 0; higher ones go round.</param>
    /// <param name="distantWater">The land comes out of water of this colour.</param>
    public void Show(FarmGround ground, int number, Vector3 distantWater)
    {
        water = distantWater;
        Mesh mesh = new(new MeshData());
        MeshRenderer renderer = SceneObject.GetScript<MeshRenderer>() ?? SceneObject.AddScript<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, surface);
        LampHalos halos = SceneObject.GetScript<LampHalos>() ?? SceneObject.AddScript<LampHalos>(script => script.SharedMaterial = shine);
        if (Audience.IsAbsent)
        {
            return;
        }

        Engine.Work.Run(this, () => ground.Slices[number % Count], slice =>
        {
            // Another slice may have been asked for meanwhile.
            if (renderer.Mesh == mesh)
            {
                mesh.Changed(slice.Mesh);
                halos.Lamps.Clear();
                halos.Lamps.AddRange(slice.Lamps);
                Veil(water, 1);
                mist = 1;
            }
        });
    }

    protected override void OnUpdate()
    {
        if (mist <= 0)
        {
            return;
        }

        NamedValues look = SceneObject.GetScript<MeshRenderer>()!.Overrides;
        look.SetVector("veil", new Vector4(water, mist));
        mist -= Engine.Time.FrameTime / MistSeconds;
        if (mist <= 0)
        {
            look.Clear();
        }
    }
}
