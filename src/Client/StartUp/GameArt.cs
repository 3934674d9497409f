/*
 * Adds the makers of village and globe models to the engine's assets, loads the shark habits and
 * hands one SharkModels to the icons. Dress is given to SharkModels as a callback and finishes a
 * model: joints first, then the stand, then soft chains unless the quality is Low.
 */
using Vantor;
using ZOLT.Art;
using ZOLT.Art.Icons;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Makes the paths of all models known that code draws: sharks, buildings and what lives beside them.</summary>
public sealed class GameArt
{
    /// <summary>Lets barbels trail along the chin of a hunting shark, and not through it.</summary>
    private const float WidestBend = 60;

    public GameArt(GameEngine engine)
    {
        Sharks = new SharkModels(engine) { Dress = Dress };
        engine.Assets.Load<SharkHabits>(SharkHabits.Path)!.TeachAll();
        engine.Assets.AddMaker(new VillageArtMaker());
        engine.Assets.AddMaker(new GlobeArtMaker());
        GameIcons.AddAll(engine, Sharks);
    }

    public SharkModels Sharks { get; }

    private static void Dress(SceneObject model, SharkVisual visual)
    {
        NameJoints(model);
        SharkRecipe recipe = model.GetScript<SharkMotion>()!.Recipe!;
        model.AddScript<SharkStand>(stand => stand.Fit(recipe, visual.IsBaby));
        if (visual.Quality != SharkQuality.Low)
        {
            Soften(model, recipe);
        }
    }

    /// <summary>
    /// Adds one DampingBlend for each soft chain, so two extras with three chains each give six.
    /// Each path must name a joint of the model, since its parent is read at once.
    /// </summary>
    private static void Soften(SceneObject model, SharkRecipe recipe)
    {
        foreach (string path in recipe.Extras.SelectMany(static extra => extra.SoftChains))
        {
            SceneObject first = model.FindChild(path)!;
            model.AddScript<DampingBlend>(blend =>
            {
                (blend.ParentTransform, blend.WidestBend) = (first.Parent, WidestBend);
                // Goes down through first children only: below a joint with children b and c, b
                // joins the chain and c is left out.
                for (SceneObject? joint = first; joint is not null; joint = joint.Children.FirstOrDefault())
                {
                    blend.joints.Add(joint);
                }
            });
        }
    }

    private static void NameJoints(SceneObject model)
    {
        if (model.GetScript<SharkMotion>()!.Recipe!.Arms is null)
        {
            model.AddScript<BattleSharkVisualHelper>();
        }
        else
        {
            RaidBossJointOwner.AddToSquid(model);
        }
    }
}
