using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Mission;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Mission.Scripts;

/// <summary>The lists of the mission screens, in the order in which they are shown.</summary>
public sealed class Mission
{
    /// <summary>None until the player has chosen one since the last fetch.</summary>
    private MissionTab? currentTab;
    private DateTime? loadedOn;

    public ReactiveCollection<MissionRow> UnionMissions { get; } = [];

    public ReactiveCollection<MissionRow> LimitedMissions { get; } = [];

    public ReactiveCollection<MissionRow> NormalMissions { get; } = [];

    /// <summary>One mission, or none.</summary>
    public ReactiveCollection<MissionRow> RecommendMission { get; } = [];

    /// <summary>The lists were fetched, and are still those of today.</summary>
    public bool IsUpToDate => loadedOn == SystemClock.Now.Date;

    public bool IsJoinedGuild { get; private set; }

    public GuildUnionInfoResponse? GuildUnionInfo { get; private set; }

    /// <summary>What celebrates the last mission of a group.</summary>
    public QuorinAssetSourceResponse? LastOrderMissionEffectAsset { get; private set; }

    /// <summary>A mission with a time limit is pressing.</summary>
    public bool HasImportantLimited => LimitedMissions.Any(static row => row is { IsImportant: true, IsOpened: false });

    /// <summary>Rows or their marks have changed.</summary>
    public Subject<Unit> Changed { get; } = new();

    public BadgeValue NormalBadge => NormalMissions.Count(static row => row.CanGetReward);

    public BadgeValue LimitedBadge => !HasNew(MissionTab.LimitedTime) && LimitedMissions.Any(static row => row is { MissionType: MissionType.Daily, MissionStatus: MissionStatus.NotAchieved })
        ? BadgeValue.ExclamationMark
        : BadgeValue.None;

    public ReactiveCollection<MissionRow> ListOf(MissionTab tab) => tab switch
    {
        MissionTab.Tutorial => UnionMissions,
        MissionTab.LimitedTime => LimitedMissions,
        MissionTab.Normal => NormalMissions,
        _ => throw new ArgumentOutOfRangeException(nameof(tab)),
    };

    public bool HasNew(MissionTab tab) => ListOf(tab).Any(static row => row.IsNew.Value);

    public IObservable<Unit> LoadMission() => new SolvaneClient().Mission.GetCurrentMissionsAsync().Do(reply =>
    {
        (IsJoinedGuild, GuildUnionInfo, LastOrderMissionEffectAsset) = (reply.IsJoinedGuild, reply.GuildUnionInfo, reply.LastOrderMissionEffectAsset);
        currentTab = null;
        RecommendMission.ReplaceAll(reply.RecommendMission is { } advice
            ? [new(advice.GroupName, advice.MissionConditionDesc, advice.ConductingWire, advice.MissionReward, advice.CurrentAccumulationValue, advice.AchievementAccumulationValue)]
            : []);
        Apply(reply.NormalMissions, reply.LimitedMissions, reply.GuildUnionMissions, isCurrent: true);
    }).ToUnit();

    /// <summary>Others work at the union's missions all the time.</summary>
    public IObservable<Unit> UpdateGuildUnionMissions() => new SolvaneClient().Mission.GetGuildUnionMissionsAsync(false).Do(reply =>
    {
        ApplyUnion(reply, isCurrent: true);
        Changed.OnNext(Unit.Default);
    }).ToUnit();

    public IObservable<Unit> LoadOpenedMission() => new SolvaneClient().Mission.GetOpenedMissionsAsync()
        .Do(reply => Apply(reply.NormalMissions, reply.LimitedMissions, reply.GuildUnionMissions, isCurrent: false))
        .ToUnit();

    /// <summary>The rows of the tab that the player leaves are no longer new.</summary>
    public void ChangeVisitedMissions(MissionTab next)
    {
        if (currentTab is { } left && left != next)
        {
            foreach (var row in ListOf(left))
            {
                row.IsNew.Value = false;
            }

            Changed.OnNext(Unit.Default);
        }

        currentTab = next;
    }

    /// <summary>Tells the server that a tab has been seen. Its marks stay while the player looks.</summary>
    public IObservable<Unit> AlreadyRead(MissionTab tab) => !HasNew(tab) ? Observable.ReturnUnit() : tab switch
    {
        MissionTab.Tutorial => new SolvaneClient().Mission.AlreadyReadGuildUnionMissionAsync().ToUnit(),
        MissionTab.LimitedTime => new SolvaneClient().Mission.AlreadyReadLimitedTimeMissionAsync().ToUnit(),
        _ => new SolvaneClient().Mission.AlreadyReadNormalMissionAsync().SelectMany(_ => ReadLessonsAsync()),
    };

    /// <summary>A mission that was paid makes room for those that follow it. The next step of its own group is no news.</summary>
    public IObservable<Unit> ReplaceAsync(NormalMissionRow paid, NormalMissionResponse[] next)
    {
        var followers = next.Select(mission => new NormalMissionRow(mission, this) { Notified = mission.Notified || GroupOf(mission) == GroupOf(paid.Response) });
        NormalMissions.ReplaceAll([.. NormalMissions.Cast<NormalMissionRow>().Where(row => row != paid).Concat(followers)
            .OrderByDescending(static row => row.MissionStatus).ThenBy(static row => row.Response.GroupDispOrder)]);
        Changed.OnNext(Unit.Default);
        return MissionNotice.NoticeNewOpenMissionGroup(NormalMissions.Cast<NormalMissionRow>());
    }

    private static (int Schedule, int Group) GroupOf(NormalMissionResponse mission) => (mission.MissionScheduleId, mission.MissionGroupId);

    /// <summary>The missions of the lessons stand among the normal ones, but are counted by themselves.</summary>
    private IObservable<Unit> ReadLessonsAsync() => NormalMissions.Cast<NormalMissionRow>().Any(static row => row is { IsNew.Value: true, Response.IsTutorial: true })
        ? new SolvaneClient().Mission.AlreadyReadTutorialMissionAsync().ToUnit()
        : Observable.ReturnUnit();

    private void Apply(NormalMissionResponse[] normal, LimitedMissionResponse[] limited, GuildUnionMissionResponse[]? union, bool isCurrent)
    {
        NormalMissions.ReplaceAll([.. normal.OrderByDescending(static mission => mission.Status).ThenBy(static mission => (mission.Visited, mission.GroupDispOrder))
            .Select(mission => new NormalMissionRow(mission, isCurrent ? this : null))]);
        LimitedMissions.ReplaceAll([.. limited.OrderBy(static mission => (mission.Status, mission.LimitedMissionType, mission.Visited, mission.GroupDispOrder))
            .Select(mission => new LimitedMissionRow(mission, isCurrent))]);
        if (union is not null)
        {
            ApplyUnion(union, isCurrent);
        }

        loadedOn = SystemClock.Now.Date;
        Changed.OnNext(Unit.Default);
    }

    private void ApplyUnion(GuildUnionMissionResponse[] missions, bool isCurrent) => UnionMissions.ReplaceAll(
    [
        .. missions.OrderBy(static mission => (mission.Status, mission.TermCategory, mission.GuildUnionMissionId)).Select(mission => new GuildUnionMissionRow(mission, isCurrent)),
    ]);
}
