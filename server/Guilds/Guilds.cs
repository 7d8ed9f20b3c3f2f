using Solvane.Share.Enums.Error;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Server;

/// <summary>The guilds, who is in them and who may do what. A guild that is changed has to be taken.</summary>
internal sealed class Guilds(Store store, Players players, PlayerRecords users, DeckRecords decks, TalkRooms rooms, Deeds deeds, GameTables tables, Hooks hooks, TimeProvider time)
{
    private const int FeedLength = 30;

    /// <summary>An ace has a say in the guild, so nobody becomes it before the others know them.</summary>
    private static readonly TimeSpan acesTrial = 3.Days();

    /// <summary>To read only.</summary>
    public IReadOnlyList<Guild> All => store.All<Guild>();

    /// <summary>How a line of the feed names a player.</summary>
    public static string Naming(Player player) => $"[uid:{player.Uid}name:{player.Name.Replace('[', '［').Replace(']', '］')}]";

    public static Exception Refuse(GuildErrorCode code, string message) =>
        Refusal.With(new GuildErrorMessageResponse { Title = "無法完成", Message = message, Code = code });

    /// <summary>A player's guild, to read only.</summary>
    public Guild? Of(uint uid) => Concerning(uid).FirstOrDefault(guild => guild.Has(uid));

    /// <summary>Those that a player is in, has asked or is invited to, to read only.</summary>
    public IReadOnlyList<Guild> Concerning(uint uid) => store.With<Guild>(uid);

    public Guild? Peek(long id) => store.Peek<Guild>(id);

    /// <summary>Takes a guild. The call is refused if it is gone.</summary>
    public Guild Get(long id) => store.Find<Guild>(id) ?? throw Refusal.Because("這個公會已經解散了。");

    /// <summary>Takes the player's guild. The call is refused without one.</summary>
    public Guild Own(Player player) => store.Take(Of(player.Uid) ?? throw Refusal.Because("你現在沒有公會。"));

    /// <summary>Takes the guild of which the player is master, sub-master or ace, to change it. Its members hear of that.</summary>
    public Guild Managed(Player player)
    {
        var guild = Own(player);
        Refusal.Unless(IsManager(guild, player.Uid), "只有公會長、副會長和王牌才能操作。");
        Announce(guild);
        return guild;
    }

    /// <summary>Takes the guild of which the player is master.</summary>
    public Guild Led(Player player)
    {
        var guild = Own(player);
        Refusal.Unless(guild.MasterUid == player.Uid, "只有公會長才能操作。");
        return guild;
    }

    public bool IsManager(Guild guild, uint uid) => guild.MemberOf(uid) is { } member && (member.Type != MemberType.Member || AceOf(guild) == uid);

    /// <summary>The strongest member who still comes; of equals, the one who joined first. People who have joined lately don't count yet.</summary>
    public uint AceOf(Guild guild) => guild.Members
        .Where(member => member.Type == MemberType.Master || member.Uid < Players.UidBase || time.GetUtcNow() - member.Joined >= acesTrial)
        .Select(static member => member.Uid)
        .MaxBy(uid => (users.IsActive(players.Peek(uid)!), PowerOf(uid)));

    public int PowerOf(uint uid)
    {
        var player = players.Peek(uid)!;
        return decks.PowerOf(player, player.DeckOf(player.Role)).TotalPower();
    }

    /// <summary>The people in a guild who have been here lately, to read only. Others have no share in what it does.</summary>
    public IEnumerable<Player> PeopleOf(Guild guild) => AllPeopleOf(guild).Where(users.IsActive);

    /// <summary>Those who have been here since then, as for the prizes of a week.</summary>
    public IEnumerable<Player> PeopleOf(Guild guild, DateTime since) => AllPeopleOf(guild).Where(player => time.ToLocal(users.LastSeen(player)) >= since);

    /// <summary>Whether the computer makes the guild's decisions.</summary>
    public bool IsLedByResident(Guild guild) => players.Peek(guild.MasterUid)!.IsResident;

    public Guild Found(Player founder, string name, int entry1, int entry2)
    {
        var guild = store.Add(new Guild { Id = store.NextId<Guild>(), Name = CheckName(name) });
        CheckEntries(entry1, entry2);
        (guild.Entry1, guild.Entry2) = (entry1, entry2);
        Admit(guild, founder, MemberType.Master);
        return guild;
    }

    /// <summary>Makes a player a member, asked or not. Their other requests and invitations end.</summary>
    public void Admit(Guild guild, Player player, MemberType type = MemberType.Member)
    {
        CheckVacancy(guild, player);
        foreach (var other in Concerning(player.Uid).Select(store.Take))
        {
            other.Applicants.RemoveAll(applicant => applicant.Uid == player.Uid);
            other.Invited.RemoveAll(guest => guest.Uid == player.Uid);
            Announce(other);
        }

        guild.Members.Add(new() { Uid = player.Uid, Type = type, Joined = time.GetUtcNow() });
        guild.GreatestSize = Math.Max(guild.GreatestSize, guild.Members.Count);
        Post(guild, type == MemberType.Master ? $"{Naming(player)}創立了公會！" : $"{Naming(player)}加入了公會！");
        deeds.Report(players.Get(player.Uid), Deed.JoinGuild);
        UpdateRoom(guild);
        hooks.Tell(new GuildJoined(guild, player.Uid));
    }

    /// <summary>Refuses unless the player could join now.</summary>
    public void CheckVacancy(Guild guild, Player player)
    {
        if (Of(player.Uid) is not null)
        {
            throw Refuse(GuildErrorCode.TargetUserIsJoinedOtherGuild, $"{player.Name}已經加入公會了。");
        }

        if (guild.IsFull)
        {
            throw Refuse(GuildErrorCode.TargetGuildMemberIsFull, "公會的成員已經額滿了。");
        }
    }

    /// <summary>A member leaves, willingly or not.</summary>
    public void Release(Guild guild, uint uid)
    {
        Refusal.Unless(guild.MasterUid != uid, "公會長無法退出公會。\n請先移交公會長或解散公會。");
        guild.Members.Remove(MemberOf(guild, uid));
        Post(guild, $"{Naming(players.Peek(uid)!)}離開了公會。", isGood: false);
        UpdateRoom(guild);
        hooks.Tell(new GuildLeft(guild, uid));
    }

    /// <summary>Only the master may send away a sub-master.</summary>
    public void Dismiss(Guild guild, Player manager, uint uid)
    {
        Refusal.Unless(uid != manager.Uid && (MemberOf(guild, uid).Type == MemberType.Member || guild.MasterUid == manager.Uid), "無法移出這位成員。");
        hooks.Tell(new GuildDismisses(guild, uid));
        Release(guild, uid);
    }

    public void HandOver(Guild guild, uint uid)
    {
        var (master, heir) = (MemberOf(guild, guild.MasterUid), MemberOf(guild, uid));
        Refusal.Unless(master != heir);
        (master.Type, heir.Type) = (MemberType.Member, MemberType.Master);
        Post(guild, $"{Naming(players.Peek(uid)!)}成為新的公會長！");
        Announce(guild);
    }

    /// <summary>Makes just these the sub-masters. Only the master may depose one, or a sub-master themselves.</summary>
    public void Appoint(Guild guild, Player manager, uint[] uids)
    {
        GuildMember[] chosen = [.. uids.Distinct().Select(uid => MemberOf(guild, uid))];
        Refusal.Unless(chosen.Length <= GameRules.MostSubMasters, $"副會長最多{GameRules.MostSubMasters}位。");
        Refusal.Unless(!uids.Contains(guild.MasterUid));
        Refusal.Unless(
            guild.MasterUid == manager.Uid || guild.Members.TrueForAll(member => member.Type != MemberType.SubMaster || member.Uid == manager.Uid || chosen.Contains(member)),
            "只有公會長才能解除副會長的職務。");
        foreach (var member in guild.Members.Where(static member => member.Type != MemberType.Master))
        {
            var isChosen = chosen.Contains(member);
            if (isChosen && member.Type == MemberType.Member)
            {
                Post(guild, $"{Naming(players.Peek(member.Uid)!)}成為副會長！");
            }

            member.Type = isChosen ? MemberType.SubMaster : MemberType.Member;
        }
    }

    public void BreakUp(Guild guild)
    {
        hooks.Tell(new GuildBreaksUp(guild));
        store.Remove(guild);
        rooms.Close(ChatRoomId.Guild(guild.Id));
    }

    public void Rename(Guild guild, string name)
    {
        guild.Name = CheckName(name);
        UpdateRoom(guild);
    }

    public void SetEntries(Guild guild, int entry1, int entry2)
    {
        CheckEntries(entry1, entry2);
        if ((guild.Entry1, guild.Entry2) != (entry1, entry2))
        {
            (guild.Entry1, guild.Entry2) = (entry1, entry2);
            Announce(guild);
            hooks.Tell(new GuildEntriesChanged(guild));
        }
    }

    /// <summary>Refuses unless each is a time or none, and they aren't the same time.</summary>
    public void CheckEntries(int entry1, int entry2)
    {
        Refusal.Unless(IsEntry(entry1) && IsEntry(entry2) && (entry1 != entry2 || entry1 == 0));

        bool IsEntry(int id) => id == 0 || Array.Exists(tables.Master.GuildBattleEntryMastekrResponse, entry => entry.EntryId == id);
    }

    /// <summary>Has the games of the members who are here ask for the guild anew. They also do when somebody joins or leaves, or it gets another name.</summary>
    public void Announce(Guild guild) => rooms.Announce(rooms.Peek(ChatRoomId.Guild(guild.Id))!);

    /// <summary>Adds a line to the feed.</summary>
    public void Post(Guild guild, string text, bool isGood = true) => guild.Feed =
        [new() { Id = store.NextId<GuildFeedLine>(), Text = text, IsGood = isGood, Added = time.GetUtcNow() }, .. guild.Feed.Take(FeedLength - 1)];

    /// <summary>Each member's like counts once.</summary>
    public static GuildFeedLine Like(Guild guild, uint uid, long lineId)
    {
        var line = guild.Feed.Find(line => line.Id == lineId);
        Refusal.Unless(line is { IsGood: true }, "這則動態已經不能按讚了。");
        if (!line.Likers.Contains(uid))
        {
            line.Likers.Add(uid);
            guild.Likes++;
        }

        return line;
    }

    /// <summary>Is refused if the player has left.</summary>
    public static GuildMember MemberOf(Guild guild, uint uid) => guild.MemberOf(uid) ?? throw Refusal.Because("這位玩家已經不在公會裡了。");

    private static string CheckName(string name) =>
        PlayerText.Cut(name?.Trim(), TextLimits.GuildName) is { Length: > 0 } cut && !string.IsNullOrWhiteSpace(cut) ? cut : throw Refusal.Because("請輸入公會名稱。");

    private IEnumerable<Player> AllPeopleOf(Guild guild) => guild.Uids.Where(static uid => uid >= Players.UidBase).Select(uid => players.Peek(uid)!);

    private void UpdateRoom(Guild guild) => rooms.SetMembers(ChatRoomId.Guild(guild.Id), guild.Uids, guild.Name);
}
