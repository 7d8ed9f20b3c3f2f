/*
 * Records what the quest battle hub sends to one game client and offers the tests questions about
 * that record. ConnectAsync opens the connection and subscribes to the streams; EnterAsync then
 * stores the join record and reports ready. The properties are worked out anew from everything
 * heard so far, so tests can poll them until something has happened. Questions from the server are
 * answered in passing by Answer, as far as Confirms allows.
 */
using System.Reactive.Linq;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.Enums;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Share.Responses.Battle;

namespace Server.Tests.Battles;

/// <summary>A person at the quest battle hub, who hears all its streams and confirms what is asked.</summary>
internal sealed class BattleClient(GameClient game) : HubClient(game)
{
    public IQuestBattleFieldHub Hub => Game.Hub<IQuestBattleFieldHub>();

    /// <summary>Which questions it confirms.</summary>
    public Func<QuestBattleSyncRequest, bool> Confirms { get; set; } = static _ => true;

    /// <summary>
    /// Null until EnterAsync or a test sets it, and FieldId and Self can't be read before that.
    /// </summary>
    public QuestJoinResponse Joined { get; set; } = null!;

    public string FieldId => Joined.Field.BattleFieldId;

    public PlayerResponse Self => Joined.Players.Single(player => player.Uid == Game.Uid);

    public QuestBattleSyncRequest[] Questions => Heard<QuestBattleSyncRequest>();

    public BattleFrameResponse[] Frames => [.. Heard<QuestBattleFrameResponse>().Select(static frame => frame.BattleFrameResponse)];

    public CommandSkillExecutionResponse[] Executions => [.. Frames.SelectMany(static frame => frame.Skills ?? [])];

    /// <summary>
    /// Battle has to be the latest state heard, not just one of them, and a first frame must have
    /// arrived. With nothing heard it is false.
    /// </summary>
    public bool IsFighting => Heard<QuestBattleFieldState>() is [.., QuestBattleFieldState.Battle] && Frames.Length > 0;

    public bool IsOver => WasAsked(QuestBattleSyncType.Won) || WasAsked(QuestBattleSyncType.Lost);

    /// <summary>
    /// Without an id any question of that type counts.
    /// </summary>
    public bool WasAsked(QuestBattleSyncType type, long? id = null) => Questions.Any(question => question.SyncType == type && (id is null || question.SyncId == id));

    /// <summary>The last that the frames have said of a player.</summary>
    public PlayerBattleMemberParameterResponse? Latest(int memberId) =>
        Frames.SelectMany(static frame => frame.Players).LastOrDefault(player => player.BattleMemberParameterResponse.MemberId == memberId);

    public async Task ConnectAsync()
    {
        await OpenAsync();
        var hub = Hub;
        await Task.WhenAll(
            Hear(hub.OnWaitingForClientSync(), Answer),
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
        // Stored before the server learns that this client is ready, so that Self and FieldId work
        // for whatever follows.
        Joined = joined;
        await Hub.PreparedForGameStartAsync().Reply;
    }

    public async Task<BattleResultResponse> ResultAsync() => await Game.Service<IBattle>().CommitAndGetResultAsync().Reply;

    /// <summary>
    /// Sends the question itself back as its confirmation. One that Confirms rejects stays
    /// unanswered, which lets a test play a client that keeps silent.
    /// </summary>
    private void Answer(QuestBattleSyncRequest question)
    {
        if (Confirms(question))
        {
            Confirm(Hub.SyncAsync(question).Reply);
        }
    }
}
