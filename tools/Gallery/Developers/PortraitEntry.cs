/*
 * Composes a shark's icon from layered pictures and saves it as a PNG file. PortraitEntry loads
 * the art and provides an editable copy of the breed table. ProtraitSceneManager builds the layers
 * once in OnStart, and a capture then sets the shark, its class and its stars through
 * SharkIconCompiler. TakePictureFunction paints the layers that are active in the order of the
 * elements list, so the order in which OnStart adds them decides what covers what.
 */
using System.Numerics;
using Dorvane.BaseGame.Core.Config;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Writes sharks' icons as files, for use outside the game.</summary>
public sealed class PortraitEntry : InterfaceEntry
{
    public override string Name => "developer-portraits";

    public override string Summary => "writes a species' icon, its locked icon or its baby's icon as PNG files";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Part<GameArt>();
        ProtraitSceneManager scene = page.AddScript<ProtraitSceneManager>();
        // Written only when missing, so that edits survive the next start. A capture reads the
        // file without checking for it, so it has to exist by then.
        if (!File.Exists(scene.BreedFile))
        {
            // Whoever wants other stars or classes edits this copy of the game's table.
            GameConfigCollection tables = new();
            tables.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: false);
            Directory.CreateDirectory(Path.GetDirectoryName(scene.BreedFile)!);
            SafeFile.Write(scene.BreedFile, tables.GetBreedConfig().ToJObject().ToString());
        }
    }
}

/// <summary>Composes a shark's icon and paints it on nothing, at its own size whatever the window's is.</summary>
public sealed class ProtraitSceneManager : DeveloperView
{
    private const int Width = 271;
    private const int Height = 344;
    private const int MostStars = 5;

    /// <summary>
    /// A tag's index here is the type number given to the compiler, whose Types list is filled in
    /// the same order. Keep the two in step; a tag that is not listed gives -1.
    /// </summary>
    private static readonly string[] SharkTags = [Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    /// <summary>The composer's pictures from back to front, each with its square.</summary>
    private readonly List<(IconView View, int Left, int Top, int Size)> elements = [];
    private SharkIconCompiler compiler = null!;
    private string typed = "Swell_Shark";

    public Color32 m_LockedIconColor { get; set; } = new(0, 255, 255);

    /// <summary>Read anew for each capture.</summary>
    public string BreedFile => Path.Combine(Engine.Platform.Directories.Persistent, "GameConfig", "A", "Config__Breed.json");

    public string m_PathRoot => Path.Combine(Engine.Platform.Directories.Persistent, "SharkProtait");

    /// <param name="name">The mesh id of a species.</param>
    public void CaptureSharkPicture(bool isBaby, string name)
    {
        // Creating the inner folder creates m_PathRoot as well, and that is where the pictures go.
        Directory.CreateDirectory(Path.Combine(m_PathRoot, "stub"));
        BreedConfig breedConfig = new();
        breedConfig.FromJObject(JObject.Parse(File.ReadAllText(BreedFile)));
        breedConfig.UpdateAutoCacheFields();
        string look = isBaby ? name + "_Baby" : name;
        // Needs both a row of the table with exactly this mesh id and a picture in the library.
        // The baby shares the adult's row, and only its picture has the suffix: "Swell_Shark"
        // looks for "shark-Swell_Shark_Baby".
        if (breedConfig.FindAllAvailable().Find(row => row.mesh_id == name) is not { } breed || !IconLibrary.Has("shark-" + look))
        {
            Engine.Log.Error($"No species has the mesh \"{name}\".");
            return;
        }

        compiler.SharkPetrait!.Icon = "shark-" + look;
        compiler.SetSharkIconElements(Array.IndexOf(SharkTags, breed.tag), breed.star, breed.star_quality);
        TakePictureFunction(Path.Combine(m_PathRoot, $"i__{look}.png"), lockedIconMode: false);
        // Comes after the normal picture and before the locked one, so the type elements are
        // switched off only for the latter. An adult gives two files, a baby one.
        compiler.DisableAllTypeElements();
        if (!isBaby)
        {
            TakePictureFunction(Path.Combine(m_PathRoot, $"i__lock_{name}.png"), lockedIconMode: true);
        }
    }

    /// <summary>Writes what the composer shows now.</summary>
    /// <param name="path">Empty for a temporary file.</param>
    /// <param name="lockedIconMode">Of the shark only its outline shows, filled with one colour.</param>
    public void TakePictureFunction(string path, bool lockedIconMode)
    {
        // Starts out fully transparent, stored row by row. Each layer is blended over what is
        // already there.
        Vector4[] photo = new Vector4[Width * Height];
        foreach ((IconView view, int left, int top, int size) in elements.Where(static e => e.View.SceneObject.Active && e.View.Icon.Length > 0))
        {
            IconRecipe recipe = IconLibrary.Find(view.Icon)!;
            // Takes the recipe's margins off the width in proportion: with a width of 100 and
            // margins of 10, a size of 271 gives 225, rounded down.
            Picture part = IconLibrary.Paint(view.Icon, (int)(size * recipe.Width / (recipe.Width + (2 * recipe.Margin))), size);
            Vector4 tint = view.Tint is { } given ? new(given.R, given.G, given.B, 1) : Vector4.One;
            bool isLocked = lockedIconMode && view == compiler.SharkPetrait;
            // Centres the part vertically in its square. For the locked look the pixel's own
            // colour is dropped, but its alpha scales the single colour, which keeps the soft
            // edges of the outline.
            Lay(part, photo, left, top + ((size - part.Height) / 2), pixel => isLocked ? m_LockedIconColor.ToVector4() * pixel.W : pixel * tint);
        }

        // Pictures in memory are multiplied by their alpha, and files are not.
        Picture file = new(Width, Height);
        // Divides the colour by its alpha and keeps the alpha: (0.25, 0, 0, 0.5) becomes (0.5, 0,
        // 0, 0.5). Empty pixels are left out, as they would divide by zero.
        Array.ConvertAll(photo, static p => p.W > 0 ? Color32.FromVector((p / p.W) with { W = p.W }) : default).CopyTo(file.Pixels, 0);
        path = path.Length > 0 ? path : PNGFileLocation();
        PngFile.Save(file, path);
        Engine.Log.Info($"_result : {path} >> Done !");
    }

    /// <summary>
    /// Makes sure that the folder exists and builds a name from the time of day. Two calls within
    /// one second give the same path.
    /// </summary>
    public string PNGFileLocation()
    {
        string time = Engine.Platform.Clock.GetLocalNow().ToString("h_mm_ss_tt");
        string path = Path.Combine(Directory.CreateDirectory(Engine.Platform.Directories.Temporary).FullName, $"PNG_{time}.png");
        Engine.Log.Info(path);
        return path;
    }

    protected override void OnStart()
    {
        SceneObject canvas = new("Icon");
        canvas.AddScript<Canvas>(static top => (top.Order, top.ScaleFactor) = (1, 1));
        SceneObject icon = canvas.Add<Panel>(place: static place => (place.Width, place.Height) = (Width, Height)).SceneObject;
        compiler = icon.AddScript<SharkIconCompiler>();
        compiler.SharkPetrait = Add($"shark-{typed}", 0, 30, Width);
        compiler.Types.AddRange(SharkTags.Select(tag => Add(SharkPictures.ClassIcon(tag), 8, 8, 76).SceneObject));
        compiler.CopperStars.AddRange(Stars(Rgba.Hex(0xE0956A)));
        compiler.SilverStars.AddRange(Stars(Rgba.Hex(0xB8D4FF)));
        compiler.GoldenStars.AddRange(Stars(Rgba.White));
        compiler.SetSharkIconElements(type: 0, stars: 1, quality: 1);

        // The pictures are added to elements only when AddRange runs through this sequence. Five
        // stars start at 10, 58, 106, 154 and 202, and the last ends at 260, within the width of
        // 271. All three metals use the same places and differ in tint.
        IEnumerable<SceneObject> Stars(Rgba tint) =>
            Enumerable.Range(0, MostStars).Select(at => Add("star", 10 + (at * 48), Height - 72, 58, tint).SceneObject);

        // Records the square next to the view, because TakePictureFunction places the layers by
        // these numbers and not by the canvas.
        IconView Add(string name, int left, int top, int size, Rgba? tint = null)
        {
            elements.Add((icon.Add<IconView>(left, top, size, size, view => (view.Icon, view.Tint) = (name, tint)), left, top, size));
            return elements[^1].View;
        }
    }

    protected override void Show(DeveloperControls controls)
    {
        typed = controls.Field(new(10, 10, 330, 60), typed, 24);
        if (controls.Button(new(10, 80, 160, 60), "Adult", 24))
        {
            CaptureSharkPicture(isBaby: false, typed);
        }

        if (controls.Button(new(180, 80, 160, 60), "Baby", 24))
        {
            CaptureSharkPicture(isBaby: true, typed);
        }
    }

    /// <summary>
    /// Blends a part over the photo, both with colours multiplied by alpha. Half-transparent white
    /// (0.5, 0.5, 0.5, 0.5) over solid red gives (1, 0.5, 0.5, 1). Rows outside the photo are
    /// skipped at the top and bottom, and columns only on the right, so left must not be negative.
    /// </summary>
    private static void Lay(Picture part, Vector4[] photo, int left, int top, Func<Vector4, Vector4> colour)
    {
        for (int y = Math.Max(0, top); y < Math.Min(Height, top + part.Height); y++)
        {
            for (int x = left; x < Math.Min(Width, left + part.Width); x++)
            {
                Vector4 over = colour(part[x - left, y - top].ToVector4());
                photo[(y * Width) + x] = over + (photo[(y * Width) + x] * (1 - over.W));
            }
        }
    }
}
