using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a building looks while the village is rearranged: brighter than the veiled reef, and in hand green or red.</summary>
internal sealed class BuildingHighlight
{
    /// <summary>The layer of buildings that can be moved.</summary>
    private const int SelectedBuilding = 10;

    private static readonly Vector4 Brighter = new(1.25f, 1.25f, 1.25f, 1);
    private static readonly Vector4 Fitting = new(0.35f, 1, 0.45f, 0.16f);

    private readonly SceneObject building;
    private readonly List<BuildingRenderInfo> renderinfo = [];

    public BuildingHighlight(SceneObject building)
    {
        this.building = building;
        foreach (IGrouping<Material?,
            MeshRenderer> alike in building.GetScriptsInTree<MeshRenderer>(includeInactive: true).GroupBy(static r => r.SharedMaterial))
        {
            if (alike.Key is { } origin)
            {
                Material highlight = origin.Copy();
                highlight.Values.SetVector("tint", Brighter);
                renderinfo.AddRange(alike.Select(renderer => new BuildingRenderInfo(renderer, origin, highlight)));
            }
        }
    }

    public void SwitchHighlightMaterial(bool highlight)
    {
        foreach (BuildingRenderInfo info in renderinfo)
        {
            info.renderer.SharedMaterial = highlight ? info.hightLightMateral : info.originMaterial;
            if (!highlight)
            {
                // A veil costs time even where it has no strength.
                info.renderer.Overrides.Clear();
            }
        }

        BasicFunc.ChangeLayersRecursively(building, highlight ? SelectedBuilding : Layers.Default);
    }

    /// <summary>Says whether the building could stand where it is held.</summary>
    public void ShowCollision(bool collides) =>
        renderinfo.ForEach(info => info.renderer.Overrides.SetVector("veil", collides ? EditModeColorSettings.Instance.m_BuildingEditColor : Fitting));

    private sealed record BuildingRenderInfo(MeshRenderer renderer, Material originMaterial, Material hightLightMateral);
}
