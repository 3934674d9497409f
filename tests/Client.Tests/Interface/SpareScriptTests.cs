/*
 * Tries out many scripts through one table and one test. A case in Cases gets the test object,
 * sets its script up and returns a check; EachDoesItsWorkWithinASecond calls the case, lets the
 * game run for a second and then asks the check. The table is static and shared, while game and
 * canvas are made anew for each run, so a case reaches them through its argument. The constructor
 * supplies the prefab, the scene, the sound and the kept content on which cases draw.
 */
using System.Numerics;
using Vantor;
using ZOLT.Building;

namespace ZOLT.Client.Tests.Interface;

/// <summary>Scripts that layouts may carry, though none of today's does.</summary>
public sealed class SpareScriptTests : IDisposable
{
    /// <summary>Each puts its script to work, and returns what must hold after a second.</summary>
    private static readonly Dictionary<string, Func<SpareScriptTests, Func<bool>>> Cases = new()
    {
        [nameof(FitToSize)] = static test =>
        {
            // A width of 400 with a maximum of 200 must shrink to a half.
            Script fitting = test.canvas.Add<FitToSize>(0, 0, 400, 100, static fit => fit._fMaxWidth = 200);
            return () => fitting.Transform.LocalScale.X == 0.5f;
        },
        [nameof(InvokeVisualScaler)] = static _ =>
        {
            Script scaled = Add<InvokeVisualScaler>(static scaler => scaler.Configs.Add(new() { Time = 0.5f, Scale = new Vector3(2) }));
            return () => scaled.Transform.LocalScale.X == 2;
        },
        [nameof(Rotate)] = static _ =>
        {
            Script turning = Add<Rotate>(static turn => turn.speed = 90);
            // After a second at 90 degrees per second, the z part of the quaternion is about sin
            // 45° = 0.71. Either direction will do.
            return () => MathF.Abs(turning.Transform.LocalRotation.Z) > 0.6f;
        },
        [nameof(FaceToGO)] = static _ =>
        {
            SceneObject goal = new("Goal");
            goal.Transform.Position = new Vector3(5, 0, 0);
            Script facing = Add<FaceToGO>(face => face.GO = goal);
            return () => facing.Transform.Forward.X > 0.99f;
        },
        [nameof(RandomMotion)] = static _ =>
        {
            Script drifting = Add<RandomMotion>();
            return () => drifting.Transform.LocalPosition != Vector3.Zero;
        },
        [nameof(GrayHelperGroup)] = static test =>
        {
            Widget grey = test.canvas.Add<Panel>(0, 0, 10, 10);
            // A ratio of 2 must be held to the full grey of 1.
            grey.SceneObject.AddScript<GrayHelperGroup>(static group => (group.m_ControlledByAnimation, group.m_GrayRatio) = (true, 2));
            return () => grey.Grey == 1;
        },
        [nameof(TabListView)] = static test =>
        {
            SceneObject list = new("List");
            ToggleButton[] tabs = [.. new int[2].Select(_ => test.AddButton().SceneObject.AddScript<ToggleButton>())];
            Add<TabListView>(view => (view.tab1, view.tab2, view.buildingList) = (tabs[0], tabs[1], list));
            test.game.Frame();
            // Chosen after a frame, so the view has had one to set itself up. The second tab must
            // hide the list.
            tabs[1].SetSelected(true);
            return () => !list.Active;
        },
        [nameof(ToggleClanTypeButton)] = static test =>
        {
            ToggleButtonGroup types = Add<ToggleButtonGroup>();
            Button[] tabs = [test.AddButton(), test.AddButton()];
            Array.ForEach(tabs, tab => tab.SceneObject.AddScript<ToggleClanTypeButton>(toggle => toggle.toggleButtonGroup = types));
            test.game.Frame();
            tabs[0].Click();
            tabs[1].Click();
            // The chosen tab grows to 1.2, and the one chosen before it must be back at 1.
            return () => tabs.Select(static tab => tab.Transform.LocalScale.X).SequenceEqual([1, 1.2f]);
        },
        [nameof(SNDSoundFadeIn)] = static _ =>
        {
            SoundSource swelling = new SceneObject().AddScript<SoundSource>();
            Add<SNDSoundFadeIn>(fade => (fade.sound, fade.volumeChangeSpeed) = (swelling, 0.1f));
            return () => swelling.Volume > 0.3f;
        },
        [nameof(ResolutionBar)] = static test =>
        {
            Slider detail = test.canvas.Add<Slider>(0, 0, 100, 10);
            DrawingWorld world = test.game.Engine.Part<DrawingWorld>();
            // Taken before the bar exists, as the basis for the comparison: the slider's value 0
            // must halve it.
            float sharpness = world.Quality.Scale;
            Add<ResolutionBar>(bar => (bar.scrollBar, bar.resolution) = (detail, test.AddLabel()));
            test.game.Frame();
            detail.Value = 0;
            return () => world.Quality.Scale == sharpness / 2;
        },
        [nameof(CloseContainer)] = static test =>
        {
            int closed = 0;
            PressWidget close = test.AddButton();
            // The empty place in the list must be passed over, and the real button must still
            // work.
            Add<CloseContainer>(container => container.m_CloseBunttons = [close, null]).SetCloseAction(() => closed++);
            test.game.Frame();
            close.Click();
            return () => closed == 1;
        },
        [nameof(NumberSwitchTextView)] = static test =>
        {
            Label number = test.AddLabel();
            Add<NumberSwitchTextView>(view => view.text = number).Refresh(7);
            return () => number.Text == "7";
        },
        [nameof(QPrefabWrapper)] = static _ =>
        {
            QPrefabWrapper wrapper = Add<QPrefabWrapper>(static versions => versions.HighPrefab = "Effect");
            return () => wrapper.RefObject?.Name == "Effect";
        },
        [nameof(CurrencyManager)] = static test =>
        {
            CurrencyManager purse = Add<CurrencyManager>();
            test.game.Frame();
            purse.AddCoin(5);
            // The purse starts with 30,000: 5 more, less 10,000, leaves 20,005, and 20,006 is then
            // refused. The check spends coins itself, so it holds for one call and relies on &&
            // going from left to right.
            return () => purse.ConsumeCoin(10_000) && purse.Coin == 20_005 && !purse.ConsumeCoin(20_006);
        },
        [nameof(BuildingFuncBaseView)] = static test =>
        {
            BuildingFuncBaseView building = Add<BuildingFuncBaseView>(view => view.m_hide = test.AddButton());
            test.game.Frame();
            building.m_hide.Click();
            return () => building.Transform.LocalScale == Vector3.Zero;
        },
        [nameof(AdaptCanvasScaler)] = static test =>
        {
            Canvas wide = new SceneObject("Wide").AddScript<Canvas>();
            // Asking for twice the window's width halves the scale. The height of 1 is small
            // enough to have no say in it.
            wide.SceneObject.AddScript<AdaptCanvasScaler>(scaler => scaler.minCanvasSize = new Vector2(test.game.Platform.Window.Width * 2, 1));
            return () => wide.ScaleFactor == 0.5f;
        },
        [nameof(SpriteRenderAssigner)] = static test =>
        {
            SpriteRenderAssigner assigner = Add<SpriteRenderAssigner>(bringer => bringer.Prefab = test.Effect);
            return () => assigner.SpriteRenderGO?.Name == "Effect";
        },
        [nameof(SceneVFXElementHelper)] = static _ =>
        {
            SceneObject lamp = new("Lamp");
            // The config and the child list are matched by the key "lamp". The entry for LOADING
            // must apply here, where the case sets no scene type.
            Add<SceneVFXElementHelper>(helper => (helper.Config, helper.ChildVFXList) = (
                new() { Scenes = { [SceneType.LOADING] = new() { ["lamp"] = SceneVFXElementConfig.eOperation.DEACTIVE } } },
                new() { ["lamp"] = lamp }));
            return () => !lamp.Active;
        },
        [nameof(CommonVFXPlayByState)] = static test =>
        {
            SceneObject model = new("Model");
            // A delay of 9 seconds keeps the effect alive until the check has looked for it.
            CommonVFXPlayByState effect = new() { m_ParticlePrefab = test.Effect, m_DelayToKill = 9 };
            effect.OnEnter(model.AddScript<Animator>(), layer: 0);
            return () => model.FindChild("Effect") is not null;
        },
        [nameof(SnapshotTrigger)] = static test =>
        {
            MixingDesk desk = new() { Groups = { "sea" }, Snapshots = { ["calm"] = [], ["storm"] = new() { ["sea"] = new GroupMix { Volume = 0.25f } } } };
            SnapshotTransition moods = Add<SnapshotTransition>(moods => moods.mixer = desk);
            moods.snapshots.AddRange(["calm", "storm"]);
            // Trigger numbers count from 1, so 2 picks "storm" with its volume of 0.25.
            Add<SnapshotTrigger>(place => (place.snapshotTransition, place.triggerNr) = (moods, 2)).SceneObject
                .AddScript<SphereCollider>(static door => door.IsTrigger = true);
            // Neither sphere is moved from where it was made, so the two overlap and the one with
            // the body sets off the trigger.
            Add<SphereCollider>().SceneObject.AddScript<Body>();
            return () => test.game.Engine.Part<SoundStage>().Heard(desk, "sea").Volume == 0.25f;
        },
        [nameof(BuildingHintView)] = static _ =>
        {
            SceneObject house = new("House");
            house.AddScript<BuildingHintView>(static view => view.buildingHintPrefabLink = "Effect");
            return () => house.FindChild("Effect") is not null;
        },
        [nameof(LockedArea)] = static _ =>
        {
            LockedArea area = Add<LockedArea>(static ground => (ground.lockFx, ground.unlockFx) = (new("Fog"), new("Light")));
            // Read now, since Unlock swaps the two effects.
            bool wasLocked = area.lockFx.Active && !area.unlockFx.Active;
            area.Unlock();
            return () => wasLocked && !area.lockFx.Active && area.unlockFx.Active;
        },
        [nameof(LockedArea.IsTouched)] = static _ =>
        {
            // A second case for the same script needs a key of its own; with an equal key, the
            // later entry would silently replace the earlier one.
            LockedArea area = Add<LockedArea>();
            // A box 4 high with its middle at y = 3 ends at 3 + 2 = 5, the height the area must
            // give. The collider of another object must not count as touching.
            BoxCollider rock = area.SceneObject.AddScript<BoxCollider>(static box => box.Size = new Vector3(1, 4, 1));
            area.Transform.Position = new Vector3(0, 3, 0);
            return () => area.GetHeight() == 5 && area.IsTouched(rock) && !area.IsTouched(Add<BoxCollider>());
        },
        [nameof(FlexibleUIText)] = static test =>
        {
            Label price = test.AddLabel();
            FlexibleUIText text = price.SceneObject.AddScript<FlexibleUIText>();
            text.SetColor(FlexibleUIText.ColorType.MissingResource);
            text.SetLocalization("40");
            return () => (price.Text, price.Color) == ("40", FlexibleUIHelper.UIConfig.missingResouceColor);
        },
        [nameof(FlexibleUIRunTime)] = static test =>
        {
            List<string> steps = [];
            Preview preview = Add<FlexibleUIRunTime>(run => run.OnNextStep = () => steps.Add("next")).SceneObject.AddScript<Preview>();
            preview.SetFlexibleUIOnStart(() => steps.Add("start"));
            preview.SetFlexibleUIOnUpdate(() => steps.Add("update"));
            preview.SetFlexibleUIOnRefresh(() => steps.Add("refresh"));
            test.game.Frames(3);
            preview.GetFlexibleUIRunTime().Refresh();
            preview.GetFlexibleUIRunTime().NextStep();
            // "start" comes first and once, updates follow and go on to the end, and "refresh"
            // stands right before "next", because the two calls above act at once and no frame
            // lies between them.
            return () => steps is ["start", "update", .., "update"] && steps.IndexOf("refresh") == steps.IndexOf("next") - 1 && steps.LastIndexOf("start") == 0;
        },
        [nameof(FollowBezeirCurve)] = static test =>
        {
            FollowBezeirCurve round = Add<FollowBezeirCurve>(static line => line.m_timeStep = 0.5f);
            // On a quadratic curve through these control points x runs as 1 + 2t, so more than 1.5
            // means that over a quarter of the way is done.
            round.bezierCurve.AddRange([new(1, 0, 0), new(2, 5, 0), new(3, 0, 0)]);
            test.game.Frames(3);
            float way = round.Transform.LocalPosition.X;
            round.ResetTime();
            // Read without a frame in between: ResetTime itself must put the object back at the
            // first point.
            float start = round.Transform.LocalPosition.X;
            return () => way > 1.5f && start == 1;
        },
        [nameof(VFXPlaySender)] = static _ =>
        {
            VFXPlaySender clip = Add<VFXPlaySender>();
            clip.PlayVFXInFrame("Effect");
            return () => clip.SceneObject.FindChild("Effect") is not null;
        },
        [nameof(TabButtonList)] = static test =>
        {
            TabButtonList choice = test.canvas.Add<TabBar>(0, 0, 100, 10).SceneObject
                .AddScript<TabButtonList>(static list => list.Keys.AddRange(["1", "2", "3"]));
            test.game.Frame();
            choice.Switch(choice.Count - 1);
            return () => (choice.Count, choice.Index) == (3, 2);
        },
        [nameof(SceneLoad)] = static test =>
        {
            Add<SceneLoad>().LoadScene("Other");
            return () => test.game.Engine.Scenes.Current == "Other";
        },
    };

    private readonly HeadlessGame game = new();
    private readonly SceneObject canvas = new("Canvas");

    public SpareScriptTests()
    {
        game.Engine.Assets.Types.Add(typeof(UIList).Assembly);
        // Cases ask for "Effect" and "Other" by name, so renaming an entry here breaks them.
        game.Engine.Assets.AddSource(new MemoryContent { ["Effect.prefab"] = "name: Effect", ["Other.vantor"] = "objects: []" });
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        // The snapshot case asks the engine for its SoundStage, so the sound must be added before
        // a case runs.
        game.Engine.AddSound();
        canvas.AddScript<Canvas>();
    }

    /// <summary>
    /// Hands over the keys and not the functions, so each run is reported under its script's name,
    /// and a new entry in Cases becomes a test by itself.
    /// </summary>
    public static TheoryData<string> Scripts => [.. Cases.Keys];

    private Template Effect => game.Engine.Assets.Load<Template>("Effect")!;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Scripts))]
    public void EachDoesItsWorkWithinASecond(string script)
    {
        // The set-up happens in this call. What a case reads outside its returned check therefore
        // dates from before the second has passed.
        Func<bool> isDone = Cases[script](this);
        game.Run(1);
        Assert.True(isDone());
    }

    /// <summary>
    /// Puts the script on a fresh object named after its type, outside the canvas. Cases whose
    /// widgets need a canvas use canvas.Add, AddButton or AddLabel instead.
    /// </summary>
    private static T Add<T>(Action<T>? setUp = null)
        where T : Script, new() => new SceneObject(typeof(T).Name).AddScript(setUp);

    private Button AddButton() => canvas.Add<Button>(0, 0, 10, 10);

    private Label AddLabel() => canvas.Add<Label>(0, 0, 10, 10);

    /// <summary>
    /// Adds nothing of its own; the case just needs a view on the same object as the
    /// FlexibleUIRunTime.
    /// </summary>
    private sealed class Preview : View;
}
