/*
 * Derives avatar part ids from the job id by arithmetic alone, without a table.
 */
namespace Solvane.Share.Logics.Job;

/// <summary>The avatar parts that every job comes with.</summary>
public static class JobMasterExtensions
{
    /// <summary>
    /// Job 12 with a sex whose value is 1 gives 12 * 10 + 1 = 121.
    /// </summary>
    public static int GetAvatarPartId(this IJobMaster master, CharacterSex sex) => sex is CharacterSex.Male or CharacterSex.Female
        ? (master.JobId * 10) + (int)sex
        : throw new ArgumentOutOfRangeException(nameof(sex), sex, null);

    /// <summary>
    /// Job 12 gives 1201.
    /// </summary>
    public static int GetAvatarWeaponPartId(this IJobMaster master) => (master.JobId * 100) + 1;
}
