using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A player whom others can talk to. Two are the same if their ids are.</summary>
public class ChatMember(UserInfoListItemResponse? info = null) : IEquatable<ChatMember>
{
    public uint Uid { get; init; } = info?.User.Uid ?? 0;

    public virtual string Name { get; set; } = info?.User.Name ?? "";

    public UserInfoListItemResponse? UserInfoResponse { get; } = info;

    public bool Equals(ChatMember? other) => other?.Uid == Uid;

    public override bool Equals(object? other) => Equals(other as ChatMember);

    public override int GetHashCode() => Uid.GetHashCode();
}
