using System.Reflection;
using Vantor;

namespace ZOLT;

/// <summary>Names the kind of building that a class shows. Kinds without one are shown by <see cref="BuildingBase"/> itself.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class BuildingViewAttribute(BuildingType type) : Attribute
{
    public BuildingType Type { get; } = type;
}

/// <summary>Makes the objects that show buildings.</summary>
public static class BuildingViews
{
    private const string Folder = Art.VillageArtMaker.Buildings;
    private const string Motion = "village/buildings/Motion";

    private static readonly Dictionary<int, Type> Classes = typeof(BuildingViews).Assembly.GetTypes()
        .SelectMany(static type => type.GetCustomAttributes<BuildingViewAttribute>(inherit: false).Select(named => (named.Type, Class: type)))
        .ToDictionary(static pair => (int)pair.Type, static pair => pair.Class);

    /// <summary>A building that can be touched; null when its level has no look.</summary>
    public static BuildingBase? Create(BuildingData building, SceneObject parent)
    {
        if (CreateLook(building.VisualId, parent) is not { } shown)
        {
            return null;
        }

        shown.Name = $"{building.ConfigId} {building.Id}";
        shown.Transform.LocalScale *= VillageSettings.Instance.BuildingScale.VillageScale;
        shown.AddScript<Animator>(animator => animator.Controller = parent.Engine.Assets.Load<AnimationController>(Motion));
        BoxCollider box = BuildingColliders.Fit(shown, building.VisualId);

        // Scaffolds and bubbles rise above low roofs.
        QLODBaseHandler.Watch(shown, (box.Size.X / 2) + (Art.BuildingLook.Height * Art.ReefPlan.CellSize));
        return (BuildingBase)shown.AddScript(Classes.GetValueOrDefault(building.Type, typeof(BuildingBase)));
    }

    /// <summary>Something to look at; null when there is no such look.</summary>
    public static SceneObject? CreateLook(string visualId, SceneObject parent)
    {
        if (parent.Engine.Assets.Load<Template>(Folder + visualId) is not { } template)
        {
            parent.Engine.Log.Warning($"No building looks like {visualId}.");
            return null;
        }

        SceneObject shown = template.Copy(parent);
        shown.Transform.Rotation = LogicTerrainManager.GetRotation();
        return shown;
    }
}
