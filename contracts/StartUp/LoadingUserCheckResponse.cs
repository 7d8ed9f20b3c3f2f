/*
 * Carries two yes/no results about device and user, which match in subject the two checks of
 * ILoading.
 */
namespace Solvane.Share.Responses.Loading;

[MessagePackObject]
public class LoadingUserCheckResponse
{
    [Key(0)]
    public bool IsUsingLowSpecDevice { get; set; }

    /// <summary>The user is banished.</summary>
    [Key(1)]
    public bool IsBunishedUser { get; set; }
}
