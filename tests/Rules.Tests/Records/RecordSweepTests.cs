using ZOLT.Tests;

namespace ZOLT.Rules.Tests.Records;

public class RecordSweepTests
{
    [Fact]
    public void No_record_of_framework_and_rules_loses_a_member()
    {
        string faults = string.Join('\n', RecordSweep.FindFaults());

        Assert.True(faults.Length == 0, faults);
    }
}
