/*
 * Plays the cutscenes of great skills in a row, without a duel around them. Open loads the battle
 * scene and starts SkillTour on an object that survives the change of scenes. The tour waits for
 * the scene's cutscene stage, puts four sharks and a larger boss on it, adds a background with its
 * light and waits until the engine has no work left. Then it shows each skill in turn, and those
 * with a raid version a second time against the boss.
 */
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery;

/// <summary>The scenes of all great skills, one after the other.</summary>
public sealed class BattleSkillsEntry : GalleryEntry
{
    public override string Name => "battle-skills";

    public override string Summary => "the scene of each great skill in duels and against a boss, two seconds each";

    public override void Open(GameEngine engine)
    {
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        GameManagers.Add(ManagerName.Battle, ManagerName.Trial);
        engine.Part<GameArt>();
        engine.Scenes.Load("scenes/Battle.vantor");
        new SceneObject("Show") { SurvivesScenes = true }.AddScript<SkillTour>();
    }

    private sealed class SkillTour : Script
    {
        protected override void OnStart() => StartRoutine(Run());

        private IEnumerator<Wait?> Run()
        {
            // Open doesn't wait for the scene it loads, so the stage may not exist yet. Once this
            // wait is over, First on the next line has something to find.
            yield return Wait.Until(() => Engine.Objects.Roots.Any(static root => root.Name == "Cutscene"));
            BattleStageCutscene stage = Engine.Objects.Roots.First(static root => root.Name == "Cutscene").GetScript<BattleStageCutscene>()!;
            // The position counts: Show gives part i of a cutscene to sharks[i]. With four sharks
            // here, a cutscene of more than four parts would run past the end of the array.
            BattleSharkCutsceneVisual[] sharks = [.. new[] { "Tiger_Shark", "Great_White", "Blue_Shark", "Great_Hammerhead" }.Select(name => Engage(name, 1))];
            BattleSharkCutsceneVisual boss = Engage("Collossal_Squid_1", 1.2f);
            yield return Engine.Scenes.Load("battle/stages/0001.vantor", add: true);
            Engine.Part<DrawingWorld>().Light = Engine.Assets.Load<BattleSceneRenderSettingData>("battle/stages/0001_Light")!.Light;
            yield return Wait.Until(() => !Engine.Work.IsBusy);
            foreach (string path in Engine.Assets.Paths.Where(IsSkill).ToList())
            {
                BattleSkillLook skill = Engine.Assets.Load<BattleSkillLook>(path)!;
                Engine.Log.Info(path);
                // A skill without a raid version gives the boss part 0. One with a raid version is
                // first shown with -1, which matches no part and leaves the boss out, and then
                // again with the boss as part 1.
                yield return Show(skill.In(skill.CutsceneConfig), bossPart: skill.RaidCutsceneConfig is null ? 0 : -1);
                if (skill.RaidCutsceneConfig is { } raid)
                {
                    yield return Show(skill.In(raid), bossPart: 1);
                }
            }

            // The size also decides the role: 1 makes an ordinary shark, while 1.2 is above 1 and
            // makes the boss. A shark that is merely enlarged would be engaged as a boss as well.
            BattleSharkCutsceneVisual Engage(string name, float size)
            {
                SceneObject model = Engine.Assets.Load<Template>(new SharkVisual(name).Path)!.Copy(stage.SceneObject);
                model.Transform.LocalScale *= size;
                stage.Lens.Subjects.Add(model.AddScript<FighterFigure>());
                return BattleStageCutscene.Engage(model, isBoss: size > 1);
            }

            Routine Show(BattleCutsceneLook look, int bossPart) =>
                stage.StartRoutine(stage.Show(look, [.. look.Sharks.Select((part, i) => (part, i == bossPart ? boss : sharks[i]))], 1.9f));
        }

        /// <summary>
        /// Skills are told from other cutscenes by their spelling: a name like BIG_BITE passes,
        /// while Big_Bite and BIG_BITE_2 fail on a small letter and a digit.
        /// </summary>
        private static bool IsSkill(string path) => path.StartsWith("battle/cutscenes/", StringComparison.Ordinal)
            && AssetPaths.NameOf(path).All(static letter => letter is '_' or (>= 'A' and <= 'Z'));
    }
}
