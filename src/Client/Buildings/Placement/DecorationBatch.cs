using Vantor;

namespace ZOLT;

/// <summary>Draws many decorations as a few meshes, one for each material as long as its points fit.</summary>
internal sealed class DecorationBatch(SceneObject holder)
{
    private readonly List<SceneObject> combined = [];
    private readonly List<MeshRenderer> replaced = [];

    /// <summary>Takes the drawing of these over. They must not move from now on.</summary>
    public void Combine(IEnumerable<SceneObject> decorations)
    {
        Split();
        replaced.AddRange(decorations.SelectMany(static decoration => decoration.GetScriptsInTree<MeshRenderer>()));
        foreach (IGrouping<Material?, MeshRenderer> alike in replaced.GroupBy(static renderer => renderer.SharedMaterial))
        {
            MeshData bucket = new();
            foreach (MeshRenderer renderer in alike)
            {
                MeshData part = renderer.Mesh!.Data;
                if (bucket.Positions.Count + part.Positions.Count > MeshData.MaxVertices)
                {
                    Show(bucket, alike.Key);
                    bucket = new();
                }

                bucket.Append(part, renderer.Transform.LocalToWorld);
                renderer.Enabled = false;
            }

            Show(bucket, alike.Key);
        }
    }

    /// <summary>Each decoration draws itself again.</summary>
    public void Split()
    {
        combined.ForEach(static mesh => mesh.Destroy());
        replaced.FindAll(static renderer => renderer.Alive()).ForEach(static renderer => renderer.Enabled = true);
        combined.Clear();
        replaced.Clear();
    }

    private void Show(MeshData bucket, Material? material)
    {
        SceneObject shown = new("Combined", holder);
        shown.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(bucket, "Decorations"), material));
        combined.Add(shown);
    }
}
