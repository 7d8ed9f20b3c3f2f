using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;
using Solvane.Tools.PackedSprite;
using Talmet.Core;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>
/// The battle of the player's guild, as the server has last told of it. It asks again from time to time while the guild has no opponent, when
/// a battle was counted, and once more when a tournament is over.
/// </summary>
public sealed class GuildBattleModel : DisposableLogicBase
{
    /// <summary>Ticks of a second between two looks at a guild without an opponent.</summary>
    private const int PollTicks = 300;

    /// <summary>Ticks after the end of a tournament, until the server surely knows of it.</summary>
    private const int EndTicks = 5;

    /// <summary>From a battle's end until the server has surely counted it.</summary>
    private const int CountSeconds = 12;

    private const int RankedUsers = 3;

    private static readonly Logger logger = new("GuildBattleModel");

    private readonly ReactiveProperty<GuildBattleLoginStampResponse?> loginStamp = new();
    private readonly ReactiveProperty<GuildBattleMatchingResponse?> matching = new();
    private readonly ReactiveProperty<GuildBattleMatchingResponse?> lastMatching = new();
    private readonly ReactiveProperty<GuildBattleWeeklyResponse?> weeklyResults = new();
    private readonly ReactiveProperty<GuildBattleWeeklyMasterResponse?> currentWeek = new();
    private readonly ReactiveProperty<PanelType> currentPanelType = new();
    private readonly ReactiveProperty<bool> goBattle = new();
    private readonly ReactiveProperty<TimeSpan?> remainTime = new();
    private readonly ReactiveProperty<(GuildBattleUserResponse Member, UserResponse User)[]?> gpRankedUsers = new();
    private readonly ReactiveProperty<(GuildBattleUserResponse Member, UserResponse User)[]?> enemyGpRankedUsers = new();
    private readonly ReactiveProperty<GuildBattleRewardListResponse?> rewards = new();
    private readonly ReactiveProperty<string?> movieUrl = new();
    private readonly SerialDisposable remainTimer = new();
    private readonly SerialDisposable poll = new();
    private DateTime lastLook;

    /// <param name="currentScene">While it is active, the model asks again.</param>
    public GuildBattleModel(SolvaneSceneBase? currentScene)
    {
        CurrentScene = currentScene;
        remainTimer.AddTo(LifetimeDisposables);
        poll.AddTo(LifetimeDisposables);
        matching.Subscribe(found => currentPanelType.Value = found switch
        {
            { BattleGuild: not null, TargetBattleGuild: not null } when found.MatchingStatus.IsMatched() => PanelType.Matched,
            _ => lastMatching.Value is null ? PanelType.NoMatchNoResult : PanelType.NoMatchLastResult,
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>What the guild battle's main screen shows.</summary>
    public enum PanelType
    {
        NoMatchNoResult = 1,
        NoMatchLastResult = 2,
        Matched = 3,
    }

    public SolvaneSceneBase? CurrentScene { get; set; }

    public IReadOnlyReactiveProperty<GuildBattleLoginStampResponse?> LoginStamp => loginStamp;

    public IReadOnlyReactiveProperty<GuildBattleMatchingResponse?> Matching => matching;

    public IReadOnlyReactiveProperty<GuildBattleMatchingResponse?> LastMatching => lastMatching;

    public IReadOnlyReactiveProperty<GuildBattleWeeklyResponse?> WeeklyResults => weeklyResults;

    public IReadOnlyReactiveProperty<GuildBattleWeeklyMasterResponse?> CurrentWeek => currentWeek;

    public IReadOnlyReactiveProperty<PanelType> CurrentPanelType => currentPanelType;

    /// <summary>Whether the player takes part in the battle.</summary>
    public IReadOnlyReactiveProperty<bool> GoBattle => goBattle;

    /// <summary>Until the battle starts, or until its next section does. Negative once it runs.</summary>
    public IReadOnlyReactiveProperty<TimeSpan?> RemainTime => remainTime;

    /// <summary>The members who earned the most in the last battle.</summary>
    public IReadOnlyReactiveProperty<(GuildBattleUserResponse Member, UserResponse User)[]?> GpRankedUsers => gpRankedUsers;

    /// <inheritdoc cref="GpRankedUsers"/>
    public IReadOnlyReactiveProperty<(GuildBattleUserResponse Member, UserResponse User)[]?> EnemyGpRankedUsers => enemyGpRankedUsers;

    public IReadOnlyReactiveProperty<GuildBattleRewardListResponse?> Rewards => rewards;

    public IReadOnlyReactiveProperty<string?> MovieUrl => movieUrl;

    /// <summary>A battle has ended that wasn't counted yet at the last look. Nobody gets in until the next one.</summary>
    public bool IsCounting => Ends.Any(end => end <= SystemClock.Now && lastLook < end.AddSeconds(CountSeconds));

    /// <summary>When the battles of the match end.</summary>
    private IEnumerable<DateTime> Ends => matching.Value is not { StartTime: { } time } match ? [] : match.TimeMaster
        .Select(section => (section.SectionType, End: time = time.AddMinutes(section.SectionMinutes)))
        .Where(static section => section.SectionType == GuildBattleSectionType.Battle)
        .Select(static section => section.End);

    private bool IsWatched => CurrentScene is { IsActive: true };

    /// <summary>Until the next look; none while the course of things is known.</summary>
    private int? WaitTicks => matching.Value is not { } match || !match.MatchingStatus.IsMatched() ? PollTicks : match.CloseTime < SystemClock.Now ? EndTicks : null;

    /// <summary>The name of a rank's emblem.</summary>
    public static string GetRankAtrasName(GuildRank guildRankId, bool isSmall) => $"icon_{guildRankId}{(isSmall ? "_small" : "")}";

    public static Sprite? RankBalloonSprite(SpriteAtlas atlas, bool isEnemy, int rank) => atlas.GetSprite(NameOf("balloon", isEnemy, rank));

    public static Sprite? RankTextSprite(SpriteAtlas atlas, bool isEnemy, int rank) => atlas.GetSprite(NameOf("txt", isEnemy, rank));

    public static Sprite? RankBaseSprite(SpriteAtlas atlas, bool isEnemy) => atlas.GetSprite($"base_ranking_{ColorOf(isEnemy)}");

    /// <summary>Asks the server for everything.</summary>
    public IObservable<Unit> Refresh() => Fetch().Do(Apply).ToUnit();

    /// <summary>Takes a newer record that a screen has got.</summary>
    public void UpdateMatching(GuildBattleMatchingResponse? response) => matching.Value = response;

    /// <summary>Says whether the server may change the player's role when it places the members.</summary>
    public IObservable<Unit> UpdateAutoChangeRole(bool permitted) => new SolvaneClient(false).GuildBattle.UpdateAutoChangeRoleAsync(permitted)
        .Do(ApplicationContext.Current.User.UserStatusInfo.UpdateByResponse)
        .ToUnit();

    public IObservable<Unit> ShowTournamentTable() =>
        NavigationService.Current.NavigateAsync(new GuildBattleTournamentTableSceneArgs(matching.Value), SceneStackOperation.Push);

    private static IObservable<GuildBattleTopResponse> Fetch() => Observable.Defer(static () =>
    {
        logger.Debug("Refresh");
        return new SolvaneClient(false).GuildBattle.GetTopStatusAsync(withStampInfo: true).LeadOut();
    });

    private static string NameOf(string part, bool isEnemy, int rank) => $"{part}_{(rank == 1 ? "mvp" : rank)}_{ColorOf(isEnemy)}";

    private static string ColorOf(bool isEnemy) => isEnemy ? "red" : "blue";

    private static (GuildBattleUserResponse Member, UserResponse User)[] BestOf(GuildBattleUserResponse[]? users) =>
        [.. (users ?? []).OrderByDescending(static user => user.BattleUser.RawGp).Take(RankedUsers).Select(static user => (user, user.User))];

    /// <summary>The guild may have entered for another time since it was looked at.</summary>
    private static void FollowEntries(GuildResponse? guild)
    {
        if (guild is not null && GuildModel.Instance().GuildStatus.Value is { } status && status.GuildId.Value == guild.GuildId)
        {
            (status.BattleEntry1.Value, status.BattleEntry2.Value) = (guild.BattleEntry1 ?? 0, guild.BattleEntry2 ?? 0);
        }
    }

    /// <summary>The draw may have given the player another role.</summary>
    private static void FollowRole(GuildResponse? guild)
    {
        if (Array.Find(guild?.Users ?? [], static member => member.Uid == ApplicationContext.Current.Uid) is { UserModel.GuilBattleDeckIndex: { } decks })
        {
            ApplicationContext.Current.User.UserStatusInfo.GuidBattleDeck.Value = decks;
        }
    }

    private void Apply(GuildBattleTopResponse data)
    {
        lastLook = SystemClock.Now;

        // The panel depends on both matches, and is chosen when the current one changes.
        lastMatching.Value = data.LastMatching;
        weeklyResults.Value = data.WeeklyResults;
        currentWeek.Value = data.CurrentWeek;
        matching.Value = data.Matching;
        FollowEntries(data.Matching.Guild);
        FollowRole(data.Matching.Guild);
        logger.Debug($"stampInfo.{data.StampInfo.StampNum}");
        loginStamp.Value = data.StampInfo;
        goBattle.Value = data.Matching.MatchingStatus.IsMatched() && Array.Exists(data.Matching.OwnUsers, static user => user.BattleUser.Uid == ApplicationContext.Current.Uid);
        rewards.Value = data.GuildBattleReward;
        movieUrl.Value = data.GuildBattleMovieUrl;
        remainTimer.Disposable = null;
        if (data.Matching.MatchingStatus == GuildBattleMatchingStatus.NoEntry)
        {
            remainTime.Value = null;
        }
        else
        {
            remainTimer.Disposable = Observable.EveryChange(static () => SystemClock.Now.ToSecond()).Subscribe(now => CountDown(data.Matching, now));
        }

        poll.Disposable = CurrentScene is null ? null : Watch();
        gpRankedUsers.Value = BestOf(data.LastMatching?.OwnUsers);
        enemyGpRankedUsers.Value = BestOf(data.LastMatching?.TargetUsers);
    }

    private IDisposable Watch()
    {
        var (ticks, seen) = (0, SystemClock.Now);
        return Observable.Interval(1).Where(_ => IsWatched && (IsCountedSince(seen) || (WaitTicks is { } wait && ticks++ >= wait)))
            .Select(_ =>
            {
                (ticks, seen) = (0, SystemClock.Now);
                return Fetch();
            })
            .Switch()
            .Subscribe(Apply, static error => logger.Warning($"The guild battle isn't watched any more: {error.Message}"));
    }

    private bool IsCountedSince(DateTime seen) => Ends.Select(static end => end.AddSeconds(CountSeconds)).Any(counted => seen < counted && counted <= SystemClock.Now);

    private void CountDown(GuildBattleMatchingResponse match, DateTime now)
    {
        var start = match.StartTime!.Value;
        if (!match.MatchingStatus.IsFirstHalfEnded())
        {
            remainTime.Value = start - now;
            return;
        }

        foreach (var section in match.TimeMaster)
        {
            var end = start.AddMinutes(section.SectionMinutes);
            if (start <= now && now <= end)
            {
                remainTime.Value = (section.SectionType == GuildBattleSectionType.Battle ? start : end) - now;
                return;
            }

            start = end;
        }
    }
}
