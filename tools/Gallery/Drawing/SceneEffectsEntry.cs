/*
 * Puts the scripts on one stage: a shark that follows a closed curve with a ghost trail, two
 * sharks on one spot for the tap handler, words above them, and a row of mirrored icons. Open does
 * the setup and the scripts carry on from there. The asset source and the game manager come before
 * the first shark is loaded.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery;

/// <summary>The small scripts that scenes share, side by side.</summary>
public sealed class SceneEffectsEntry : GalleryEntry
{
    public override string Name => "scene-effects";

    public override string Summary => "a ghost trail, words in the scene, mirrored ornaments, and a shark that answers taps";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = Art.StageLight.SharkPage with { Fog = FogSetting.None };
        engine.Assets.AddSource(ContentFolder.OfGame());
        // The value is thrown away; what counts is that the property has been read once.
        _ = engine.Part<AppFacade>().AppGameManager;
        SharkModels models = new(engine);
        SceneObject Shark(int species) => engine.Assets.Load<Template>(new SharkVisual(models.Species[species].Name, SharkQuality.Mid).Path)!.Copy();
        new SceneObject("Camera").AddScript<Camera>(camera => camera.FieldOfView = 40).Transform.Position = new Vector3(0, 0, -34);

        SceneObject racer = Shark(4);
        racer.AddScript<FollowBezeirCurve>(round =>
        {
            round.m_interval = 1;
            round.m_speed = 9;
            round.LooksAhead = true;
            // The first and the last point are the same, which closes the round.
            round.bezierCurve.AddRange([new(0, 3, -4), new(5, 4, 0), new(0, 6, 4), new(-5, 4, 0), new(0, 3, -4)]);
        });
        GhostTrailEmitter.Trail(racer, Color32.FromHex("46dcff"), float.PositiveInfinity, fadeSeconds: 0.6f);

        SceneObject[] shown = [Shark(12), Shark(20)];
        Array.ForEach(shown, static shark => (shark.Transform.Position, shark.Transform.LocalAngles) = (new Vector3(0, -3, -8), new Vector3(0, 120, 0)));
        // The collider patch on the words below is given this same tag, so the two must change
        // together.
        shown[0].Tag = VillageSharkManager.SharkTag;
        // The shark is turned by 120 degrees; the rotation set next, after the words have become
        // its child, keeps them straight.
        SceneObject words = new("Words", shown[0]);
        (words.Transform.Position, words.Transform.Rotation) = (new Vector3(0, -1, -8), Quaternion.Identity);
        words.AddScript<Outline3dText>(text => (text.Text, text.Size, text.Bottom) = ("Tap me!", 1, Rgba.Hex(0xFFD04A)));
        words.AddScript<ColliderPatchToParent>(patch => (patch.ParentTag, patch.ColliderSize) = (VillageSharkManager.SharkTag, new Vector3(3, 1, 3)));

        SceneObject canvas = new("Canvas");
        canvas.AddScript<Canvas>();
        canvas.Add<TextureView>(static glass => glass.TakesTouches = true).SceneObject.AddScript<TapMeshHandler>(viewer =>
        {
            viewer.Trigger = "Touch";
            viewer.PlaysAtStart = true;
            viewer.Chosen = static () => 0;
            // A shark without an Animator would put a null into this list.
            viewer.m_MeshAnimators.AddRange(shown.Select(static shark => shark.GetScript<Animator>()!));
        });
        foreach (MirrorImage.MirrorType type in Enum.GetValues<MirrorImage.MirrorType>())
        {
            // The number of the type gives the place: 0 stands at 90, 1 at 430. Steps of 340 leave
            // room for an icon of 140 even at double width.
            canvas.Add<IconView>(static view => (view.Icon, view.Size) = ("food", 140), place => (place.Left, place.Bottom) = (90 + (340 * (int)type), 80))
                .SceneObject.AddScript<MirrorImage>(mirror => mirror.mirrorType = type).SetNativeSize();
        }
    }
}
