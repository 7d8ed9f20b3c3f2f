using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Logics;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A player whom the chat knows. Two are the same if their ids are.</summary>
public class ChatMember : DisposableLogicBase, IEquatable<ChatMember>
{
    public uint Uid { get; init; }

    public UserInfoListItemResponse? UserInfoResponse { get; set; }

    public FriendMeter? FriendMeter { get; set; }

    public virtual string Name
    {
        get => ChatContext.Instance.UserNames[Uid];
        set => ChatContext.Instance.UserNames[Uid] = value;
    }

    public virtual bool IsFriend => false;

    public bool IsGuildMember => Members.IsGuildMember(Uid);

    public bool IsUnionMember => Members.IsUnionMember(Uid);

    private static ChatMemberRepository Members => ChatContext.Instance.Members;

    public static ChatMember GetOrAdd(uint uid) => Members[uid];

    public static ChatMember AddUpdateUserInfo(UserInfoListItemResponse userInfo)
    {
        var member = GetOrAdd(userInfo.User.Uid);
        (member.UserInfoResponse, member.Name) = (userInfo, userInfo.User.Name);
        member.FriendMeter = userInfo.FriendMeter is { } meter ? new(meter) : null;
        return member;
    }

    public void UpdateName(string name) => Name = name;

    /// <summary>None until the server has described the player.</summary>
    public virtual AvatarIconParameter? GetAvatarIconParameter() => UserInfoResponse?.User is { } user ? new(user.DisplayJobId, user.AvatarInfo) : null;

    /// <summary>The room in which the player talks with this one alone.</summary>
    public ChatRoom GetChatRoom() => ChatContext.Instance.ChatRooms[ChatContext.GetPeerRoomId(Uid)];

    public IObservable<Unit> ToggleFavorite(ChatRoomId roomId) => GetChatRoom().ToggleFavorite();

    public IObservable<UserInfoListItemResponse> GetUserInfoAsync(bool noCache) => UserInfoResponse is { } known && !noCache
        ? Observable.Return(known)
        : new SolvaneClient().User.GetUserDataListByUidsAsync([Uid], true).Select(infos => UserInfoResponse = infos.First());

    public bool Equals(ChatMember? other) => other?.Uid == Uid;

    public override bool Equals(object? other) => Equals(other as ChatMember);

    public override int GetHashCode() => Uid.GetHashCode();
}
