using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery;

/// <summary>The scenes of all great skills, one after the other.</summary>
public sealed class BattleSkillsEntry : GalleryEntry
{
    public override string Name => "battle-skills";

    public override string Summary => "the scene of each great skill, two seconds each";

    public override void Open(GameEngine engine)
    {
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        engine.Part<GameArt>();
        engine.Scenes.Load("scenes/Battle.vantor");
        new SceneObject("Show") { SurvivesScenes = true }.AddScript<SkillTour>();
    }

    private sealed class SkillTour : Script
    {
        protected override void OnStart() => StartRoutine(Run());

        private IEnumerator<Wait?> Run()
        {
            yield return Wait.Until(() => Engine.Objects.Roots.Any(static root => root.Name == "Cutscene"));
            BattleStageCutscene stage = Engine.Objects.Roots.First(static root => root.Name == "Cutscene").GetScript<BattleStageCutscene>()!;
            SceneObject[] sharks = [.. new[] { "Tiger_Shark", "Great_White", "Blue_Shark", "Great_Hammerhead" }
                .Select(name => Engine.Assets.Load<Template>(new SharkVisual(name).Path)!.Copy(stage.SceneObject))];
            yield return Wait.Until(() => !Engine.Work.IsBusy);
            foreach (string path in Engine.Assets.Paths.Where(static path => path.StartsWith("battle/cutscenes/", StringComparison.Ordinal)
                && AssetPaths.NameOf(path).All(static letter => letter is '_' or (>= 'A' and <= 'Z'))).ToList())
            {
                BattleCutsceneLook look = Engine.Assets.Load<BattleCutsceneLook>(path)!;
                Engine.Log.Info(path);
                yield return Wait.For(stage.StartRoutine(stage.Show(look, look.Sharks.Select((part, i) => (part, sharks[i])), 1.9f)));
            }
        }
    }
}
