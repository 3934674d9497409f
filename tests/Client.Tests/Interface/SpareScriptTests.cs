using System.Numerics;
using Vantor;
using ZOLT.Building;

namespace ZOLT.Client.Tests.Interface;

/// <summary>Scripts that layouts may carry, though none of today's does.</summary>
public sealed class SpareScriptTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly SceneObject canvas = new("Canvas");

    public SpareScriptTests()
    {
        game.Engine.Assets.Types.Add(typeof(UIList).Assembly);
        game.Engine.Assets.AddSource(new MemoryContent { ["Effect.prefab"] = "name: Effect", ["Other.vantor"] = "objects: []" });
        canvas.AddScript<Canvas>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void EachDoesItsWorkWithinASecond()
    {
        Widget grey = canvas.Add<Panel>(0, 0, 10, 10);
        Label number = canvas.Add<Label>(0, 0, 10, 10);
        SceneObject list = new("List");
        ToggleButton[] tabs = [.. new int[2].Select(_ => canvas.Add<Button>(0, 0, 10, 10).SceneObject.AddScript<ToggleButton>())];
        SoundSource swelling = new SceneObject().AddScript<SoundSource>();
        SceneObject goal = new("Goal");
        goal.Transform.Position = new Vector3(5, 0, 0);
        Slider detail = canvas.Add<Slider>(0, 0, 100, 10);
        float sharpness = game.Engine.Part<DrawingWorld>().Quality.Scale;
        SceneObject model = new("Model");
        CommonVFXPlayByState effect = new() { m_ParticlePrefab = game.Engine.Assets.Load<Template>("Effect"), m_DelayToKill = 9 };
        PressWidget close = canvas.Add<Button>(0, 0, 10, 10);
        int closed = 0;

        Script fitting = canvas.Add<FitToSize>(0, 0, 400, 100, static fit => fit._fMaxWidth = 200);
        Script scaled = Add<InvokeVisualScaler>(static scaler => scaler.Configs.Add(new() { Time = 0.5f, Scale = new Vector3(2) }));
        Script turning = Add<Rotate>(static turn => turn.speed = 90);
        Script facing = Add<FaceToGO>(face => face.GO = goal);
        Script drifting = Add<RandomMotion>();
        grey.SceneObject.AddScript<GrayHelperGroup>(static group => (group.m_ControlledByAnimation, group.m_GrayRatio) = (true, 2));
        Add<TabListView>(view => (view.tab1, view.tab2, view.buildingList) = (tabs[0], tabs[1], list));
        Add<SNDSoundFadeIn>(fade => (fade.sound, fade.volumeChangeSpeed) = (swelling, 0.1f));
        Add<ResolutionBar>(bar => (bar.scrollBar, bar.resolution) = (detail, canvas.Add<Label>(0, 0, 10, 10)));
        Add<CloseContainer>(container => container.m_CloseBunttons = [close, null]).SetCloseAction(() => closed++);
        Add<NumberSwitchTextView>(view => view.text = number).Refresh(7);
        QPrefabWrapper wrapper = Add<QPrefabWrapper>(static versions => versions.HighPrefab = "Effect");
        CurrencyManager purse = Add<CurrencyManager>();
        BuildingFuncBaseView building = Add<BuildingFuncBaseView>(view => view.m_hide = canvas.Add<Button>(0, 0, 10, 10));
        Canvas wide = new SceneObject("Wide").AddScript<Canvas>();
        wide.SceneObject.AddScript<AdaptCanvasScaler>(scaler => scaler.minCanvasSize = new Vector2(game.Platform.Window.Width * 2, 1));
        SpriteRenderAssigner assigner = Add<SpriteRenderAssigner>(bringer => bringer.Prefab = game.Engine.Assets.Load<Template>("Effect"));
        SceneObject lamp = new("Lamp");
        Add<SceneVFXElementHelper>(helper => (helper.Config, helper.ChildVFXList) = (
            new() { Scenes = { [SceneType.LOADING] = new() { ["lamp"] = SceneVFXElementConfig.eOperation.DEACTIVE } } },
            new() { ["lamp"] = lamp }));
        MixingDesk desk = new() { Groups = { "sea" }, Snapshots = { ["calm"] = [], ["storm"] = new() { ["sea"] = new GroupMix { Volume = 0.25f } } } };
        SnapshotTransition moods = Add<SnapshotTransition>(moods => moods.mixer = desk);
        moods.snapshots.AddRange(["calm", "storm"]);
        Add<SnapshotTrigger>(place => (place.snapshotTransition, place.triggerNr) = (moods, 2)).SceneObject
            .AddScript<SphereCollider>(static door => door.IsTrigger = true);
        SceneObject hint = new("House");
        hint.AddScript<BuildingHintView>(static view => view.buildingHintPrefabLink = "Effect");
        Add<SphereCollider>().SceneObject.AddScript<Body>();
        LockedArea area = Add<LockedArea>(static ground => (ground.lockFx, ground.unlockFx) = (new("Fog"), new("Light")));
        bool wasLocked = area.lockFx.Active && !area.unlockFx.Active;
        area.Unlock();
        BoxCollider rock = area.SceneObject.AddScript<BoxCollider>(static box => box.Size = new Vector3(1, 4, 1));
        area.Transform.Position = new Vector3(0, 3, 0);
        number.SceneObject.AddScript<FlexibleUIText>().SetColor(FlexibleUIText.ColorType.MissingResource);
        Label price = canvas.Add<Label>(0, 0, 10, 10);
        price.SceneObject.AddScript<FlexibleUIText>().SetLocalization("40");
        List<string> steps = [];
        Preview preview = Add<FlexibleUIRunTime>(run => run.OnNextStep = () => steps.Add("next")).SceneObject.AddScript<Preview>();
        preview.SetFlexibleUIOnStart(() => steps.Add("start"));
        preview.SetFlexibleUIOnUpdate(() => steps.Add("update"));
        preview.SetFlexibleUIOnRefresh(() => steps.Add("refresh"));
        FollowBezeirCurve round = Add<FollowBezeirCurve>(static line => line.m_timeStep = 0.5f);
        round.bezierCurve.AddRange([new(1, 0, 0), new(2, 5, 0), new(3, 0, 0)]);
        VFXPlaySender clip = Add<VFXPlaySender>();
        clip.PlayVFXInFrame("Effect");
        TabBar bar = canvas.Add<TabBar>(0, 0, 100, 10);
        TabButtonList choice = bar.SceneObject.AddScript<TabButtonList>(static list => list.Keys.AddRange(["1", "2", "3"]));
        effect.OnEnter(model.AddScript<Animator>(), layer: 0);
        game.Frame();
        tabs[1].SetSelected(true);
        detail.Value = 0;
        close.Click();
        building.m_hide.Click();
        game.Run(1);
        float way = round.Transform.LocalPosition.X;
        round.ResetTime();
        purse.AddCoin(5);
        preview.GetFlexibleUIRunTime().Refresh();
        preview.GetFlexibleUIRunTime().NextStep();
        choice.Switch(choice.Count - 1);

        (string Script, bool IsDone)[] seen =
        [
            (nameof(FitToSize), fitting.Transform.LocalScale.X == 0.5f),
            (nameof(InvokeVisualScaler), scaled.Transform.LocalScale.X == 2),
            (nameof(Rotate), MathF.Abs(turning.Transform.LocalRotation.Z) > 0.6f),
            (nameof(FaceToGO), facing.Transform.Forward.X > 0.99f),
            (nameof(RandomMotion), drifting.Transform.LocalPosition != Vector3.Zero),
            (nameof(GrayHelperGroup), grey.Grey == 1),
            (nameof(TabListView), !list.Active),
            (nameof(SNDSoundFadeIn), swelling.Volume > 0.3f),
            (nameof(ResolutionBar), game.Engine.Part<DrawingWorld>().Quality.Scale == sharpness / 2),
            (nameof(CloseContainer), closed == 1),
            (nameof(NumberSwitchTextView), number.Text == "7"),
            (nameof(QPrefabWrapper), wrapper.RefObject?.Name == "Effect"),
            (nameof(CurrencyManager), purse.ConsumeCoin(10_000) && purse.Coin == 20_005 && !purse.ConsumeCoin(20_006)),
            (nameof(BuildingFuncBaseView), building.Transform.LocalScale == Vector3.Zero),
            (nameof(AdaptCanvasScaler), wide.ScaleFactor == 0.5f),
            (nameof(SpriteRenderAssigner), assigner.SpriteRenderGO?.Name == "Effect"),
            (nameof(SceneVFXElementHelper), !lamp.Active),
            (nameof(CommonVFXPlayByState), model.FindChild("Effect") is not null),
            (nameof(SnapshotTrigger), game.Engine.Part<SoundStage>().Heard(desk, "sea").Volume == 0.25f),
            (nameof(BuildingHintView), hint.FindChild("Effect") is not null),
            (nameof(LockedArea), wasLocked && !area.lockFx.Active && area.unlockFx.Active),
            (nameof(LockedArea.GetHeight), area.GetHeight() == 5 && area.IsTouched(rock) && !area.IsTouched(hint.AddScript<BoxCollider>())),
            (nameof(FlexibleUIText), number.Color == FlexibleUIHelper.UIConfig.missingResouceColor && price.Text == "40"),
            (nameof(FlexibleUIRunTime), steps is ["start", "update", .., "refresh", "next"] && steps.Count(static step => step == "start") == 1),
            (nameof(FollowBezeirCurve), way > 1.5f && round.Transform.LocalPosition.X == 1),
            (nameof(VFXPlaySender), clip.SceneObject.FindChild("Effect") is not null),
            (nameof(TabButtonList), (choice.Count, choice.Index) == (3, 2)),
        ];
        Assert.Equal([], seen.Where(static one => !one.IsDone).Select(static one => one.Script));

        Add<SceneLoad>().LoadScene("Other");
        game.Run(1);
        Assert.Equal("Other", game.Engine.Scenes.Current);

        T Add<T>(Action<T>? setUp = null)
            where T : Script, new() => new SceneObject(typeof(T).Name).AddScript(setUp);
    }

    private sealed class Preview : View;
}
