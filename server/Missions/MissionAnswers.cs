using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Menu;
using Solvane.Share.Responses.Mission;

namespace Solvane.Server;

internal sealed class MissionAnswers(Session session, NormalMissions normal, LimitedMissions limited, UnionMissions union, MissionSummary summary, Guilds guilds, Calendar calendar)
    : IAnswers<IMission>
{
    private static readonly QuorinAssetSourceResponse celebration =
        new() { AssetBundleName = "effects_mission", AssetName = "VfxLastOrderMissionClear", AssetPath = "effects_mission/VfxLastOrderMissionClear" };

    private Player Player => session.Player;

    public MissionResponse GetCurrentMissionsAsync()
    {
        var missions = normal.Current(Player);
        return new()
        {
            RecommendMission = Recommend(missions)!,
            NormalMissions = missions,
            LimitedMissions = limited.Of(Player),
            GuildUnionMissions = union.Of(Player),
            IsJoinedGuild = guilds.Of(Player.Uid) is not null,
            GuildUnionInfo = union.InfoOf(Player)!,
            LastOrderMissionEffectAsset = celebration,
        };
    }

    public HomeMissionResponse GetHomeMissionAsync() => summary.Of(Player);

    public OpenedMissionResponse GetOpenedMissionsAsync() => new()
    {
        NormalMissions = normal.Opened(Player),
        LimitedMissions = [.. limited.Of(Player).Where(static mission => mission.Status == MissionStatus.Opened)],
        GuildUnionMissions = [.. union.Of(Player).Where(static mission => mission.Status == GuildUnionMissionStatus.Received)],
    };

    public GuildUnionMissionResponse[] GetGuildUnionMissionsAsync(bool hasTutorialMission) => union.Of(Player);

    public NormalMissionRewardResultResponse OpenNormalMissionRewardAsync(int missionScheduleId, int missionGroupId, int openedMissionOrder) =>
        normal.Pay(Player, missionScheduleId, missionGroupId, openedMissionOrder);

    public void AlreadyReadTutorialMissionAsync() => AlreadyReadNormalMissionAsync();

    public void AlreadyReadNormalMissionAsync() => Player.Missions.Seen.UnionWith(CurrentIds());

    public void AlreadyReadLimitedTimeMissionAsync() => Player.Missions.LimitedSeen = calendar.Today;

    public void AlreadyReadGuildUnionMissionAsync() => Player.Missions.UnionSeen = calendar.Today;

    public void NotifedMissionGroupAsync() => Player.Missions.Announced.UnionWith(CurrentIds());

    /// <summary>The room of the game that the player has seen least of.</summary>
    private static RecommendMissionResponse? Recommend(NormalMissionResponse[] missions) => missions
        .Where(static mission => mission is { Status: MissionStatus.NotAchieved, ConductingWire: not ConductingWire.None })
        .OrderBy(static mission => mission.MissionOrder)
        .Select(static mission => new RecommendMissionResponse
        {
            MissionScheduleId = mission.MissionScheduleId,
            MissionGroupId = mission.MissionGroupId,
            GroupName = mission.GroupName,
            MissionOrder = mission.MissionOrder,
            MissionId = mission.MissionId,
            MissionConditionDesc = mission.MissionConditionDesc,
            DisplayProgress = mission.DisplayProgress,
            CurrentAccumulationValue = mission.CurrentAccumulationValue,
            AchievementAccumulationValue = mission.AchievementAccumulationValue,
            ConductingWire = mission.ConductingWire,
            MissionReward = mission.MissionReward,
            Visited = mission.Visited,
        })
        .FirstOrDefault();

    private int[] CurrentIds() => [.. normal.Current(Player).Select(static mission => mission.MissionId)];
}

/// <summary>What badges tell of a player's missions.</summary>
internal sealed class MissionSummary(NormalMissions normal, LimitedMissions limited) : IFills<MenuResponse>
{
    public void Fill(Player player, MenuResponse record) => record.MissionCount = (record.Mission = Of(player)).AchievedCount;

    public HomeMissionResponse Of(Player player)
    {
        var missions = normal.Current(player);
        var open = limited.Of(player).Where(static mission => mission.Status == MissionStatus.NotAchieved).ToList();
        return new()
        {
            AchievedCount = missions.Count(static mission => mission.Status == MissionStatus.Achieved),
            HasUnreadMission = missions.Any(static mission => !mission.Visited) || open.Exists(static mission => !mission.Visited),
            HasNotAchievedLimitedMission = open.Count > 0,
            HasNotAchievedImportantMission = open.Exists(static mission => mission.IsImportant),
        };
    }
}
