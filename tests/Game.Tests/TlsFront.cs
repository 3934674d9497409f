/*
 * Puts an https listener on a free loopback port and passes each request on to a plain server
 * through one HttpClient. The constructor does all the setup: it issues a certificate signed by
 * Authority, starts the app and returns once it listens, so Url can be read from then on. A client
 * believes the front only if it accepts Authority, which is why tests export it.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace ZOLT.Game.Tests;

/// <summary>A proxy that speaks https in front of a server, as whoever runs one would put there, with an authority of its own.</summary>
internal sealed class TlsFront : IDisposable
{
    private readonly HttpClient behind;
    private readonly WebApplication app;

    public TlsFront(Uri server)
    {
        behind = new HttpClient { BaseAddress = server };
        WebApplicationBuilder builder = WebApplication.CreateBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system pick a free one. Issue can sign here because the initializer of
        // Authority runs before the constructor's body.
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, port => port.UseHttps(Issue())));
        app = builder.Build();
        app.Run(ForwardAsync);
        app.StartAsync().GetAwaiter().GetResult();
    }

    public X509Certificate2 Authority { get; } = MakeAuthority();

    public string Url => app.Urls.Single();

    public void Dispose()
    {
        ((IDisposable)app).Dispose();
        // Goes after the app, whose requests are sent through it.
        behind.Dispose();
    }

    private static X509Certificate2 MakeAuthority()
    {
        CertificateRequest request = new("CN=Authority of the tests", ECDsa.Create(ECCurve.NamedCurves.nistP256), HashAlgorithmName.SHA256);
        // Marks the certificate as one that may sign others; Create in Issue refuses an issuer
        // without this.
        request.CertificateExtensions.Add(X509BasicConstraintsExtension.CreateForCertificateAuthority());
        return request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-2), DateTimeOffset.UtcNow.AddDays(2));
    }

    private X509Certificate2 Issue()
    {
        ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        CertificateRequest request = new("CN=127.0.0.1", key, HashAlgorithmName.SHA256);
        SubjectAlternativeNameBuilder names = new();
        // Clients that connect by IP address look for it among these names.
        names.AddIpAddress(IPAddress.Loopback);
        request.CertificateExtensions.Add(names.Build());
        // One day each way stays within the authority's two, as Create demands. Its result has no
        // private key, and TLS needs one, so the key is joined to it.
        return request.Create(Authority, DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1), [1]).CopyWithPrivateKey(key);
    }

    private async Task ForwardAsync(HttpContext context)
    {
        using HttpRequestMessage request = new(new HttpMethod(context.Request.Method), context.Request.Path + context.Request.QueryString)
        {
            Content = new StreamContent(context.Request.Body),
        };
        foreach ((string name, var values) in context.Request.Headers)
        {
            // HttpClient keeps headers of the body apart: the first call returns false for
            // Content-Type, say, and the second then puts it on the content.
            _ = request.Headers.TryAddWithoutValidation(name, values.AsEnumerable())
                || request.Content.Headers.TryAddWithoutValidation(name, values.AsEnumerable());
        }

        request.Headers.Add("X-Forwarded-Proto", Uri.UriSchemeHttps);
        using HttpResponseMessage answer = await behind.SendAsync(request, context.RequestAborted);
        // Status and headers must be set before the first byte of the body is written.
        context.Response.StatusCode = (int)answer.StatusCode;
        foreach ((string name, HeaderStringValues values) in answer.Content.Headers.NonValidated)
        {
            context.Response.Headers[name] = values.ToString();
        }

        await answer.Content.CopyToAsync(context.Response.Body);
    }
}
