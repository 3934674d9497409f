/*
 * Patches a whole headless game from a local web server with two addresses and checks what gets
 * used, refused or run. Publish puts bundles on the server and renews the manifest and its
 * signature; a test may then spoil what is served, and Patch starts a game and turns frames until
 * the client has finished or failed. Games of one test share the platform and so its data folder,
 * which makes a later Patch a restart. Since Publish rewrites the manifest, a forged one has to be
 * put in place after it.
 */
using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Vantor;
using ZOLT.OTA;
using static ZOLT.Client.Tests.Downloads.UnreliableFiles;

namespace ZOLT.Client.Tests.Downloads;

public sealed class HotfixClientTests : IDisposable
{
    /// <summary>
    /// Goes into Digest and into the HotfixSalt of the game's config. The two have to agree, or the
    /// digests made here would not match.
    /// </summary>
    private const string Salt = "salt";

    private readonly HeadlessPlatform platform = new();
    private readonly UnreliableFiles server = new();
    private readonly ECDsa makers = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    private readonly List<HotfixInfo> bundles = [];
    /// <summary>
    /// Digest of the manifest published last. Patch hands it to the client, so a manifest that a
    /// test swaps in later no longer fits it.
    /// </summary>
    private string signature = "";

    public HotfixClientTests() => platform.Clock.Advance(1);

    private string[] Roots => [$"{server.Url}/one/", $"{server.Url}/two/"];

    public void Dispose()
    {
        server.Dispose();
        platform.Dispose();
        makers.Dispose();
    }

    /// <summary>The first address has a forged manifest and loses the connection; the second is good. After that nothing is needed any more.</summary>
    [Fact]
    public void AGoodAddressIsEnoughAndAPatchedGameStartsWithoutANetwork()
    {
        Publish(("reef.b", "patched"), ("other.b", "too"));
        server.Files["/one/PatchManifest.json"] = Encoding.UTF8.GetBytes("""{ "v": 1, "PatchVersion": "evil", "Hotfix": [] }""");
        // The server takes one trouble per request: the manifests from /one and /two come whole,
        // and the first request for a bundle breaks off halfway.
        server.Prepare(Trouble.None, Trouble.None, Trouble.Cut);
        using (HeadlessGame first = Patch())
        {
            AssertPatched(first);
        }

        int requests = server.Requests.Count;
        using (HeadlessGame second = Patch())
        {
            AssertPatched(second);
        }

        Assert.Equal(requests, server.Requests.Count);
        string file = Directory.GetFiles(Path.Combine(platform.Directories.Persistent, "hf", "1.0.1"), "hash-reef.b.b").Single();
        byte[] flipped = File.ReadAllBytes(file);
        // One changed bit leaves the length as it was, so only a check of the content can notice
        // it.
        flipped[9] ^= 1;
        File.WriteAllBytes(file, flipped);
        using HeadlessGame third = Patch();
        AssertPatched(third);
        // One request more, for the damaged bundle; the manifest and other.b still come from disk.
        Assert.Equal(requests + 1, server.Requests.Count);

        // Whoever looks for a fault can have the manifest fetched again.
        third.Engine.Part<HotfixClient>().DeleteLocalPatchManifest();
        using (HeadlessGame fourth = Patch())
        {
            AssertPatched(fourth);
        }

        // Two more than before: /one answers with the forged manifest, then /two with the good
        // one. The bundles on disk are kept.
        Assert.Equal(requests + 3, server.Requests.Count);
        string legacy = Path.Combine(platform.Directories.Persistent, PatchManifest.FileName);
        File.WriteAllText(legacy, "");
        third.Engine.Part<HotfixClient>().DeleteLegacyLocalPatchManifest();
        Assert.False(File.Exists(legacy));

        // Without address, id or signature the client has to make do with what is on disk and
        // still report v7. No frame runs before the check, so a StartPatch that left it unfinished
        // would fail here.
        third.Engine.Part<HotfixClient>().SetupPatchParameters([], null, null);
        third.Engine.Part<HotfixClient>().StartPatch();
        AssertPatched(third);
    }

    [Theory]
    [InlineData("forged manifest")]
    [InlineData("forged bundle")]
    [InlineData("name outside")]
    [InlineData("no bundle")]
    public void WhatIsNotThePatchIsNeverUsed(string trick)
    {
        Publish(("reef.b", "patched"));
        // Both addresses get the same forgery, otherwise the client could recover by asking the
        // other one.
        foreach (string root in new[] { "/one", "/two" })
        {
            switch (trick)
            {
                case "forged manifest":
                    server.Files[$"{root}/PatchManifest.json"] = Encoding.UTF8.GetBytes("{ }");
                    break;
                case "forged bundle":
                    // The same bytes backwards: the length still fits the manifest, the checksums
                    // do not.
                    server.Files[$"{root}/reef.b"] = [.. server.Files[$"{root}/reef.b"].Reverse()];
                    break;
            }
        }

        if (trick == "name outside")
        {
            // PublishManifest signs this entry anew, so the name is the only thing left to refuse.
            // From hf/1.0.1, three steps up lead out of the data folder into its parent.
            bundles[0] = bundles[0] with { Hash = "../../../evil" };
            PublishManifest();
        }

        if (trick == "no bundle")
        {
            // Checksum, length and digest fit these three bytes, but they are no asset bundle. The
            // good reef.b must then not count as hotfixed either.
            Publish("other.b", [1, 2, 3]);
        }

        using HeadlessGame game = Patch();
        Assert.Equal(HotfixState.Error, game.Engine.Part<HotfixClient>().State);
        Assert.False(game.Engine.Part<HotfixClient>().IsHotfixed("reef.b"));
        // Searches from the parent of the data folder, because that is where ../../../evil would
        // have landed.
        Assert.DoesNotContain(
            Directory.GetFiles(Path.GetDirectoryName(platform.Directories.Persistent)!, "*", SearchOption.AllDirectories),
            static file => file.Contains("evil", StringComparison.Ordinal));
    }

    /// <summary>
    /// A missing or foreign signature does not fail the patch: State is Finish in all three cases,
    /// and only the interpreter's count tells them apart.
    /// </summary>
    [Theory]
    [InlineData("makers", 1)]
    [InlineData("somebody", 0)]
    [InlineData("nobody", 0)]
    public void OnlyCodeThatTheMakersSignedIsRun(string signer, int loaded)
    {
        using ECDsa somebody = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        byte[] code = [1, 2, 3];
        Dictionary<string, byte[]> content = new() { ["code/ZOLT.Client.patch"] = code };
        if (signer != "nobody")
        {
            content.Add("code/ZOLT.Client.patch.sig", (signer == "makers" ? makers : somebody).SignData(code, HashAlgorithmName.SHA256));
        }

        Publish(CodePatchManager.BundleName, content);
        Interpreter interpreter = new();
        using HeadlessGame game = Patch(interpreter: interpreter);
        Assert.Equal(HotfixState.Finish, game.Engine.Part<HotfixClient>().State);
        Assert.Equal(loaded, interpreter.Loaded);
    }

    [Theory]
    [InlineData("../7")]
    [InlineData("0")]
    public void AnIdThatIsNoNumberIsRefusedAtOnce(string id)
    {
        using HeadlessGame game = new();
        HotfixClient client = game.Engine.Part<HotfixClient>();
        client.GameBuildVersion = "1.0.1";
        Assert.Equal($"TargetPatchId:[{id}] is not valid", Assert.Throws<ArgumentException>(() => client.SetupPatchParameters(Roots, id, "")).Message);
    }

    /// <summary>The second bundle fails at both addresses, so a second pass finds the first one here. A listener throws.</summary>
    [Fact]
    public void ListenersHearEveryPassAndEveryRequest()
    {
        Publish(("a.b", "one"), ("b.b", "two"));
        // In order these meet the manifest, a.b, and b.b at /one and at /two.
        server.Prepare(Trouble.None, Trouble.None, Trouble.ServerError, Trouble.ServerError);
        List<string> heard = [];
        using HeadlessGame game = Patch(prepare: client =>
        {
            // One download at a time fixes the order of requests, so the prepared errors hit b.b
            // and the list below can be compared exactly.
            client.concurrentDownloadThread = 1;
            client.OnPatchContentDownloadStart = static (_, _) => throw new InvalidOperationException();
            client.OnPatchContentDownloadPass = (version, pass, _) => heard.Add($"{version} pass {pass}");
            client.OnBundleDownloadComplete = (bundle, pass, bytes, _) => heard.Add($"{bundle} at {pass}{(bytes > 0 ? " came" : "")}");
            client.OnHotfixCompleted = () => heard.Add("done");
        });
        // The number after "at" is not that of the pass: b.b reports 0 and 1 within pass 0. In
        // pass 1 a.b brings no bytes, as it is already on disk.
        Assert.Equal(["v7 pass 0", "a.b at 0 came", "b.b at 0", "b.b at 1", "v7 pass 1", "a.b at 0", "b.b at 1 came", "done"], heard);
        Assert.Equal(HotfixState.Finish, game.Engine.Part<HotfixClient>().State);
    }

    [Theory]
    [InlineData(true, HotfixState.Finish, 2)]
    [InlineData(false, HotfixState.Error, 1)]
    public void NoBundleIsFetchedWithoutApprovalAndWaitingForItIsNoSlowNetwork(bool approves, HotfixState end, int requests)
    {
        Publish(("reef.b", "patched"));
        using HeadlessGame game = Patch(prepare: client => client.OnPatchContentDownloadApprove = (_, _) => Approve(client));
        HotfixClient patched = game.Engine.Part<HotfixClient>();
        // The two requests are the manifest and the bundle; without approval only the manifest is
        // fetched.
        Assert.Equal((end, requests, -1), (patched.State, server.Requests.Count, patched.GetCurrentSpeed()));

        IEnumerable<Wait?> Approve(HotfixClient client)
        {
            yield return Wait.Seconds(15);
            // If the 15 seconds of waiting were measured as a download, the speed would not be
            // negative, approval would be withheld and the first case would end in Error.
            client.ContentDownloadApproved = approves && client.GetCurrentSpeed() < 0;
        }
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void OnlyDevelopersRunCodeFromTheirDataFolder(bool isDeveloper, int loaded)
    {
        Publish(CodePatchManager.BundleName, new Dictionary<string, byte[]>
        {
            ["ZOLT.Rules.patch"] = [1],
            ["ZOLT.Rules.patch.sig"] = makers.SignData([1], HashAlgorithmName.SHA256),
        });
        Directory.CreateDirectory(platform.Directories.Persistent);
        File.WriteAllBytes(Path.Combine(platform.Directories.Persistent, CodePatchManager.BundleName), server.Files["/one/hotfixcode.b"]);
        Interpreter interpreter = new();
        using HeadlessGame game = Patch(interpreter, static client => client.SetupPatchParameters([], null, null));
        // The setup without addresses keeps the patch itself from loading code, so the count comes
        // from DebugLoadHotfixCode. The code is signed by the makers in both cases, which leaves
        // this switch to decide.
        game.Engine.Part<AppConfig>().Data.ClientDebugOn = isDeveloper;
        game.Engine.Part<CodePatchManager>().DebugLoadHotfixCode();
        Assert.Equal(loaded, interpreter.Loaded);
    }

    private static void AssertPatched(HeadlessGame game)
    {
        HotfixClient client = game.Engine.Part<HotfixClient>();
        Assert.Equal((HotfixState.Finish, "v7"), (client.State, client.PatchVersion));
        Assert.Equal("patched", client.LoadHotfixBundle("reef.b")!.Load<TextAsset>("Word.json")!.Text);
    }

    private HeadlessGame Patch(Interpreter? interpreter = null, Action<HotfixClient>? prepare = null)
    {
        HeadlessGame game = new(platform: platform);
        game.Engine.Assets.AddSource(new MemoryContent
        {
            [AppConfig.ConfigPath] = JsonConvert.SerializeObject(new
            {
                MainVersion = "1.0", BuildID = "1", HotfixSalt = Salt, CodePatchKey = Convert.ToBase64String(makers.ExportSubjectPublicKeyInfo()),
            }),
        });
        game.Engine.Part<CodePatchManager>().Interpreter = interpreter ?? new Interpreter();
        HotfixClient client = game.Engine.Part<HotfixClient>();
        (client.GameBuildVersion, client.CodeFixProvider) = ("1.0.1", game.Engine.Part<CodePatchManager>());
        client.SetupPatchParameters(Roots, "7", signature);
        // Comes after the default setup and before the start, so a test can replace the addresses
        // or attach listeners.
        prepare?.Invoke(client);
        game.Engine.Work.Post(client.StartPatch);
        game.Frame();
        // Relies on the order of HotfixState: Error must not rank below Finish, or a failed patch
        // would turn frames up to the limit.
        for (int i = 0; client.State < HotfixState.Finish; i++)
        {
            Assert.True(i < 100_000, "The patch never ends.");
            game.Frame();
        }

        return game;
    }

    private void Publish(params (string Bundle, string Word)[] words)
    {
        foreach ((string bundle, string word) in words)
        {
            Publish(bundle, new Dictionary<string, byte[]> { [$"{bundle}/Word.json"] = Encoding.UTF8.GetBytes(word) });
        }
    }

    private void Publish(string bundle, Dictionary<string, byte[]> content)
    {
        using MemoryStream stream = new();
        AssetBundle.Write(stream, new Packed(content), content.Keys);
        Publish(bundle, stream.ToArray());
    }

    private void Publish(string bundle, byte[] bytes)
    {
        (server.Files[$"/one/{bundle}"], server.Files[$"/two/{bundle}"]) = (bytes, bytes);
        bundles.Add(new HotfixInfo(bundle, $"hash-{bundle}", Crc32.HashToUInt32(bytes), bytes.Length, Digest(bytes)));
        PublishManifest();
    }

    /// <summary>
    /// Has to follow any change to bundles. Manifest and signature come from the same bytes, so
    /// they fit each other until a test replaces the served file.
    /// </summary>
    private void PublishManifest()
    {
        byte[] manifest = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new PatchManifest(1, "v7", [.. bundles])));
        (server.Files["/one/PatchManifest.json"], server.Files["/two/PatchManifest.json"]) = (manifest, manifest);
        signature = Digest(manifest);
    }

    private static string Digest(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData([.. bytes, .. Encoding.UTF8.GetBytes(Salt)]));

    private sealed class Packed(Dictionary<string, byte[]> files) : IContentSource
    {
        public IEnumerable<string> Paths => files.Keys;

        public bool Has(string path) => files.ContainsKey(path);

        public byte[]? Read(string path) => files.GetValueOrDefault(path);
    }

    private sealed class Interpreter : ICodePatchInterpreter
    {
        public int Loaded { get; private set; }

        /// <summary>
        /// Leaves the stream unread, so any bytes will do as code.
        /// </summary>
        public void Load(Stream patch) => Loaded++;
    }
}
