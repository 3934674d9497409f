using Xunit.Abstractions;

[assembly: TestCollectionOrderer("ZOLT.Client.Tests.Support.LongTestsFirst", "Client.Tests")]

namespace ZOLT.Client.Tests.Support;

/// <summary>Classes that take half a minute. Left to the end, one of them alone would keep everybody waiting.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class LongAttribute : Attribute;

/// <summary>Classes run side by side in the order given here.</summary>
public sealed class LongTestsFirst : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(static collection => IsLong(collection) ? 0 : 1);

    private static bool IsLong(ITestCollection collection) =>
        Type.GetType(collection.DisplayName.Split(' ')[^1])?.IsDefined(typeof(LongAttribute), inherit: true) ?? false;
}
