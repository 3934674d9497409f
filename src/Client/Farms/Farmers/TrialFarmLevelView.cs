/*
 * Works out from the land's reached level how one depth stands, then paints it as a disc over a
 * piece of string. Init has to run before the first painting, as it sets the state, the text and
 * the two end flags that Paint reads.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A depth as a bead. Its string runs on to each side where there is another depth, whether that has a bead or not.</summary>
public sealed class TrialFarmLevelView : Widget
{
    private const float StringWidth = 12;

    private string depthText = "";
    private bool isFirst;
    private bool isLast;

    public enum State
    {
        /// <summary>The land has no such depth.</summary>
        None = 0,

        Unfinished = 1,
        Finished = 2,
        Current = 3,
    }

    public State LevelState { get; private set; }

    public void Init(string sectionID, int level)
    {
        (int reached, int all) = (DataManager.TrialFarm!.GetLandLevel(sectionID), DataManager.TrialFarm.GetLevelAmount(sectionID));
        // With 3 of 5 levels reached, 1 to 3 are finished, 4 is current and 5 is unfinished, while
        // 0 and 6 give None and hide the bead.
        LevelState = level < 1 || level > all ? State.None : level <= reached ? State.Finished : level == reached + 1 ? State.Current : State.Unfinished;
        SceneObject.Active = LevelState != State.None;
        if (SceneObject.Active)
        {
            depthText = FarmLand.DepthOf(level);
            isFirst = level == 1;
            isLast = level == all;
        }
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        (float left, float right) = (isFirst ? area.Centre.X : area.Left, isLast ? area.Centre.X : area.Right);
        // The string is painted first so that the disc covers it. At the first and last depth it
        // stops at the centre, hidden under the bead.
        painter.Gradient(new Area(left, area.Centre.Y - (StringWidth / 2), right - left, StringWidth), Rgba.Hex(0xD9BC8C), Rgba.Hex(0xD9BC8C));
        Skin skin = LevelState switch { State.Finished => Skin.Lagoon, State.Current => Skin.Sun, _ => Skin.Dune };
        float radius = area.Height * (LevelState == State.Current ? 0.5f : 0.34f);
        painter.Disc(area.Centre, radius, skin);
        painter.Text(depthText, area.Centre - new Vector2(0, 3), TextLook.Button(radius, skin), 0.5f);
    }
}
