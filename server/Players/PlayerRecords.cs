using Solvane.Share.Responses.General;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>A player as clients see them. What no area fills in stays empty.</summary>
internal sealed class PlayerRecords(Ranks ranks, Hooks hooks, Outbox outbox, TimeProvider time)
{
    /// <summary>Nothing is done for whoever stays away longer.</summary>
    private static readonly TimeSpan longestPause = 3.Days();

    /// <summary>As others see them: what a player owns and has set is nobody else's business.</summary>
    public UserResponse User(Player player)
    {
        var record = Own(player);
        (record.FrindPoint, record.UserAp, record.PushNotificationSettings) = (new(), new(), new());
        record.SystemSettings = new() { AcceptPresentOnlyFriend = player.Settings.AcceptPresentOnlyFriend };
        return record;
    }

    /// <summary>As the player sees themselves.</summary>
    public UserResponse Own(Player player)
    {
        var rank = ranks.Of(player);

        // At the top, the way to it stays in sight, and full.
        var next = Math.Min(rank.Level + 1, ranks.Top);
        return hooks.Fill(player, new UserResponse
        {
            Uid = player.Uid,
            Name = player.Name,
            UserMessage = player.Message,
            ContactId = player.Uid.ToString("D9"),
            Level = rank.Level,
            Exp = player.Exp,
            NeedExpFrom = ranks.ExpFor(next - 1),
            NeedExpTo = ranks.ExpFor(next),
            UserAp = ranks.StaminaRecord(player),
            MaxAp = rank.MaxAP,
            CurrentRoleType = player.Role,
            LastLoginDate = time.ToLocal(LastSeen(player)),
            LastLogin = Ago(time.GetUtcNow() - LastSeen(player)),
            SystemSettings = player.Settings,
            RequestGuildInviteSettings = new() { Comment = "" },
            AutoSerifs = [],
            PushNotificationSettings = new()
            {
                NotifyWhenBazaarItemIsSold = player.Settings.NotifyWhenBazaarItemIsSold,
                NotifyBeforeGuildBattle = player.Settings.NotifyBeforeGuildBattle,
                NotifyNews = player.Settings.NotifyNews,
            },
        });
    }

    public InitialUserDataResponse Everything(Player player) => hooks.Fill(player, new InitialUserDataResponse
    {
        UserResponse = Own(player),
        UserBlackListIds = [],
        UserLobbyInvitationTextResponses = [],
        UserGuildPromptResponses = [],
    });

    /// <summary>
    /// When the player last came, or now for one whose game is open. Each resident comes at a time of their own every day, if they
    /// haven't stopped coming, and whenever they have something to say.
    /// </summary>
    public DateTimeOffset LastSeen(Player player)
    {
        const int Stride = 617;
        const int DaysAway = 9;
        var now = time.GetUtcNow();
        var minutes = (now.UtcTicks / TimeSpan.TicksPerMinute) + (player.Uid * Stride);
        var daily = now.AddMinutes(-(minutes % TimeSpan.MinutesPerDay)).AddDays(player.IsAway ? -DaysAway : 0);
        return player.IsResident
            ? daily > player.LastLogin ? daily : player.LastLogin
            : outbox.IsPlaying(player.Uid) ? now : player.LastLogin;
    }

    /// <summary>Whether the player has been here lately.</summary>
    public bool IsActive(Player player) => time.GetUtcNow() - LastSeen(player) <= longestPause;

    /// <summary>Whether somebody has begun to play. The title alone already brings an account.</summary>
    public static bool HasBegun(Player player) => player.Section<TutorialState>().Main > MainTutorialStatus.UserSetting;

    /// <summary>Those first who are likely to answer: people, then residents, and last whoever stays away. Accounts that nobody plays are left out.</summary>
    public IEnumerable<Player> InOrder(IEnumerable<Player> players) =>
        players.Where(HasBegun).OrderByDescending(IsActive).ThenBy(static player => player.IsResident);

    private static string Ago(TimeSpan span) => span switch
    {
        { TotalMinutes: < 1 } => "剛剛",
        { TotalHours: < 1 } => $"{span.Minutes}分鐘前",
        { TotalDays: < 1 } => $"{span.Hours}小時前",
        _ => $"{span.Days}天前",
    };
}
