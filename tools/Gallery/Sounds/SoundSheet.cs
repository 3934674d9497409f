/*
 * Builds a gallery page that lists music and effects as buttons, plays the pressed one and can
 * export them all. Fill registers the sound maker before anything loads, then sets up two sources,
 * so looping music and one-shot effects play independently. The path prefix decides both a
 * button's skin and which source plays it. WriteAll bypasses the asset paths and renders straight
 * from the recipes and scores.
 */
using Vantor;
using ZOLT.Art.Sounds;

namespace ZOLT.Gallery;

/// <summary>Every sound and piece of music to press and hear. One button writes them all as files.</summary>
public sealed class SoundSheet : InterfaceEntry
{
    public override string Name => "sounds";

    public override string Summary => "every sound and piece of music, to hear and to write as files";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddMaker(new SoundMaker());
        SoundSource effects = page.AddScript<SoundSource>();
        SoundSource music = page.AddScript<SoundSource>(source => (source.Loop, source.Volume) = (true, .5f));
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("Sounds", 60, 56));
        ScrollArea area = page.Add<ScrollArea>(54, 150, 960, 1560, area => (area.Fade, area.BarGap) = (66, 6));
        CellList list = area.SceneObject.AddScript<CellList>(list => (list.Columns, list.Gap, list.Padding) = (3, 12, 24));
        // Music comes first, then effects in ordinal order; the click handler indexes this same
        // array, so list and playback stay aligned.
        string[] paths = [.. Scores.All.Keys.Select(static name => SoundMaker.Music + name),
            .. SoundMaker.Recipes.Keys.Order(StringComparer.Ordinal).Select(static name => SoundMaker.Effects + name)];
        list.Show(paths, static _ => 96, path =>
        {
            Cell cell = list.Take("sound", () =>
            {
                Cell made = list.Content.Add<Cell>();
                // Looks the path up by Index at click time instead of capturing one, so a cell
                // that is taken again for another path plays the right sound.
                made.SceneObject.Add<Button>(button => (button.Skin, button.TextSize) = (Skin.Pearl, 27)).Clicked += () => Play(paths[made.Index]);
                return made;
            });
            // Relies on the button being the cell's first child, as the maker above adds it.
            Button button = cell.SceneObject.Children[0].GetScript<Button>()!;
            button.Text = AssetPaths.NameOf(path);
            button.Skin = path.StartsWith(SoundMaker.Music, StringComparison.Ordinal) ? Skin.Lagoon : Skin.Pearl;
            return cell;
        });
        page.Add<Button>(270, 1730, 540, 132, button => button.Text = "Write as files").Clicked += () => WriteAll(page.Engine);

        void Play(string path)
        {
            SoundClip? clip = page.Engine.Assets.Load<SoundClip>(path);
            if (path.StartsWith(SoundMaker.Music, StringComparison.Ordinal))
            {
                music.Clip = clip;
                music.Play();
            }
            else
            {
                effects.PlayOnce(clip);
            }
        }
    }

    private static void WriteAll(GameEngine engine)
    {
        string folder = Directory.CreateDirectory(Path.Combine(engine.Platform.Directories.Temporary, "sounds")).FullName;
        // Rendering runs on several threads at once, so recipes must not share mutable state. Each
        // call blocks until its files are written, so the log line comes last.
        Parallel.ForEach(SoundMaker.Recipes.Keys, name => WaveFile.Save(SoundMaker.Render(name), Path.Combine(folder, name + ".wav")));
        // The "Music " prefix keeps a piece from overwriting an effect of the same name.
        Parallel.ForEach(Scores.All, piece => WaveFile.Save(piece.Value().Render(), Path.Combine(folder, $"Music {piece.Key}.wav")));
        engine.Log.Info($"All sounds lie in {folder}.");
    }
}
