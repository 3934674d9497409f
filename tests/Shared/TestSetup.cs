using System.Runtime.CompilerServices;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Tests;

/// <summary>Runs before any test of the assembly: makes the test's own records known and sets the signature key.</summary>
internal static class TestSetup
{
    [ModuleInitializer]
    internal static void Run()
    {
        GameAssemblies.Add(typeof(TestSetup).Assembly);
        Md5Signature.SetDefaultKey("key of the tests");
    }
}
