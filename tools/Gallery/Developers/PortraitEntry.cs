using Dorvane.BaseGame.Core.Config;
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
        page.AddScript<ProtraitSceneManager>();
    }
}

/// <summary>Composes an icon in the middle of the window, one unit to a pixel, and cuts it out of the finished frame.</summary>
public sealed class ProtraitSceneManager : DeveloperView
{
    private const int Width = 271;
    private const int Height = 344;
    private const int MostStars = 5;

    private static readonly string[] m_SharkTags = [Breed.ClassAssassin, Breed.ClassFighter, Breed.ClassTank];

    private readonly GameConfigCollection tables = new();
    private SharkIconCompiler m_Compiler = null!;
    private Panel ground = null!;
    private string typed = "Swell_Shark";

    private string m_PathRoot => Path.Combine(Engine.Platform.Directories.Persistent, "SharkProtait");

    /// <param name="name">The mesh id of a species.</param>
    public void CaptureSharkPicture(bool isBaby, string name)
    {
        if (FindBreed(name) is { } breed)
        {
            StartRoutine(Export(breed, isBaby));
        }
        else
        {
            Engine.Log.Error($"No species has the mesh \"{name}\".");
        }
    }

    protected override void OnStart()
    {
        tables.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        SceneObject canvas = new("Icon");
        canvas.AddScript<Canvas>(static top => (top.Order, top.ScaleFactor) = (1, 1));
        ground = canvas.Add<Panel>(place: static place => (place.Width, place.Height) = (Width, Height));
        SceneObject icon = ground.SceneObject;
        m_Compiler = icon.AddScript<SharkIconCompiler>();
        m_Compiler.SharkPetrait = icon.Add<IconView>(8, 36, Width - 16, Width - 16);
        m_Compiler.Types.AddRange(
            m_SharkTags.Select(tag => icon.Add<IconView>(14, 14, 64, 64, badge => badge.Icon = SharkPictures.ClassIcon(tag)).SceneObject));
        m_Compiler.Stars_Copper.AddRange(Stars(Rgba.Hex(0xE0956A)));
        m_Compiler.Stars_Silver.AddRange(Stars(Rgba.Hex(0xB8D4FF)));
        m_Compiler.Stars_Golden.AddRange(Stars(Rgba.White));
        Compose(FindBreed(typed)!, isBaby: false);

        IEnumerable<SceneObject> Stars(Rgba tint) => Enumerable.Range(0, MostStars).Select(at =>
            icon.Add<IconView>(18 + (at * 47), Height - 72, 47, 47, star => (star.Icon, star.Tint) = ("star", tint)).SceneObject);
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

    private Breed? FindBreed(string meshId) =>
        tables.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(breed => breed.VisualId == meshId).FirstOrDefault();

    private void Compose(Breed breed, bool isBaby)
    {
        ground.Skin = SharkPictures.GroundOf(breed.StarQuality);
        m_Compiler.SharkPetrait!.Icon = SharkPictures.Of(breed, isAdult: !isBaby);
        m_Compiler.SetSharkIconElements(Array.IndexOf(m_SharkTags, breed.SharkClass), breed.Star, breed.StarQuality);
    }

    private IEnumerator<Wait?> Export(Breed breed, bool isBaby)
    {
        Compose(breed, isBaby);
        yield return StartRoutine(TakePicture(isBaby ? $"i__{breed.VisualId}_Baby.png" : $"i__{breed.VisualId}.png"));
        if (!isBaby)
        {
            m_Compiler.DisableAllTypeElements();
            m_Compiler.SharkPetrait!.Icon = SharkPictures.PrintOf(breed);
            yield return StartRoutine(TakePicture($"i__lock_{breed.VisualId}.png"));
        }
    }

    private IEnumerator<Wait?> TakePicture(string fileName)
    {
        // Portraits are painted on another thread when they are first shown.
        yield return Wait.Seconds(1);
        yield return Wait.EndOfFrame;
        Picture frame = Engine.Renderer.Read(null);
        if (frame.Width < Width || frame.Height < Height)
        {
            Engine.Log.Error("The window is smaller than the icon.");
            yield break;
        }

        Picture icon = new(Width, Height);
        (int left, int top) = ((frame.Width - Width) / 2, (frame.Height - Height) / 2);
        for (int y = 0; y < Height; y++)
        {
            frame.Pixels.AsSpan(((top + y) * frame.Width) + left, Width).CopyTo(icon.Pixels.AsSpan(y * Width));
        }

        string path = Path.Combine(Directory.CreateDirectory(m_PathRoot).FullName, fileName);
        PngFile.Save(icon, path);
        Engine.Log.Info($"_result : {path} >> Done !");
    }
}
