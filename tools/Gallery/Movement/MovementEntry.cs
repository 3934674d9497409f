/*
 * Opens a gallery scene that is read from files. Open registers script types, the folder and
 * ShapeMaker before it loads the scene, because loading depends on them; a subclass can change the
 * scene by overriding Scene.
 */
using Vantor;

namespace ZOLT.Gallery.Movement;

public class MovementEntry : GalleryEntry
{
    public override string Name => "movement";

    public override string Summary => "a scene from files: a camera on its path, a clam that opens when tapped, particles";

    protected virtual string Scene => "Clam";

    public override void Open(GameEngine engine)
    {
        AssetLibrary assets = engine.Assets;
        assets.Types.Add(typeof(MovementEntry).Assembly);
        assets.Types.Add(typeof(AnimationSequence).Assembly);
        assets.AddSource(ContentFolder.OfGame("tools/Gallery/Movement/Files"));
        assets.AddMaker(new ShapeMaker());
        engine.Scenes.Load(Scene);
    }
}
