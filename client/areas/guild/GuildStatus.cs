using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>A guild as the server last described it. The properties stay the same objects, so screens can follow them.</summary>
public sealed class GuildStatus
{
    public GuildStatus(GuildResponse response) => UpdateGuildStatus(response);

    public ReactiveProperty<GuildResponse> Response { get; } = new();

    /// <summary>The player has no guild.</summary>
    public ReactiveProperty<bool> IsIndependent { get; } = new();

    public ReactiveProperty<bool> IsOtherGuild { get; } = new();

    public ReactiveProperty<string> Name { get; } = new();

    public ReactiveProperty<string> Message { get; } = new();

    public ReactiveProperty<GuildTitleMasterResponse?> Title { get; } = new();

    public ReactiveProperty<Atmosphere> Atmosphere { get; } = new();

    public ReactiveProperty<Experience> Experience { get; } = new();

    public ReactiveProperty<GuildRank> GuildRank { get; } = new();

    public ReactiveProperty<long> GuildId { get; } = new();

    public ReactiveProperty<long> LikeNum { get; } = new();

    public ReactiveProperty<uint> MasterId { get; } = new();

    public ReactiveProperty<UserResponse?> MasterUser { get; } = new();

    public ReactiveProperty<int> MemberNum { get; } = new();

    public ReactiveProperty<GuildUserResponse[]> Users { get; } = new();

    public ReactiveProperty<int> JoinRequestNum { get; } = new();

    public ReactiveProperty<int> BattleEntry1 { get; } = new();

    public ReactiveProperty<int> BattleEntry2 { get; } = new();

    public int Exp { get; private set; }

    public int MaxMemberNum { get; private set; }

    public void UpdateGuildStatus(GuildResponse response)
    {
        GuildUserResponse[] users = response.Users ?? [];
        Response.Value = response;
        IsIndependent.Value = response.IsIndependent;
        IsOtherGuild.Value = !users.Any(user => user.Uid == ApplicationContext.Current.Uid);
        Name.Value = response.Name;
        Atmosphere.Value = response.Atmosphere;
        Experience.Value = response.Experience;
        Exp = response.Exp;
        BattleEntry1.Value = response.BattleEntry1 ?? 0;
        BattleEntry2.Value = response.BattleEntry2 ?? 0;
        GuildId.Value = response.GuildId;
        LikeNum.Value = response.LikeNum;
        MasterId.Value = response.MasterId;
        MaxMemberNum = response.MaxMemberNum;
        MemberNum.Value = response.MemberNum;
        Message.Value = response.Message;
        Title.Value = response.Title;
        Users.Value = users;
        MasterUser.Value = response.MasterUser;
        JoinRequestNum.Value = response.JoinRequestNum;
        GuildRank.Value = response.GuildRank;
    }
}
