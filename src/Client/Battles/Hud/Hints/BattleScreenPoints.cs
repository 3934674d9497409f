using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds the places on the screen where sharks of a battle are seen.</summary>
public static class BattleScreenPoints
{
    private const string MainCamera = "MainCamera";

    /// <summary>Sharks reach past the screen's edge, what marks them must not.</summary>
    private const float EdgeRoom = 120;

    /// <summary>Share of the picture by which a shark's joints may lie outside while its body still shows.</summary>
    private const float Margin = 0.1f;

    /// <returns>Pixels from the lower left; null while the shark is not on the stage.</returns>
    public static Vector2? Of(Base caller, IBattleSharkDataInfo shark, eJoint joint) =>
        caller.BattleManager.VisualBridge.StageController?.FindShark(shark.StaticData.Id) is { } visual
        && caller.Engine.Objects.FindWithTag(MainCamera)?.GetScript<Camera>() is { } camera
            ? camera.WorldToScreen(BattleSharkVisualHelper.GetJoint(visual, joint).Position).AsVector2()
            : null;

    /// <summary>Puts the middle of a widget on a point of the screen, or beside it by some units of the page.</summary>
    public static void Put(SceneObject thing, Vector2 point, Vector2 aside = default)
    {
        Placement place = thing.GetScript<Placement>()!;
        Placement parent = thing.Parent!.GetScript<Placement>()!;
        Vector2 at = thing.Engine.Part<CanvasSystem>().ToWidget(parent, point) - (parent.Size / 2);
        float reach = MathF.Max(0, (parent.Size.X / 2) - EdgeRoom);
        (place.CentreX, place.CentreY) = (Math.Clamp(at.X, -reach, reach) + aside.X, at.Y + aside.Y);
    }

    /// <summary>Whether a point is in the picture, or so little outside that what marks it still makes sense. The scene of a skill hides them all.</summary>
    public static bool IsSeen(GameEngine engine, Vector2 point)
    {
        if (engine.Objects.FindWithTag(MainCamera)?.GetScript<Camera>() is not { Covered: false })
        {
            return false;
        }

        Vector2 share = point / new Vector2(engine.Platform.Window.Width, engine.Platform.Window.Height);
        return share.X is > -Margin and < 1 + Margin && share.Y is > -Margin and < 1 + Margin;
    }
}
