using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>One object for everybody whom the chat knows. Asking for an unknown id makes one.</summary>
public sealed class ChatMemberRepository : ChatRepository<uint, ChatMember>
{
    private HashSet<uint> guildMemberUids = [];
    private HashSet<uint> unionMemberUids = [];

    public ChatMemberRepository(ChatContext context)
        : base(context)
    {
        var guild = context.MyGuild;
        guild.Users.Subscribe(users => guildMemberUids = [.. Meet(users, guild.GuildId.Value, guild.Name.Value)]).AddTo(LifetimeDisposables);
        context.MyUnion
            .Subscribe(union => unionMemberUids = [.. (union?.Guilds ?? []).SelectMany(other => Meet(other.Users, other.GuildId, other.Name))])
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Tells whose descriptions a room has fetched anew.</summary>
    public Subject<UserInfoListItemResponse[]> OnUpdateMemberUserInfos { get; } = new();

    public int FriendCount => Values.Count(static member => member.IsFriend);

    public override ChatMember this[uint key] => TryGetValue(key, out var member) ? member : Table[key] = new() { Uid = key };

    /// <summary>Gives the present number of friends, then each other one a frame after the change.</summary>
    public IObservable<int> ObserveFriendCount() => Observable.Defer(() =>
        ObserveCountChanged().ToUnit().Merge(ObserveReplace().ToUnit()).ThrottleFrames(1).Select(_ => FriendCount).StartWith(FriendCount).DistinctUntilChanged());

    public bool IsFriend(uint uid) => TryGetValue(uid, out var member) && member.IsFriend;

    public bool IsGuildMember(uint uid) => guildMemberUids.Contains(uid);

    public bool IsUnionMember(uint uid) => unionMemberUids.Contains(uid);

    public bool AddOrUpdate(ChatMember member)
    {
        if (TryGetValue(member.Uid, out var former) && !ReferenceEquals(former, member))
        {
            former.Dispose();
        }

        Table[member.Uid] = member;
        return true;
    }

    public bool Remove(uint uid) => Table.Remove(uid);

    /// <summary>Friends whom the reply doesn't name any more stay known as ordinary members.</summary>
    public void Refresh(ChatInfoResponse response)
    {
        FriendResponse[] friends = response.Friends ?? [];
        foreach (var former in Values.Where(static member => member.IsFriend).ExceptBy(friends.Select(static friend => friend.FriendUid), static member => member.Uid).ToArray())
        {
            AddOrUpdate(new() { Uid = former.Uid, UserInfoResponse = former.UserInfoResponse });
        }

        foreach (var friend in friends)
        {
            Friend.Create(friend);
        }
    }

    /// <summary>Makes members of a guild's people, and gives the ids of them all.</summary>
    private IEnumerable<uint> Meet(GuildUserResponse[] users, long guildId, string guildName)
    {
        foreach (var user in users.Where(static user => user.Uid != MyChatInfo.Instance.Uid))
        {
            Context.UserNames[user.Uid] = user.UserModel.Name;
            this[user.Uid].UserInfoResponse = new()
            {
                User = user.UserModel,
                GuildId = guildId,
                GuildName = guildName,
                PlayerRelationshipFlags = PlayerRelationshipFlags.GuildMember,
            };
        }

        return users.Select(static user => user.Uid);
    }
}
