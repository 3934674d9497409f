using Vantor;
using ZOLT.Art;
using ZOLT.Art.Icons;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Makes the paths of all models known that code draws: sharks, buildings and what lives beside them.</summary>
public sealed class GameArt
{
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
        model.AddScript<SharkStand>(stand => stand.Fit(model.GetScript<SharkMotion>()!.Recipe!, visual.IsBaby));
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
