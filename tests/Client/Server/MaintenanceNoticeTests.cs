/*
 * Checks how MaintenanceHandler.Read turns the text of a notice into a status. Without a
 * maintenance the other fields don't matter; with one, both times must be readable, or Read throws
 * and doesn't report None.
 */
using Solvane.Quorin.Core;
using Solvane.Share.Enums;

namespace Client.Tests.Server;

public class MaintenanceNoticeTests
{
    /// <summary>
    /// "soon" is no time, yet it does no harm while the flag is false. A missing flag counts as
    /// false.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"IsInMaintenance": false, "EndTime": "soon"}""")]
    public void Without_a_maintenance_nothing_else_counts(string notice) =>
        Assert.Equal(MaintenanceType.None, MaintenanceHandler.Read(notice).MaintenanceType);

    [Fact]
    public void Times_are_read_to_the_second()
    {
        // One time has a T in the middle and the other a space; both forms are accepted.
        var status = MaintenanceHandler.Read("""{"IsInMaintenance": true, "BeginTime": "2026-03-14T20:00:01", "EndTime": "2026-03-15 02:30:00"}""");

        Assert.Equal(MaintenanceType.Appointed, status.MaintenanceType);
        Assert.Equal((new DateTime(2026, 3, 14, 20, 0, 1), new DateTime(2026, 3, 15, 2, 30, 0)), (status.StartTime, status.EnestimatedEndTime));
    }

    /// <summary>
    /// In order: no JSON at all, a JSON null, a maintenance without times, and an end time with a
    /// trailing Z.
    /// </summary>
    [Theory]
    [InlineData("closed")]
    [InlineData("null")]
    [InlineData("""{"IsInMaintenance": true}""")]
    [InlineData("""{"IsInMaintenance": true, "BeginTime": "2026-03-14 20:00:00", "EndTime": "2026-03-15 02:30:00Z"}""")]
    public void An_unreadable_notice_is_a_failure(string notice) => Assert.ThrowsAny<Exception>(() => MaintenanceHandler.Read(notice));
}
