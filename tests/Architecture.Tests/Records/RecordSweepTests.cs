using ZOLT.Tests;

namespace ZOLT.Architecture.Tests.Records;

public class RecordSweepTests
{
    /// <summary>The whole game runs in one process, so its classes must get along there too.</summary>
    [Fact]
    public void NoRecordOfTheWholeGameLosesAMember()
    {
        string faults = string.Join('\n', RecordSweep.FindFaults());

        Assert.True(faults.Length == 0, faults);
    }
}
