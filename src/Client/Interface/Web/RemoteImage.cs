using Dorvane.ClientSDK.Network;
using StbImageSharp;
using Vantor;

namespace ZOLT;

/// <summary>A picture from the web. It is fetched once, however many wait for it; after a failure it can be asked for again.</summary>
public sealed class RemoteImage
{
    /// <summary>A small file can claim to be a picture that fills the memory.</summary>
    private const int LongestSide = 2048;

    private Picture? content;
    private bool isLoading;
    private bool wasAsked;

    public void StartLoading(string address)
    {
        if (content is not null || isLoading)
        {
            return;
        }

        GameEngine engine = GameEngine.Current;
        isLoading = wasAsked = true;
        engine.Part<EngineNetwork>().HttpClient.StartRequest(new HttpRequest(address, HttpRequest.MethodType.GET)
        {
            ResponseMode = HttpRequest.ResponseModeType.Binary,
            OnRequestCompleted = (request, _, error) => engine.Work.Run(
                null,
                () => request is { HttpStatusCode: 200, ResponseBinary: { } file } ? Decode(file) : null,
                picture =>
                {
                    (isLoading, content) = (false, picture);
                    if (picture is null)
                    {
                        engine.Log.Warning($"There is no picture at {address}: {error ?? "the file is none"}");
                    }
                }),
        });
    }

    /// <summary>Fetches the picture in the player's language and puts it into a view, which keeps its icon until then.</summary>
    /// <param name="addressFormat">{0} is the language's code. An address that begins with a slash is one of the game's server; empty for no picture.</param>
    public IEnumerator<Wait?> ShowInLanguage(string addressFormat, IconView view) =>
        StartLoadingInLanguage(addressFormat) is null
            ? Enumerable.Empty<Wait?>().GetEnumerator()
            : AwaitLoading(picture => view.Picture = picture);

    /// <returns>The address that is fetched; null when there is none.</returns>
    public string? StartLoadingInLanguage(string addressFormat)
    {
        if (addressFormat.Length == 0)
        {
            return null;
        }

        string address = string.Format(null, addressFormat, Localization.ConvertToISOCode(LumentaLocalization.Getlanguage()));
        if (address.StartsWith('/'))
        {
            if (GameEngine.Current.Part<AppConfig>().Data.ServerAddress is not { Length: > 0 } server)
            {
                return null;
            }

            address = server.TrimEnd('/') + address;
        }

        StartLoading(address);
        return address;
    }

    /// <summary>Hands the picture over as soon as it is here; nobody hears of one that never comes.</summary>
    public IEnumerator<Wait?> AwaitLoading(Action<Picture> callback)
    {
        if (!wasAsked)
        {
            GameEngine.Current.Log.Error("You should call StartLoading first");
        }

        while (isLoading)
        {
            yield return null;
        }

        if (content is not null)
        {
            callback(content);
        }
    }

    private static Picture? Decode(byte[] file)
    {
        if (ImageInfo.FromStream(new MemoryStream(file)) is not { Width: > 0 and <= LongestSide, Height: > 0 and <= LongestSide })
        {
            return null;
        }

        try
        {
            ImageResult image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            Picture picture = new(image.Width, image.Height);
            for (int i = 0; i < picture.Pixels.Length; i++)
            {
                ReadOnlySpan<byte> pixel = image.Data.AsSpan(4 * i, 4);
                byte alpha = pixel[3];
                picture.Pixels[i] = new((byte)(pixel[0] * alpha / 255), (byte)(pixel[1] * alpha / 255), (byte)(pixel[2] * alpha / 255), alpha);
            }

            return picture;
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }
}
