using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>
/// Makes the models of all species when they are first loaded. A model is there at once; its skin appears as soon as worker
/// threads have built and painted it; in the village it stays rough until a camera sees it.
/// </summary>
/// <remarks>Make it when the library knows its sources: it reads the recipes at once.</remarks>
public sealed class SharkModels : IAssetMaker
{
    private const string BossClass = "SmallBoss";

    /// <summary>Painted in a moment, and worn until the full skin is ready.</summary>
    private const int RoughSkin = 160;

    /// <summary>A shark that fills a page takes ten megabytes. Who looks at all of his in one evening keeps the last ones at hand.</summary>
    private const int MostLarge = 3;

    private readonly GameEngine engine;
    private readonly List<string> large = [];

    public SharkModels(GameEngine engine)
    {
        this.engine = engine;
        engine.Assets.Types.Add(typeof(SharkModels).Assembly);
        engine.Assets.AddMaker(this);
        Recipes = [.. engine.Assets.Paths.Where(SharkVisual.IsRecipe).Order(StringComparer.Ordinal).ToArray()
            .Select(engine.Assets.Load<SharkRecipe>).OfType<SharkRecipe>()];
        Species = [.. Recipes.Where(static recipe => recipe.Class is not (BossClass or ""))];
        Bosses = [.. Recipes.Where(static recipe => recipe.Class == BossClass)];
    }

    /// <summary>Species, bosses and the shapes that stand in for either.</summary>
    public IReadOnlyList<SharkRecipe> Recipes { get; }

    /// <summary>The recipes of all species; the name of each is its visual id.</summary>
    public IReadOnlyList<SharkRecipe> Species { get; }

    public IReadOnlyList<SharkRecipe> Bosses { get; }

    /// <summary>Adds the game's own scripts to each model's top object before anything is copied from it.</summary>
    public Action<SceneObject, SharkVisual>? Dress { get; set; }

    object? IAssetMaker.Make(string path, Type type, AssetLibrary assets)
    {
        if (type != typeof(Template) || SharkVisual.Parse(path) is not { } visual || !assets.Exists(visual.RecipePath)
            || assets.Load<SharkRecipe>(visual.RecipePath) is not { } species)
        {
            return null;
        }

        if (visual.Quality == SharkQuality.High)
        {
            KeepLarge(path);
        }

        SharkRecipe recipe = SharkVariants.Of(species, visual.IsBaby, visual.Skin);
        return Template.Make(engine, visual.VisualId, top => Build(top, recipe, visual));
    }

    private void KeepLarge(string path)
    {
        large.Remove(path);
        large.Add(path);
        if (large.Count > MostLarge)
        {
            engine.Assets.Forget(large[0]);
            large.RemoveAt(0);
        }
    }

    private void Build(SceneObject top, SharkRecipe recipe, SharkVisual visual)
    {
        BodySurface surface = new(recipe);
        SharkRig rig = SharkRig.Of(recipe, surface, EyeSocket.Find(recipe, surface).Center);
        Transform[] joints = new Transform[rig.JointCount];
        _ = new SceneObject("BODYW", new SceneObject("ROOT", top));
        foreach (SharkBone bone in rig.Bones)
        {
            int slash = bone.Path.LastIndexOf('/');
            SceneObject thing = new(bone.Path[(slash + 1)..], top.FindChild(bone.Path[..slash])!);
            thing.Transform.Position = top.Transform.PointToWorld(bone.Place * recipe.Length);
            if (bone.Joint is { } joint)
            {
                joints[(int)joint] = thing.Transform;
            }
        }

        new SceneObject("Skin", top).AddScript<SkinnedMeshRenderer>(renderer =>
        {
            (renderer.Mesh, renderer.SharedMaterial) = BeginSkin(recipe, visual);
            renderer.Bind(joints);
        });
        string movement = recipe.Class == BossClass ? "sharks/motion/Boss" : "sharks/motion/Shark";
        top.AddScript<Animator>(animator => animator.Controller = engine.Assets.Load<AnimationController>(movement));
        top.AddScript<SharkMotion>(motion => motion.Recipe = recipe);
        float height = surface.Top(0.38f) - surface.Belly(0.38f);
        top.AddScript<BoxCollider>(box =>
        {
            box.Center = new Vector3(0, 0, (BodySurface.Origin - 0.5f) * recipe.Length);
            box.Size = new Vector3(surface.HalfWidth(0.38f) * 2.2f, height * 1.1f, 1.05f) * recipe.Length;
        });
        Dress?.Invoke(top, visual);
    }

    /// <summary>Gives out an empty mesh and material that fill themselves while the game goes on.</summary>
    private (Mesh Mesh, Material Material) BeginSkin(SharkRecipe recipe, SharkVisual visual)
    {
        SharkDetail detail = SharkDetail.Of(Audience.IsAbsent ? SharkQuality.Low : visual.Quality);
        Mesh mesh = new(new MeshData(), visual.VisualId);
        PictureTexture paint = new(new Picture(1, 1), smallerCopies: true) { IsForCardOnly = true };
        Material material = new(Shaders.Skin, visual.VisualId);
        material.Values.SetTexture("picture", paint);
        engine.Work.AfterPicture(() => engine.Work.Run(null, () => Sculpt(recipe, detail), made =>
        {
            paint.Changed(made.Rough);
            mesh.Changed(made.Shape);
            SkinPainter painter = made.Painter;
            if (visual.Quality == SharkQuality.High)
            {
                PaintFully();
            }
            else if (detail.SkinSize > RoughSkin)
            {
                // Most of a village's sharks swim where nobody looks, and each skin takes a megabyte.
                paint.WhenSent(PaintFully);
            }

            void PaintFully() => engine.Work.Run(null, () => painter.Paint(detail.SkinSize), painted => paint.Changed(painted));
        }));
        return (mesh, material);
    }

    private static (MeshData Shape, Picture Rough, SkinPainter Painter) Sculpt(SharkRecipe recipe, SharkDetail detail)
    {
        SharkClay clay = SharkSculptor.Build(recipe, detail);
        SkinPainter painter = new(recipe, clay.Surface);
        return (clay.ScaledMesh(), painter.Paint(Math.Min(RoughSkin, detail.SkinSize)), painter);
    }
}
