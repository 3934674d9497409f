/*
 * Paints one of two faces over a building: a name above a draining bar with the time left, or a
 * bobbing icon on a disc. ShowTimer and ShowDone store the content, choose the face through isDone
 * and enable the sign. Paint only reads those fields, so the countdown moves on only when
 * ShowTimer is called again.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Floats over a building that is being built: its name and how long it still takes, or that it is ready.</summary>
public sealed class BuildingSign : VillageSign
{
    private string name = "";
    private string time = "";
    private string icon = "";
    private float level;
    private BusyState state;
    private bool isDone;

    /// <summary>
    /// Must enclose all that Paint draws. The timer face reaches 162 to the right: half the bar
    /// 117, gap 12, disc radius 33. The done face needs 57 plus a bob of 8, within 66.
    /// </summary>
    public override Area Extent => isDone ? Area.Around(Vector2.Zero, 120, 132) : new Area(-150, -75, 312, 111);

    /// <summary>What finishing at once would mean for the player.</summary>
    public enum BusyState
    {
        Normal,
        Cheap,
        Free,
    }

    /// <summary>
    /// Cost is tested first, so a skip that costs nothing is Free however long is left. A time
    /// equal to cooldownCheapTime is already Cheap.
    /// </summary>
    public static BusyState StateOf(int leftTime) =>
        DataManager.GameConfigCollection.ComputeSkipCost(leftTime).Amount <= 0 ? BusyState.Free
        : leftTime > VillageSettings.Instance.Village.cooldownCheapTime ? BusyState.Normal
        : BusyState.Cheap;

    public void ShowTimer(BuildingData building, long now) =>
        ShowTimer(LumentaLocalization.TryGet(building.Name), building.ConstructLeftTime(now), building.CostTime());

    /// <param name="what">In the player's language.</param>
    /// <param name="left">Seconds, as <paramref name="whole"/>.</param>
    public void ShowTimer(string what, int left, int whole)
    {
        (name, time) = (what, TimeManager.GetTimeStr(left));
        // The cast keeps the fraction: 30 of 120 seconds gives 0.25. Max prevents division by zero
        // when the whole is 0.
        level = left / (float)Math.Max(1, whole);
        state = StateOf(left);
        isDone = false;
        Enabled = true;
    }

    /// <param name="sign">The icon that calls the player.</param>
    public void ShowDone(string sign = "sign-tick") => (icon, isDone, Enabled) = (sign, true, true);

    public override void Paint(Painter painter, Vector2 middle)
    {
        if (isDone)
        {
            Vector2 centre = middle + new Vector2(0, 8 * (float)Math.Sin(painter.Now * 3));
            painter.Disc(centre, 57, Skin.Kelp with { Radius = 57 });
            painter.Icon(icon, centre - new Vector2(0, 5), 66);
            return;
        }

        painter.Text(name, middle - new Vector2(0, 51), TextLook.Scene(36), .5f);
        Area bar = Area.Around(middle, 234, 48);
        painter.Panel(bar, Skin.DeepWell);
        painter.Water(bar.Inset(4.5f), 99, level, WaterLook.Bar(48, Rgba.Hex(0x8FF0FF), Rgba.Hex(0x1A9CC4)));
        painter.Text(time, bar.Centre, TextLook.Scene(32) with { EvenDigits = true }, .5f);
        if (state != BusyState.Normal)
        {
            Vector2 mark = new(bar.Right + 12, bar.Centre.Y);
            painter.Disc(mark, 33, (state == BusyState.Free ? Skin.Kelp : Skin.Violet) with { Radius = 33, LipHeight = 6 });
            painter.Icon(state == BusyState.Free ? "sign-fast" : "diamond", mark - new Vector2(0, 3), 42);
        }
    }
}
