/*
 * Fails with one line for each fault that the sweep of records reports.
 */
using ZOLT.Tests;

namespace ZOLT.Rules.Tests.Records;

public class RecordSweepTests
{
    [Fact]
    public void NoRecordOfFrameworkAndRulesLosesAMember()
    {
        string faults = string.Join('\n', RecordSweep.FindFaults());

        Assert.True(faults.Length == 0, faults);
    }
}
