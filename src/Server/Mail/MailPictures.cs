using Microsoft.Extensions.FileProviders;

namespace ZOLT.Server;

/// <summary>Hands out the pictures of the mails that explain the game, in a folder for each language.</summary>
internal sealed class MailPictures(GameServices services)
{
    private const string Name = "mail";

    private readonly string folder = Path.GetFullPath(Path.Combine(services.Options.ContentFolder, Name));

    public void Map(WebApplication app) => app.MapGet($"/{Name}/{{**file}}", Send);

    /// <remarks>The provider lets no name lead out of the folder.</remarks>
    private IResult Send(string file)
    {
        using PhysicalFileProvider files = new(folder);
        return files.GetFileInfo(file) is { Exists: true, PhysicalPath: { } path } ? Results.File(path, "image/jpeg") : Results.NotFound();
    }
}
