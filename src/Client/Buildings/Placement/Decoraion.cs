using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A decoration on its cell. A finger that paints finds it by its collider.</summary>
public sealed class Decoraion : Base
{
    public const string Tag = "Decoration";

    [NotAuthored]
    public GridPos pos { get; set; }

    /// <summary>The player's records hold it.</summary>
    [NotAuthored]
    public bool confirmed { get; set; }

    protected override void OnCreated()
    {
        SceneObject.Tag = Tag;
        SceneObject.AddScript<BoxCollider>(box => box.Size = new Vector3(0.8f, 1, 0.8f) * ReefPlan.CellSize);
    }
}
