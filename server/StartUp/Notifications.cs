using System.Runtime.CompilerServices;
using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>
/// Tells players of what others do. The only others here are the neighbours, who now and then set out to fight; of all else
/// it keeps the line open and says nothing.
/// </summary>
internal sealed class Notifications(GameTables tables, TimeProvider time) : IAnswers<INotificationClient>, IAnswers<IChatHubClient>
{
    public IAsyncEnumerable<byte[]> NotifyReceived(CancellationToken end) => Silence<byte[]>(end);

    public IAsyncEnumerable<byte[]> NotifyOverallReceived(CancellationToken end) => Silence<byte[]>(end);

    public IAsyncEnumerable<ChatMessageResponse> OnMessageReceived2Async(ChatRoomId room, CancellationToken end) => Silence<ChatMessageResponse>(end);

    public IAsyncEnumerable<ChatRoomUpdateInfoResponse> OnRoomUpdated2Async(ChatRoomId room, CancellationToken end) =>
        Silence<ChatRoomUpdateInfoResponse>(end);

    public IAsyncEnumerable<UserInfoListItemResponse> OnTalkGroupInvitationReceivedAsync(CancellationToken end) => Silence<UserInfoListItemResponse>(end);

    public IAsyncEnumerable<UserInfoListItemResponse> OnFriendRequestReceivedAsync(CancellationToken end) => Silence<UserInfoListItemResponse>(end);

    public async IAsyncEnumerable<StartedBattleNotificationResponse> OnStartedBattleReceivedAsync([EnumeratorCancellation] CancellationToken end)
    {
        var heard = time.GetUtcNow();
        while (true)
        {
            var (battle, start) = tables.Server.NeighbourBattle.Select(battle => (battle, Start: NextStart(battle, heard))).MinBy(static next => next.Start);
            var wait = start - time.GetUtcNow();
            await Task.Delay(wait > TimeSpan.Zero ? wait : TimeSpan.Zero, time, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (end.IsCancellationRequested)
            {
                yield break;
            }

            // A timer may ring a little early; a computer that slept has missed what was meanwhile.
            var now = time.GetUtcNow();
            heard = now > start ? now : start;
            yield return new() { Uid = battle.Uid, Message = battle.Message };
        }
    }

    private static DateTimeOffset NextStart(NeighbourBattleRow battle, DateTimeOffset after)
    {
        var start = after.AddTicks(-(after.Ticks % TimeSpan.TicksPerHour)).AddMinutes(battle.Minute);
        return start > after ? start : start.AddHours(1);
    }

    private static async IAsyncEnumerable<T> Silence<T>([EnumeratorCancellation] CancellationToken end)
    {
        await Task.Delay(Timeout.InfiniteTimeSpan, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        yield break;
    }
}
