using Dorvane.BaseGame.Redirection;
using Microsoft.Extensions.FileProviders;

namespace ZOLT.Server;

/// <summary>Hands out the bundles that builds have left behind, and their patches.</summary>
/// <remarks>The folder is looked at anew for each question, so that a patch can be published or withdrawn while the server runs.</remarks>
internal sealed class DeliveryEndpoints(GameServices services)
{
    private const string Name = "delivery";

    private readonly string folder = Path.GetFullPath(Path.Combine(services.Options.DataFolder, Name));

    public void Map(WebApplication app) => app.MapGet($"/{Name}/{{**file}}", Send);

    /// <summary>Tells a build where its bundles lie, and which patch it has to take.</summary>
    public void NameContent(TargetServerResponseDTO answer, TargetServer? asking)
    {
        string root = $"{answer.TargetServerUrl}/{Name}/";
        string build = $"{asking?.GameMainVersion}.{asking?.GameBuildId}";
        answer.Parameters.Add(new() { Key = "ota_url", Value = $"{root}{DeliveryFolder.Bundles}/{{game_version}}" });
        if (DeliveryFolder.NewestPatch(folder, build) is > 0 and var number)
        {
            string place = DeliveryFolder.PlaceOfPatch(build, number);
            answer.TargetPatchId = number.ToString();
            answer.TargetPatchSignature = File.ReadAllText(Path.Combine(folder, place, DeliveryFolder.SignatureFile)).Trim();
            answer.Parameters.Add(new() { Key = "patch_url", Value = root + place });
        }
    }

    /// <remarks>The provider lets no name lead out of the folder. Parts of files are served, so that a broken download goes on.</remarks>
    private IResult Send(string file)
    {
        using PhysicalFileProvider? files = Directory.Exists(folder) ? new(folder) : null;
        return files?.GetFileInfo(file) is { Exists: true, PhysicalPath: { } path }
            ? Results.File(path, "application/octet-stream", enableRangeProcessing: true)
            : Results.NotFound();
    }
}
