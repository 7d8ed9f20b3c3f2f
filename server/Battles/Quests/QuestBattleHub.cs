/*
 * Takes the calls of a client in a quest battle and sends them on. Creating, joining and rejoining
 * go to QuestBattles, which finds or makes the field and connects the caller. The rest go through
 * Command to the field with the caller's seat, so they need one of those three first. Potions and
 * emotes also touch what the player owns, which the field doesn't know of.
 */
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Server.Battles;

internal sealed partial class QuestBattleHub(Session session, BattleConnections connections, QuestBattles battles, Possessions possessions)
    : FieldHub<QuestField>(session, connections), IAnswers<IQuestBattleFieldHub>
{
    public QuestBattleFieldCreateResponse CreateBattleFieldAsync(QuestBattleCreateRequest request) => battles.Create(Player, Connection, request);

    public QuestBattleJoinResultResponse JoinAsync(string battleFieldId, QuestBattleJoinRequest request) => battles.Join(Player, Connection, battleFieldId, request);

    public QuestBattleJoinResultResponse ReJoinAsync(string battleFieldId) => battles.Rejoin(Player, Connection, battleFieldId);

    /// <summary>
    /// Describe may give null for the id, which becomes a refusal and not an empty answer.
    /// </summary>
    public PlayerResponse RequestPlayerResponseAsync(int targetId) => Command((field, _) => field.Describe(targetId)) ?? throw Refusal.Invalid();

    public QuestBattleOnJoinStatusResponse GetOnJoinStatusAsync() => Command(static (field, seat) => field.JoinStatus(seat));

    /// <summary>
    /// A seat without an entrant is passed over silently, here and for the stamp.
    /// </summary>
    public void UseTalkAsync() => Command(static (field, seat) => field.EntrantOf(seat)?.HasTalked = true);

    public void UseStampAsync() => Command(static (field, seat) => field.EntrantOf(seat)?.HasStamped = true);

    public void SyncAsync(QuestBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));

    public void SwitchBattleSpeedAsync() => Command(static (field, seat) => field.SwitchSpeed(seat));

    public void ContinueAsync(ContinueRequest request)
    {
        var player = Player;
        // The field gets the number of potions and a way to take one, so it decides whether and
        // when one is spent. TakePotion throws if there is none, so it must be called only when
        // the count is above 0.
        Command((field, seat) => field.Continue(seat, request.ResurrectMemberId, battles.PotionsOf(player), () => battles.TakePotion(player)));
    }

    /// <summary>
    /// The client's reason counts only when it is ContinueGiveup. Whatever else it sends is
    /// recorded as Retire.
    /// </summary>
    public void RetireAsync(RetireRequest request) =>
        Command((field, seat) => field.Depart(seat, request.RetireReason == BattleLeaveReason.ContinueGiveup ? request.RetireReason : BattleLeaveReason.Retire));

    public void ExtendWaitForStartAsync() => Command(static (field, seat) => field.ExtendWait(seat));

    public void StartImmediateAsync() => Command(static (field, seat) => field.StartNow(seat));

    public void EmoteAsync(int emotionId)
    {
        // An emote that the player doesn't own is dropped without an error.
        if (possessions.Count(Player, ObjectCategory.Emotion, emotionId) > 0)
        {
            Command((field, seat) => field.Emote(seat.Player, emotionId));
        }
    }

    public bool ReserveSuspendTimerAsync(bool isReserve) => Command((field, seat) => field.ReserveSuspension(seat, isReserve));

    public void ResumeTimerAsync() => Command(static (field, seat) => field.EndSuspension(seat));
}
