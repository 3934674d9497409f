/*
 * Opens one gallery entry in a desktop window, or prints the list of entries if none is named.
 * With a path for a shot, the run ends by itself once the given time has passed, and a last frame
 * is rendered and saved. Wrong arguments and a missing display end with code 1.
 */
using Vantor;
using Vantor.Desktop;
using ZOLT.Gallery;

try
{
    GalleryArguments arguments = GalleryArguments.Parse(args);
    if (arguments.Entry is null)
    {
        foreach (GalleryEntry known in GalleryCatalog.Entries)
        {
            Console.WriteLine($"{known.Name,-24} {known.Summary}");
        }

        return 0;
    }

    GalleryEntry entry = GalleryCatalog.Find(arguments.Entry)
        ?? throw new FormatException($"There is no entry \"{arguments.Entry}\"; without arguments you get the list.");
    using DesktopGame game = new($"Gallery: {entry.Name}", "gallery", arguments.Width, arguments.Height);
    // Connected before Open, so that lines logged while the entry builds its scene are printed
    // too.
    game.Engine.Log.Written += line => Console.WriteLine(line);
    game.Engine.Part<DrawingWorld>().Quality = arguments.Quality;
    entry.Open(game.Engine);
    game.Run(() => arguments.Shot is not null && game.Engine.Time.RealNow >= arguments.After);
    if (arguments.Shot is not null)
    {
        game.Renderer.Render(game.Engine);
        PngFile.Save(game.Renderer.Read(null), arguments.Shot);
    }

    return 0;
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{mistake.Message}\n\n{GalleryArguments.Usage}");
    return 1;
}
catch (DisplayMissingException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
