/*
 * Puts several scripts into a running game at once and checks them together after a few frames.
 * The window size and safe margins are set first, since the stretching scripts are measured
 * against the canvas. The sound, the panels and the button sit on the pop-up canvas, the other
 * objects stand free, and the turns of the device arrive as messages through the facade.
 */
using Vantor;

namespace ZOLT.Client.Tests.Interface;

/// <summary>Scripts for layouts of the game's own pages and scenes, though none of today's carries them.</summary>
public sealed class SpareGameScriptTests : ServedGame
{
    [Fact]
    public void EachDoesItsWork()
    {
        Begin(OnlyPages);
        (Run.Game.Platform.Window.Width, Run.Game.Platform.Window.Height) = (540, 960);
        Run.Game.Platform.Window.SafeMargins = new ScreenMargins(0, 30, 0, 20);
        Run.Game.Frames(3);
        SceneObject canvas = Pages.PopUpCanvas!.SceneObject;
        Button sounding = canvas.Add<Button>(0, 0, 10, 10);
        sounding.SceneObject.AddScript<ButtonSound>(static button => button.sound = "ZOLTUIDonateButtonOs");
        Placement filling = canvas.Add<Panel>(0, 0, 10, 20).Placement;
        // The panel is twice as high as wide and must keep that shape when it is stretched to the
        // canvas width.
        filling.SceneObject.AddScript<AutoFillScreen>(static fill => fill.Mode = AutoFillScreen.eMode.HORIZONTAL_STRETCH);
        Placement ground = canvas.Add<Panel>(0, 0, 10, 10).Placement;
        ground.SceneObject.AddScript<RectMarginHelper>(static margin => margin.stretchCanvasTopMargin = true);
        SceneObject ours = new("Ours"), others = new("Others");
        ours.AddScript<TutorialViewByConfigGroup>(static view => view._eGroup = TutorialViewByConfigGroup.eGroup.A);
        others.AddScript<TutorialViewByConfigGroup>(static view => view._eGroup = TutorialViewByConfigGroup.eGroup.B);
        BackGroundView lying = new SceneObject("Lying").AddScript<BackGroundView>();
        List<bool> isShown = [lying.Transform.LocalScale.X == 1];
        // Lying flat keeps the last answer: landscape shows the view, face up leaves it shown,
        // portrait hides it, face down leaves it hidden.
        DeviceOrientation[] turns = [DeviceOrientation.LandscapeRight, DeviceOrientation.FaceUp, DeviceOrientation.Portrait, DeviceOrientation.FaceDown];
        foreach (DeviceOrientation turn in turns)
        {
            Run.Facade.SendMessageCommand(NotiConst.ORIENTATION_CHANGED, turn);
            isShown.Add(lying.Transform.LocalScale.X == 1);
        }

        Run.Game.Frames(3);
        // Taken just before the click, as other sounds may exist already.
        int sounds = Run.Engine.Objects.FindScripts<SoundSource>().Count;
        sounding.Click();

        Assert.Equal(sounds + 1, Run.Engine.Objects.FindScripts<SoundSource>().Count);
        float width = canvas.GetScript<Placement>()!.Size.X;
        Assert.Equal((width, 2 * width), (filling.Size.X, filling.Size.Y));
        Assert.True(ground.Top < 0);
        Assert.Equal([false, true, true, false, false], isShown);
        Assert.Equal((true, false), (ours.Active, others.Active));
    }
}
