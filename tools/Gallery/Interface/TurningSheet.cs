/*
 * Shows Turning.prefab across the whole window with the portrait lock taken off. Fill registers
 * FilmMaker and the orientation manager before it copies the prefab and opens its popup canvas, so
 * both are there when the prefab's scripts need them. FilmMaker answers for one path and draws
 * that film picture by picture.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The screen without its lock.</summary>
public sealed class TurningSheet : InterfaceEntry
{
    public override string Name => "turning";

    public override string Summary => "pull the window wide: canvases change behind a cover; a film, a tip, the pace of frames";

    protected override bool SpansWindow => true;

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddMaker(new FilmMaker());
        AppFacade.Instance.AddManager<OrientationManager>(ManagerName.Orientation).SetOrientationLockPortrait(false);
        SceneObject sheet = CopyFromFile(page, "Turning.prefab");
        sheet.GetScript<PopupCanvas>()!.ShowPopCanvas();
    }

    /// <summary>Rings that spread on water.</summary>
    private sealed class FilmMaker : IAssetMaker
    {
        private const int Pictures = 24;
        private const int Pixels = 160;

        public object? Make(string path, Type type, AssetLibrary assets) =>
            path == "Films/Rings" ? new VideoClip([.. Enumerable.Range(0, Pictures).Select(Paint)]) : null;

        private static Picture Paint(int number)
        {
            Picture picture = new(Pixels, Pixels);
            for (int i = 0; i < picture.Pixels.Length; i++)
            {
                float away = float.Hypot((i % Pixels) - (Pixels / 2), (i / Pixels) - (Pixels / 2));
                // The sine's crests lie 24 pixels apart, fade to nothing 90 pixels from the centre
                // and move out one pixel per picture: 6 pixels out in picture 0, 12 in picture 6.
                // After 24 pictures they have gone one full wave, so the film repeats without a
                // jump.
                float crest = MathF.Max(0, MathF.Sin(MathF.Tau * ((away / 24) - (number / (float)Pictures)))) * MathF.Max(0, 1 - (away / 90));
                picture.Pixels[i] = Color32.FromVector(new Vector4(0.05f + (0.7f * crest), 0.5f + (0.5f * crest), 0.75f + (0.25f * crest), 1));
            }

            return picture;
        }
    }
}
