using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What all animal models of the village have in common.</summary>
internal static class VillageModel
{
    public const string Models = "Village/Animals/";

    private const float SharkLength = 4;

    /// <summary>Small animals are touched beside their bodies too, but a whale must not take the taps of what lies around it.</summary>
    private const float WidestTouch = 4;

    /// <summary>It is not shown while the village is rearranged, so that nobody swims before the cells.</summary>
    private const int Layer = 1;

    /// <summary>Brings an animal, diver or boat that can be tapped.</summary>
    /// <param name="length">World units from nose to tail.</param>
    public static SceneObject Copy(string model, float length, SceneObject parent, Vector3 place, Quaternion rotation)
    {
        Template template = parent.Engine.Assets.Load<Template>(Models + model) ?? throw new KeyNotFoundException($"There is no model \"{model}\".");
        SceneObject thing = template.Copy(parent, place, rotation);
        float girth = MathF.Min(length * 0.5f, WidestTouch);
        thing.AddScript<BoxCollider>(box => box.Size = new Vector3(girth, girth, length * 1.1f));
        Rest(thing, length);
        return thing;
    }

    /// <summary>Lets a model rest while no camera sees it.</summary>
    public static void Prepare(SceneObject model, float scale) => Rest(model, SharkLength * scale);

    private static void Rest(SceneObject model, float radius)
    {
        BasicFunc.ChangeLayersRecursively(model, Layer);
        QLODBaseHandler.Watch(model, radius);
    }
}
