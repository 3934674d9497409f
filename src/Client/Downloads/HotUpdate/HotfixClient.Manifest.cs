using Vantor;

namespace ZOLT.OTA;

/// <content>The list of a patch's bundles.</content>
public sealed partial class HotfixClient
{
    private PatchManifest? patchManifest;
    private FileTransfer? manifestRequest;

    private string SavedManifestName => $"PatchManifest.{TargetPatchId}.json";

    /// <summary>Makes the next start ask for the manifest again.</summary>
    public void DeleteLocalPatchManifest() => Delete("local hotfix manifest", Folder.PathOf(SavedManifestName));

    /// <summary>Early builds kept one manifest for all patches.</summary>
    public void DeleteLegacyLocalPatchManifest() =>
        Delete("LegacyLocalPatchManifest", Path.Combine(engine.Platform.Directories.Persistent, PatchManifest.FileName));

    /// <summary>Takes the saved manifest, or asks one address after the other.</summary>
    private IEnumerable<Wait?> FindManifest()
    {
        string saved = Folder.PathOf(SavedManifestName);
        patchManifest = File.Exists(saved) ? ReadManifest(saved) : null;
        while (patchManifest is null)
        {
            // Whatever comes is looked at before it takes the place of anything.
            string answer = saved + ".new";
            Delete("local hotfix manifest", answer + FileTransfer.UnfinishedEnding);
            speed.Reset();
            State = HotfixState.RequestManifest;
            (manifestRequest, Task request) = engine.Part<DownloadManager>().Fetch(
                new DownloadFileData(rootUrls[downloadPass] + PatchManifest.FileName, PatchManifest.FileName, Path.GetFileName(answer), null), Folder.Path);
            yield return Wait.Until(() => request.IsCompleted);
            manifestRequest = null;
            if (request.Exception?.InnerException is { } fault)
            {
                LogError($"RequestPatchManifest failed, {fault.GetType().Name} - {fault.Message}");
            }
            else
            {
                patchManifest = ReadManifest(answer, keepAs: saved);
            }

            if (patchManifest is null && !TakeNextPass("manifest"))
            {
                break;
            }
        }

        State = HotfixState.RequestManifestCompleted;
    }

    /// <summary>Null unless the file is the manifest of the patch that the redirection named.</summary>
    private PatchManifest? ReadManifest(string file, string? keepAs = null)
    {
        string? digest = Folder.Digest.OfFile(file);
        if (digest is null || digest != TargetPatchSignature)
        {
            LogError($"local hotfix manifest signature not matched {TargetPatchSignature} -- {digest}");
            return null;
        }

        try
        {
            PatchManifest manifest = PatchManifest.Parse(File.ReadAllText(file));
            FileManager.MoveFile(file, keepAs ?? file);
            return manifest;
        }
        catch (InvalidDataException fault)
        {
            LogError($"RequestPatchManifest failed,{fault.Message}");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            LogError($"Failed to save local hotfix manifest:{keepAs} - {fault.Message}");
        }

        return null;
    }

    private void Delete(string what, string file)
    {
        try
        {
            FileManager.DeleteFile(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            LogError($"Failed to delete {what}:{file} - {fault.Message}");
        }
    }
}
