using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A room of the chat: its name, its people, its latest message and how much of it is unread.</summary>
public sealed partial class ChatRoom : DisposableLogicBase, IEquatable<ChatRoom>
{
    private const string PrefsKeyIsSystemMessageHidden = "Chat.ChatRoom.IsSystemMessagesHidden?roomIdX={0}&roomIdY={1}&roomIdType={2}";

    private static readonly Logger logger = new(nameof(ChatRoom));

    private readonly ChatContext context = ChatContext.Instance;
    private readonly ReactiveProperty<string?> name = new();
    private readonly ReactiveProperty<int> icon = new();
    private readonly ReactiveProperty<string?> questRoomId = new();
    private readonly ReactiveProperty<string[]?> lobbyRoomIds = new();
    private readonly ReactiveProperty<ChatRoomFlags> flags = new();
    private readonly ReactiveCollection<uint> members = [];
    private readonly ReactiveProperty<int> messageCount = new();
    private readonly ReactiveProperty<int> unreadCount = new();
    private readonly ReactiveProperty<ChatMessageEntry?> latestMessage = new();
    private readonly ReactiveCollection<uint> membersWritingMessage = [];
    private readonly Dictionary<uint, UserProfileResponse> userProfiles = [];

    public ChatRoom(ChatRoomId roomId, uint[]? memberUids)
    {
        RoomId = roomId;
        var key = KeyOf(PrefsKeyIsSystemMessageHidden, roomId);
        IsSystemMessagesHidden = new(Preferences.GetInt(key) == 1);
        IsSystemMessagesHidden.Skip(1).Subscribe(isHidden => Preferences.SetInt(key, isHidden ? 1 : 0)).AddTo(LifetimeDisposables);
        unreadCount.Where(_ => !IsHiddenInLists).ToUnit().Subscribe(context.OnUpdateUnreadCount.OnNext).AddTo(LifetimeDisposables);
        context.ObservePing()
            .Where(ping => ping.ChatRoomId() == RoomId && ping.Type == ChatPingType.MessageNotWriting)
            .Subscribe(ping => membersWritingMessage.Remove(ping.Uid))
            .AddTo(LifetimeDisposables);
        FindPeople(memberUids ?? []);
    }

    public ChatRoomId RoomId { get; private set; }

    public IReadOnlyReactiveProperty<string?> Name => name;

    /// <summary>The name for headings; a union has none of its own.</summary>
    public string TitleText => RoomId.RoomType == ChatRoomType.GuildUnion ? Term.Chat.GuildUnionChatRoom.GetTerm() : name.Value ?? "";

    /// <summary>The name of quest rooms that are opened from here.</summary>
    public string LobbyName => name.Value is { Length: > 0 } given ? given : Term.GuildUnion.GuildUnion.GetTerm();

    /// <summary>Follows <see cref="TitleText"/>.</summary>
    public IObservable<string> Title => name.Select(_ => TitleText);

    /// <summary>The stamp that stands for a group.</summary>
    public IReadOnlyReactiveProperty<int> Icon => icon;

    public IReadOnlyReactiveProperty<string?> QuestRoomId => questRoomId;

    /// <summary>The quest rooms that were announced here and still have a seat.</summary>
    public IReadOnlyReactiveProperty<string[]?> LobbyRoomIds => lobbyRoomIds;

    public IReadOnlyReactiveProperty<ChatRoomFlags> Flags => flags;

    public IReadOnlyReactiveCollection<uint> Members => members;

    public IReadOnlyReactiveProperty<int> MessageCount => messageCount;

    public IReadOnlyReactiveProperty<int> UnreadCount => unreadCount;

    public IReadOnlyReactiveProperty<ChatMessageEntry?> LatestMessage => latestMessage;

    public IReadOnlyReactiveCollection<uint> MembersWritingMessage => membersWritingMessage;

    /// <summary>The player's choice, which the device remembers.</summary>
    public ReactiveProperty<bool> IsSystemMessagesHidden { get; }

    public IEnumerable<uint> MembersWithoutSelf => members.Where(static uid => uid != ApplicationContext.Current.Uid);

    public bool IsFavorite => context.FavoriteRoomIdList.Contains(RoomId);

    public bool IsHidden => context.ChatRooms.IsHidden(RoomId);

    /// <summary>The player is invited and hasn't answered yet.</summary>
    public bool IsInactive => context.ChatRooms.InvitedRooms.ContainsKey(RoomId);

    public bool IsFriendChat => PeerUid is { } uid && context.Members.IsFriend(uid);

    public bool IsNotFriendChat => PeerUid is { } uid && !context.Members.IsFriend(uid);

    public bool IsNotFriendOrGuildMemberOrUnionMemberChat =>
        IsNotFriendChat && PeerUid is { } uid && !context.Members.IsGuildMember(uid) && !context.Members.IsUnionMember(uid);

    /// <summary>Whether the player wants to see the room at all.</summary>
    public bool IsListed => !IsHiddenInLists && !IsHidden && !(IsNotFriendChat && BlackList.IsBlackList(PeerUid!.Value));

    /// <summary>How many conversations have it open.</summary>
    internal int Clients { get; set; }

    /// <summary>The other one in a room of two.</summary>
    internal uint? PeerUid => RoomId.RoomType == ChatRoomType.Peer ? MembersWithoutSelf.FirstOrDefault() : null;

    /// <summary>The room serves one lobby, battle or event, and nobody looks at it afterwards.</summary>
    internal bool IsPassing => IsHiddenInLists || RoomId.RoomType is ChatRoomType.GuildBattle or ChatRoomType.CookingEvent;

    private bool IsHiddenInLists => flags.Value.HasFlag(ChatRoomFlags.HiddenInLists);

    public void Update(ChatRoomStatusResponse status)
    {
        if (status.ChatRoomId() != RoomId)
        {
            throw new ArgumentException($"not match Id, RoomId:{RoomId} status.ChatRoomId:{status.ChatRoomId()}");
        }

        var followsGuild = RoomId.RoomType is ChatRoomType.Guild or ChatRoomType.GuildUnion;
        if (!followsGuild && RoomId.RoomType != ChatRoomType.Peer)
        {
            name.Value = status.Name;
        }

        (icon.Value, questRoomId.Value, lobbyRoomIds.Value, flags.Value) = (status.Icon, status.QuestRoomId, status.QuestLobbyRoomIds, status.Flags);
        if (status.Members is { } people)
        {
            members.ReplaceAll(people.Keys);
            context.UserNames.Learn(people);
            if (followsGuild)
            {
                RefreshGuild();
            }
        }

        if (status.MessageCount < messageCount.Value)
        {
            // Replies and the two streams overtake each other.
            return;
        }

        if (status.LastMessage is { } last)
        {
            latestMessage.SetValueAndForceNotify(new(last));
        }

        if (status.MessageCount != 0)
        {
            if (messageCount.Value == 0 && LastSeenSequenceId > status.MessageCount)
            {
                ForgetReading();
            }

            messageCount.Value = status.MessageCount;
            unreadCount.Value = status.MessageCount - Math.Min(status.MessageCount, Math.Max(status.AlreadyReadMessageCount, readCount.Value));
        }
    }

    /// <summary>The latest message may come again, changed.</summary>
    public void UpdateLatestMessage(ChatMessageEntry message)
    {
        if (latestMessage.Value is { } latest && !(message.MessageId > latest.MessageId))
        {
            if (message.Equals(latest))
            {
                latestMessage.SetValueAndForceNotify(message);
            }

            return;
        }

        if (!message.IsOwnSide && context.FocusedChatRoomId.Value != message.RoomId)
        {
            unreadCount.Value++;
        }

        messageCount.Value = Math.Max(messageCount.Value + 1, (int)message.SequenceId);
        (latestMessage.Value, message.IsNews) = (message, true);
    }

    /// <summary>Takes note of somebody who has spoken. True if that one is new here.</summary>
    public bool AddMember(uint uid)
    {
        if (members.Contains(uid))
        {
            return false;
        }

        switch (RoomId.RoomType)
        {
            case ChatRoomType.Peer:
                throw new InvalidOperationException($"{uid} is none of the two in {RoomId}.");
            case ChatRoomType.Guild:
                RefreshGuild();
                break;
            default:
                members.Add(uid);
                break;
        }

        return true;
    }

    public void UpdateChatRoomIdType(ChatRoomIdType chatRoomIdType) => RoomId = new(RoomId.X, RoomId.Y, chatRoomIdType);

    public void SetLobbyRoomId(string lobbyRoomId)
    {
        if (lobbyRoomIds.Value?.Contains(lobbyRoomId) != true)
        {
            lobbyRoomIds.Value = [.. lobbyRoomIds.Value ?? [], lobbyRoomId];
        }
    }

    public void RemoveLobbyRoomId(string lobbyRoomId)
    {
        if (lobbyRoomIds.Value is { } ids && ids.Contains(lobbyRoomId))
        {
            lobbyRoomIds.Value = [.. ids.Where(id => id != lobbyRoomId)];
        }
    }

    public void UpdateGroup(string newRoomName, int newIcon) => new SolvaneClient().Chat
        .UpdateRoomStatusAsync(RoomId.X, RoomId.Y, RoomId.ChatRoomIdType, newRoomName, newIcon, flags.Value)
        .Subscribe(_ => (name.Value, icon.Value) = (newRoomName, newIcon), static error => logger.Warning(error))
        .AddTo(LifetimeDisposables);

    public IObservable<Unit> ToggleFavorite() => new SolvaneClient().Chat.ToggleFavoriteAsync(RoomId.X, RoomId.Y).Do(isFavorite =>
    {
        if (!isFavorite)
        {
            context.FavoriteRoomIdList.Remove(RoomId);
        }
        else if (!IsFavorite)
        {
            context.FavoriteRoomIdList.Add(RoomId);
        }
    }).ToUnit();

    public IObservable<UserProfileResponse> GetMemberUserProfile(uint uid, bool noCache) =>
        !members.Contains(uid) ? throw new InvalidOperationException($"{uid} is not in {RoomId}.")
        : !noCache && userProfiles.TryGetValue(uid, out var known) ? Observable.Return(known)
        : new SolvaneClient().User.GetUserProfileByUidAsync(uid, false).Do(profile => userProfiles[uid] = profile);

    public ChatMember GetPeerMember() => context.Members[PeerUid ?? throw new InvalidOperationException($"{RoomId} is no room of two.")];

    public IObservable<Sprite?> GetIcon(GuildRankIconSpriteSelector? icons) => RoomId.RoomType switch
    {
        ChatRoomType.Group => StampPictures.LoadAsync(icon.Value),
        ChatRoomType.Guild => Observable.Return(icons?.GetIconByRank(context.MyGuild.GuildRank.Value)),
        ChatRoomType.GuildUnion => context.MyUnion.Value is { } union ? IconResources.GetIconSpriteAsync(union.CurrentRankMaster) : IconResources.NullSpriteCache,
        var type => throw new ArgumentOutOfRangeException(nameof(icons), type, "Such a room has no icon."),
    };

    public ChatRoomInfo GetRoomInfo() => new() { RoomId = RoomId, Name = LobbyName, LobbyRoomIds = lobbyRoomIds.Value ?? [] };

    /// <summary>Leads to the quest rooms that were announced here.</summary>
    public IObservable<Unit> NavigateToQuestRooms() => NavigationService.Current.NavigateAsync(new QuestRoleSelectSceneArgs(GetRoomInfo()) { HasFooter = false });

    public bool Equals(ChatRoom? other) => other?.RoomId == RoomId;

    public override bool Equals(object? other) => Equals(other as ChatRoom);

    public override int GetHashCode() => RoomId.GetHashCode();

    public override string ToString() => $"{RoomId} {name.Value}";

    /// <summary>Applies a change that the server has agreed to, and keeps the rest.</summary>
    internal void Change(Action<ChatRoomStatusResponse> change)
    {
        var status = new ChatRoomStatusResponse
        {
            ChatRoomIdX = RoomId.X,
            ChatRoomIdY = RoomId.Y,
            ChatRoomIdType = RoomId.ChatRoomIdType,
            Name = name.Value!,
            Icon = icon.Value,
            QuestRoomId = questRoomId.Value!,
            QuestLobbyRoomIds = lobbyRoomIds.Value!,
            Flags = flags.Value,
        };
        change(status);
        Update(status);
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        if (disposing && ReferenceEquals(context.ChatRooms.GetValueOrDefault(RoomId), this))
        {
            context.ChatRooms.Remove(this);
        }
    }

    private static string KeyOf(string format, ChatRoomId id) => string.Format(System.Globalization.CultureInfo.InvariantCulture, format, id.X, id.Y, (int)id.ChatRoomIdType);

    private void FindPeople(uint[] memberUids)
    {
        switch (RoomId.RoomType)
        {
            case ChatRoomType.Guild:
                context.MyGuild.Name.Subscribe(guildName => name.Value = guildName).AddTo(LifetimeDisposables);
                context.MyGuild.Users.Subscribe(users => members.ReplaceAll([.. users.Select(static user => user.Uid)])).AddTo(LifetimeDisposables);
                break;
            case ChatRoomType.GuildUnion:
                name.Value = "";
                context.MyUnion.Where(static union => union is not null)
                    .Subscribe(union => members.ReplaceAll([.. union!.Guilds.SelectMany(static guild => guild.Users).Select(static user => user.Uid)]))
                    .AddTo(LifetimeDisposables);
                break;
            case ChatRoomType.Peer:
                members.ReplaceAll([(uint)RoomId.X, (uint)RoomId.Y]);
                context.UserNames.Follow(PeerUid!.Value).Subscribe(peerName => name.Value = peerName).AddTo(LifetimeDisposables);
                break;
            default:
                members.ReplaceAll(memberUids);
                break;
        }
    }

    private static void RefreshGuild() => ChatContext.Instance.RefreshGuildStatus().Subscribe(static _ => { }, static error => logger.Warning(error));
}
