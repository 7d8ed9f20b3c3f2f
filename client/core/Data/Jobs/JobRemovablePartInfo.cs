/*
 * Gathers the part rows of one job into two sets of names, bones and slots, which MessagePack can
 * store and read back.
 */
using MessagePack;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Data.Job;

/// <summary>Bones and slots of the avatar's figure that a job can go without.</summary>
[MessagePackObject]
public class JobRemovablePartInfo
{
    /// <summary>
    /// Used when reading stored data; both sets are null until the setters have run.
    /// </summary>
    public JobRemovablePartInfo()
    {
    }

    public JobRemovablePartInfo(int jobId, IEnumerable<JobRemovablePartMasterResponse> responses)
    {
        // A lookup gives an empty sequence for a type it lacks, so a job with only slots gets an
        // empty bone set, not null. Repeated names collapse in the sets.
        var names = responses.ToLookup(part => part.PartType, part => part.PartName);
        JobId = jobId;
        RemovableBoneNames = [.. names[SpinePartType.Bone]];
        RemovableSlotNames = [.. names[SpinePartType.Slot]];
    }

    [Key(0)]
    public int JobId { get; set; }

    [Key(1)]
    public HashSet<string> RemovableBoneNames { get; set; } = null!;

    [Key(2)]
    public HashSet<string> RemovableSlotNames { get; set; } = null!;
}
