/*
 * Puts a load of simulated players on one server and prints calls per second, delays, processor
 * use and memory. Measure starts this program again as a child process, which is to run Play on a
 * temporary folder. PlayAsync starts the server, registers the guests, joins them into chat groups
 * and then calls SpendAsync twice, with and without pauses. Each Guest repeats one of three rounds
 * of calls, Fight, Talk or Trade, and returns how long its calls took.
 */
using System.Diagnostics;
using System.Reactive.Threading.Tasks;
using global::Server.Tests;
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Benchmarks;

/// <summary>
/// A thousand players with full boxes on one server: a third of them fight, a third chat and a third trade, first as people do, who think
/// between two calls, then as fast as they can. Calls, players and time are limited, and all of it stays on this machine.
/// </summary>
internal static class Evening
{
    public const string Title = "Evening";
    /// <summary>
    /// The argument that Measure gives the child process, followed by the folder for its state.
    /// </summary>
    public const string OneOnly = "--evening";

    private const int Players = 1000;
    private const int PlayersPerGroup = 10;
    /// <summary>
    /// Checked between rounds only, so a guest may go slightly over: rounds of three calls end at
    /// 2001.
    /// </summary>
    private const int MostCallsPerPlayer = 2000;
    private const int RiverStone = 1001;
    private const int QuestId = 10101;

    /// <summary>
    /// Holds for each of the two parts of the evening, not for both together.
    /// </summary>
    private static readonly TimeSpan length = TimeSpan.FromSeconds(30);
    /// <summary>
    /// An upper limit; pauses are spread evenly below it, about two seconds on average.
    /// </summary>
    private static readonly TimeSpan longestThought = TimeSpan.FromSeconds(4);

    /// <summary>Prints the figures; false if the evening ended early.</summary>
    public static bool Measure()
    {
        var folder = Directory.CreateTempSubdirectory("evening");
        // A process of its own keeps the other benchmarks out of the memory and processor figures.
        using var process = Process.Start(Environment.ProcessPath!, [OneOnly, folder.FullName]);
        process.WaitForExit();
        // Only after the child has ended, since its server keeps its state in there.
        folder.Delete(recursive: true);
        return process.ExitCode == 0;
    }

    /// <summary>
    /// Runs the evening inside the child process. A failure leaves Wait as an exception, so 0 is
    /// returned only after a complete evening.
    /// </summary>
    public static int Play(string folder)
    {
        PlayAsync(folder).Wait();
        return 0;
    }

    private static async Task PlayAsync(string folder)
    {
        // All guests register from this one machine, so the limit of new players per address is
        // raised to their number.
        await using var server = await GameServer.StartAsync(new() { StateFolder = folder, ContentFolder = Resources.ContentRoot, NewPlayersPerAddress = Players });
        await server.Ready;
        // Taken with the server ready but no guests yet, so the difference printed later is what
        // the players add.
        var before = GC.GetTotalMemory(forceFullCollection: true);
        var guests = new List<Guest>();
        while (guests.Count < Players)
        {
            var client = await new GameClient(server).RegisterAsync();
            await server.PrepareAsync(client.Uid, PreparedPlayer.Veteran);
            // The count before adding serves as the guest's number, 0 to 999, which decides its
            // occupation and its random sequence.
            guests.Add(new(client, guests.Count));
        }

        foreach (var group in guests.Chunk(PlayersPerGroup))
        {
            // Groups meet before any time is taken, as Talk needs the room that this sets.
            await Guest.MeetAsync(group);
        }

        Console.WriteLine($"{Title}: {Players:N0} players are there, and take {(GC.GetTotalMemory(forceFullCollection: true) - before) / 1e6:N0} MB with their clients");
        await SpendAsync("at their pace", guests, longestThought);
        await SpendAsync("as fast as they can", guests, TimeSpan.Zero);
        guests.ForEach(static guest => guest.Dispose());
    }

    private static async Task SpendAsync(string name, List<Guest> guests, TimeSpan thought)
    {
        using var end = new CancellationTokenSource(length);
        var clock = Stopwatch.StartNew();
        // Processor time of the whole process, so the clients' work is counted together with the
        // server's.
        var processor = Environment.CpuUsage.TotalTime;
        // Sorted, so that a position in the array can be read as a share of the calls.
        double[] times = [.. (await Task.WhenAll(guests.Select(guest => Task.Run(() => guest.PlayAsync(thought, end.Token))))).SelectMany(static calls => calls).Order()];
        // Processor time over elapsed time: 60 seconds of work within 30 gives 2.0 cores.
        var cores = (Environment.CpuUsage.TotalTime - processor) / clock.Elapsed;
        // Of 10,000 sorted times, the middle one is at index 5000 and the one that a thousandth of
        // the calls reach or exceed at 9990.
        Console.WriteLine(
            $"{Title}, {name}: {times.Length / clock.Elapsed.TotalSeconds:N0} calls a second; half of them took up to {times[times.Length / 2]:N1} ms, "
            + $"the slowest of a thousand {times[times.Length * 999 / 1000]:N0} ms; {cores:N1} cores, {GC.GetTotalMemory(forceFullCollection: true) / 1e6:N0} MB");
    }

    /// <summary>
    /// One player with its connection. The subscriptions it collects stay open until Dispose.
    /// </summary>
    private sealed class Guest(GameClient client, int number) : IDisposable
    {
        /// <summary>
        /// Seeded with the guest's number, so each guest draws the same sequence in every evening.
        /// </summary>
        private readonly Random random = new(number);
        private readonly List<IDisposable> streams = [];
        private ChatRoomId room;

        /// <summary>Puts players into a group, in which all hear each other.</summary>
        public static async Task MeetAsync(Guest[] group)
        {
            var chat = group[0].Chat;
            var room = (await chat.CreateGroupRoomAsync("夜市", 0, ChatRoomFlags.None, [.. group.Skip(1).Select(static guest => guest.Uid)]).Reply).ChatRoomId();
            foreach (var guest in group)
            {
                // The first guest created the room and is in it already; only those invited have
                // to approve.
                if (guest != group[0])
                {
                    await guest.Chat.ApproveGroupInviteAsync(room).Reply;
                }

                guest.room = room;
                // These streams make the server deliver messages to each member, which is part of
                // the load.
                guest.Follow(guest.Service<INotificationClient>().NotifyReceived());
                guest.Follow(guest.Service<IChatHubClient>().OnMessageReceived2Async(room));
            }
        }

        private uint Uid => client.Uid;

        private IChat Chat => Service<IChat>();

        /// <summary>Gives the milliseconds that each call took.</summary>
        public async Task<List<double>> PlayAsync(TimeSpan thought, CancellationToken end)
        {
            var times = new List<double>();
            while (!end.IsCancellationRequested && times.Count < MostCallsPerPlayer)
            {
                // Consecutive numbers take turns, so guests 0, 1 and 2 fight, talk and trade, and
                // each group of ten holds all three kinds.
                foreach (var call in (number % 3) switch { 0 => Fight(), 1 => Talk(), _ => Trade() })
                {
                    var start = Stopwatch.GetTimestamp();
                    try
                    {
                        // A refusal is an ordinary answer and is timed like a success.
                        // Unavailable, Unknown and Internal are let through, which fails this
                        // guest's task and with it the whole evening.
                        await call();
                    }
                    catch (RpcException refusal) when (refusal.StatusCode is not (StatusCode.Unavailable or StatusCode.Unknown or StatusCode.Internal))
                    {
                        // Somebody else has bought it, or the stall is full.
                    }

                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    // The end of the evening cuts a pause short without an exception. A call
                    // already under way is not cancelled but finishes and is counted.
                    await Task.Delay(random.NextDouble() * thought, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
                    if (end.IsCancellationRequested)
                    {
                        break;
                    }
                }
            }

            return times;
        }

        public void Dispose()
        {
            // Subscriptions end before the client whose connection they use.
            streams.ForEach(static stream => stream.Dispose());
            client.Dispose();
        }

        private T Service<T>()
            where T : class => client.Service<T>();

        /// <summary>
        /// Keeps the stream for Dispose. The empty error handler is needed because an Rx
        /// subscription without one throws when the stream fails.
        /// </summary>
        private void Follow<T>(StreamingResult<T> stream, Action<T>? then = null)
        {
            streams.Add(stream);
            stream.Subscribe(message => then?.Invoke(message), static _ => { });
        }

        /// <summary>
        /// Yields the calls without starting them, so that PlayAsync can time each. The iterator
        /// moves on only after the last call has finished; Trade and Fight depend on that.
        /// </summary>
        private IEnumerable<Func<Task>> Talk()
        {
            yield return () => Chat.SubmitTextAsync(room.X, room.Y, room.ChatRoomIdType, $"今晚吃什麼？{random.Next(100)}").Reply.ToTask();
            yield return () => Chat.GetLatestMessagesAsync(room.X, room.Y, room.ChatRoomIdType, 0, 20).Reply.ToTask();
            yield return () => Service<IUser>().GetCurrentFooterBadgeStatusesAsync().Reply.ToTask();
        }

        private IEnumerable<Func<Task>> Trade()
        {
            // Shared by the calls of one round: the third sets it and the fourth buys it.
            long offer = 0;
            yield return () => Service<IBazaar>().TopAsync().Reply.ToTask();
            yield return () => Service<IBazaar>().PutMaterialAsync(RiverStone, 1, 1 + random.Next(40), false).Reply.ToTask();
            // Picks any one of the offers on sale, so several guests may go for the same one.
            yield return async () => offer = random.GetItems((await Service<IBazaar>().GetSellMaterialListAsync(RiverStone).Reply).BazaarMaterialResponses, 1)[0].BazaarMaterialId;
            yield return () => Service<IBazaar>().BuyMaterialAsync(offer).Reply.ToTask();
        }

        /// <summary>A battle on auto, whose questions are answered. It goes on while the player looks at other things.</summary>
        private IEnumerable<Func<Task>> Fight()
        {
            var hub = client.Hub<IQuestBattleFieldHub>();
            yield return async () =>
            {
                client.ConnectionId = Guid.NewGuid().ToString();
                await client.ConnectAsync();
                // The hub must be taken again after connecting anew. The later calls capture the
                // variable, not its value, and so use this one.
                hub = client.Hub<IQuestBattleFieldHub>();
                // Followed before the battle is created, so that no question comes before there is
                // someone to answer.
                Follow(hub.OnWaitingForClientSync(), question => hub.SyncAsync(question).Reply.Subscribe(static _ => { }, static _ => { }));
                Follow(hub.OnBattleFrameProcessed());
            };
            yield return () => hub.CreateBattleFieldAsync(new()
            {
                QuestId = QuestId,
                HostUid = Uid,
                JoinRequests = [new() { Uid = Uid, RoleType = RoleType.Fighter, DeckId = 1, IsAuto = true, QuestStartType = QuestStartType.New }],
            }).Reply.ToTask();
            yield return () => hub.PreparedForGameStartAsync().Reply.ToTask();
            // Each look is a call of its own with a pause after it, which gives the battle time to
            // go on before the result is asked for. A full round has 14 calls.
            for (var look = 0; look < 10; look++)
            {
                yield return () => hub.GetReserveMemberSkillIdsAsync().Reply.ToTask();
            }

            yield return () => Service<IBattle>().CommitAndGetResultAsync().Reply.ToTask();
        }
    }
}
