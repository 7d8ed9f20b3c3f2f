using System.Collections.Concurrent;
using System.Reactive.Linq;
using Solvane.Rpc;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Battle;

namespace Server.Tests.Battles;

/// <summary>A person at the quest battle hub, who hears all its streams and confirms what is asked.</summary>
internal sealed class BattleClient(GameClient game) : IDisposable
{
    private readonly ConcurrentQueue<(string Stream, object Message)> heard = [];
    private readonly List<IDisposable> streams = [];

    public GameClient Game => game;

    public IQuestBattleFieldHub Hub => game.Hub<IQuestBattleFieldHub>();

    /// <summary>Which questions it confirms.</summary>
    public Func<QuestBattleSyncRequest, bool> Confirms { get; set; } = static _ => true;

    public QuestJoinResponse Joined { get; set; } = null!;

    public string FieldId => Joined.Field.BattleFieldId;

    public PlayerResponse Self => Joined.Players.Single(player => player.Uid == game.Uid);

    public QuestBattleSyncRequest[] Questions => Heard<QuestBattleSyncRequest>();

    public BattleFrameResponse[] Frames => [.. Heard<QuestBattleFrameResponse>().Select(static frame => frame.BattleFrameResponse)];

    public CommandSkillExecutionResponse[] Executions => [.. Frames.SelectMany(static frame => frame.Skills ?? [])];

    public bool IsFighting => Heard<QuestBattleFieldState>() is [.., QuestBattleFieldState.Battle] && Frames.Length > 0;

    public bool IsOver => WasAsked(QuestBattleSyncType.Won) || WasAsked(QuestBattleSyncType.Lost);

    public T[] Heard<T>(string? stream = null) => [.. heard.Where(entry => stream is null || entry.Stream == stream).Select(static entry => entry.Message).OfType<T>()];

    public bool WasAsked(QuestBattleSyncType type, long? id = null) => Questions.Any(question => question.SyncType == type && (id is null || question.SyncId == id));

    /// <summary>The last that the frames have said of a player.</summary>
    public PlayerBattleMemberParameterResponse? Latest(int memberId) =>
        Frames.SelectMany(static frame => frame.Players).LastOrDefault(player => player.BattleMemberParameterResponse.MemberId == memberId);

    /// <summary>Opens a new connection. What was heard before is forgotten.</summary>
    public async Task ConnectAsync()
    {
        Dispose();
        heard.Clear();
        game.ConnectionId = Guid.NewGuid().ToString();
        Assert.True(await game.ConnectAsync());
        var hub = Hub;
        await Task.WhenAll(
            Hear(hub.OnWaitingForClientSync(), Confirm),
            Hear(hub.OnFieldStateChanged()),
            Hear(hub.OnBattleFrameProcessed()),
            Hear(hub.OnCommandSkillPrepared()),
            Hear(hub.OnEnemySkillPrepared()),
            Hear(hub.OnSelfParameterUpdated()),
            Hear(hub.OnTargetChanged()),
            Hear(hub.OnBattleFeed2()),
            Hear(hub.OnSummonedEnemy()),
            Hear(hub.OnLeftEnemy()),
            Hear(hub.OnOthersJoin()),
            Hear(hub.OnWaveResult()),
            Hear(hub.OnGradeUpMasterPlayer()),
            Hear(hub.OnBattleSpeedChanged()),
            Hear(hub.OnContinue()),
            Hear(hub.OnEmote()),
            Hear(hub.OnUpdateSuspendTimerStatus()),
            Hear(hub.OnDisconnected()),
            Hear(hub.OnWaitingForStart(), name: nameof(hub.OnWaitingForStart)),
            Hear(hub.OnWaitForStartExtended(), name: nameof(hub.OnWaitForStartExtended)));
    }

    /// <summary>Takes a join record and reports ready.</summary>
    public async Task EnterAsync(QuestJoinResponse joined)
    {
        Joined = joined;
        await Hub.PreparedForGameStartAsync().Reply;
    }

    public async Task<BattleResultResponse> ResultAsync() => await game.Service<IBattle>().CommitAndGetResultAsync().Reply;

    /// <summary>Cuts the connection.</summary>
    public void Dispose()
    {
        streams.ForEach(static stream => stream.Dispose());
        streams.Clear();
    }

    private void Confirm(QuestBattleSyncRequest question)
    {
        if (Confirms(question))
        {
            Hub.SyncAsync(question).Reply.Subscribe(static _ => { }, error => heard.Enqueue((nameof(Confirm), error)));
        }
    }

    private async Task Hear<T>(StreamingResult<T> stream, Action<T>? then = null, string name = "")
        where T : notnull
    {
        streams.Add(stream);
        await stream.Opened;
        stream.Subscribe(
            message =>
            {
                heard.Enqueue((name, message));
                then?.Invoke(message);
            },
            error => heard.Enqueue((name, error)));
    }
}
