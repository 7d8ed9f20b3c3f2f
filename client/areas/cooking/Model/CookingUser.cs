using Solvane.Quorin.Data.Job;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.Job;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>Somebody who may stand around the pot.</summary>
/// <param name="response">The server's record of them.</param>
/// <param name="isUnion">They belong to another guild of the union.</param>
public sealed class CookingUser(CookingUnionUserResponse response, bool isUnion)
{
    public uint Uid { get; set; } = response.User.Uid;

    public string Name { get; set; } = response.User.Name;

    public int Rank { get; set; } = response.User.Level;

    public RoleType Role { get; set; } = response.User.CurrentRoleType;

    public JobMasterResponse Job { get; set; } = JobMasterCache.ByJobId[response.User.DisplayJobId];

    public AvatarInfoResponse AvaterInfo { get; set; } = response.User.AvatarInfo;

    public DateTime LastLoginDate { get; set; } = response.User.LastLoginDate;

    public int Point { get; set; } = response.Point;

    public long GuildId { get; set; } = response.GuildId;

    public string GuildName { get; set; } = response.GuildName;

    public GuildRank GuildRank { get; set; } = response.GuildRank;

    public bool IsUnion { get; set; } = isUnion;
}
