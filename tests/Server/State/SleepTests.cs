/*
 * Plays the same plans in two folders, once with a server that stays up and once with one that is
 * stopped for the whole span, and compares what both have stored. LiveAsync does a run: it starts
 * a server, lets PlanAsync fill the agenda, passes the time and reads the documents table into a
 * sorted dictionary. Chance is taken out by EvenLuck, and the kinds in Rest are left out of the
 * query, so that what still differs comes from the sleep.
 */
using System.Reactive.Linq;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Tests;

namespace Server.Tests;

/// <summary>What is due while the game is closed ends as if it had run.</summary>
public sealed class SleepTests : ServerFolder
{
    private const uint Friend = 9001;
    private const long OpenGuild = 1;
    private const long ChoosyGuild = 2;
    private const long LoneGuild = 7;
    private const int NextEntry = 2020;

    /// <summary>Made by chance, or by those who look after things again and again.</summary>
    private const string Rest = "'Account', 'Appointment', 'Counters', 'KeptCertificate', 'Seeds'";

    [Theory]
    [InlineData(1)]
    [InlineData(7 * 24)]
    [InlineData(30 * 24)]
    public async Task A_server_that_slept_finds_the_world_of_one_that_did_not(int hours)
    {
        var awake = await LiveAsync("awake", hours.Hours(), sleeps: false);
        var asleep = await LiveAsync("asleep", hours.Hours(), sleeps: true);

        // The keys are compared first, so a document that one side lacks is shown as such and the
        // lookup below can't fail.
        Assert.Equal(awake.Keys, asleep.Keys);
        // The key is part of both pairs so that a failure names the document.
        Assert.All(awake, document => Assert.Equal((document.Key, document.Value), (document.Key, asleep[document.Key])));
    }

    /// <summary>Plans an errand of each kind, lets the time pass, and returns all that is stored then.</summary>
    private async Task<SortedDictionary<string, string>> LiveAsync(string name, TimeSpan span, bool sleeps)
    {
        var (folder, clock) = (Folder.CreateSubdirectory(name).FullName, new TestClock());
        var server = await StartAsync();
        await server.Ready;
        clock.Now += 15.Minutes();
        // What comes due in the first quarter of an hour is done before anything is planned.
        await server.CatchUpAsync();
        await PlanAsync(server);
        // The end is fixed before the runs part, so both are read at the same distance from their
        // plans.
        var end = clock.Now + span;
        if (sleeps)
        {
            // The server stops before the clock moves, so it sees nothing of the span. The next
            // one starts with everything overdue.
            await server.DisposeAsync();
            clock.Now = end;
            server = await StartAsync();
            await server.Ready;
        }

        // Everything is over by Monday.
        for (var monday = clock.Now + 2.Days(); clock.Now < end && clock.Now < monday; clock.Now += clock.Now.Hour == 20 ? 1.Seconds() : 1.Minutes())
        {
            // The steps are a minute long, but a second long between 20:00 and 21:00. Two days
            // thus take about 2 × 3600 + 2 × 23 × 60 = 9960 calls, after which the clock jumps to
            // the end. A server that slept is there already and skips the loop.
            await server.CatchUpAsync();
        }

        // Who looks after rooms and pots notices in a while that nobody is there.
        clock.Now = end;
        // Both runs get these twelve steps of ten seconds.
        for (; clock.Now < end + 2.Minutes(); clock.Now += 10.Seconds())
        {
            await server.CatchUpAsync();
        }

        var world = new SortedDictionary<string, string>(StringComparer.Ordinal);
        await server.TakeTurnAsync(Friend, _ =>
        {
            // Documents are joined by the character 1, and each has a tab between its name and its
            // JSON, as in "Player 9001", tab, "{...}". The order of group_concat isn't fixed,
            // which the sorted dictionary makes up for.
            var documents = (string)server.Get<Database>().Execute(
                $"select group_concat(kind || ' ' || id || '\t' || cast(json as text), char(1)) from documents where kind not in ({Rest})")!;
            // The limit of 2 splits at the first tab, so the JSON stays in one piece.
            foreach (var document in documents.Split('\x01').Select(static document => document.Split('\t', 2)))
            {
                world[document[0]] = document[1];
            }
        });
        Assert.Empty(server.Incidents.Faults);
        await server.DisposeAsync();
        return world;

        // Folder and clock are those of the run, so a second start goes on from what the first one
        // stored.
        Task<GameServer> StartAsync() => GameServer.StartAsync(new()
        {
            StateFolder = folder,
            ContentFolder = Content,
            Time = clock,
            AddServices = static services => services.AddSingleton<Random>(new EvenLuck()),
        });
    }

    private static async Task PlanAsync(GameServer server)
    {
        using GameClient ann = new(server), bob = new(server), cat = new(server);
        foreach (var client in new[] { ann, bob, cat })
        {
            await client.RegisterAsync();
            await server.PrepareAsync(client.Uid, PreparedPlayer.Veteran);
        }

        var guild = (await ann.Service<IGuild>().CreateNewAsync("燈火旅團", 0, 0).Reply).GuildId;
        await ann.Service<IGuild>().UpdateBattleEntriesAsync([NextEntry]).Reply;
        await ann.Service<IGuildBattle>().EntryRankingEventAsync(GuildBattleEventClassType.Middle, NextEntry).Reply;
        await ann.Service<IGuild>().UpdateRecruitInfoAsync(true, "", true, true, true, true).Reply;
        await ann.Service<IGuild>().InviteAsync(9025).Reply;
        await bob.Service<IGuild>().JoinRequestAsync(ChoosyGuild, "").Reply;
        await server.TakeTurnAsync(ann.Uid, player => Friends.Link(player, server.Get<Players>().Get(9003)));
        var group = (await ann.Service<IChat>().CreateGroupRoomAsync("宵夜團", 0, ChatRoomFlags.None, [9003, 9004]).Reply).ChatRoomId();
        await ann.Service<IChat>().SendGroupInviteAsync(group, [9005]).Reply;
        await ann.Service<IChat>().AddNoteTopicAsync(group.X, group.Y, group.ChatRoomIdType, "筆記", 0, 0, 1).Reply;
        await server.TakeTurnAsync(ann.Uid, player =>
        {
            var (agenda, guilds) = (server.Get<Agenda>(), server.Get<Guilds>());
            // The search passes over residents who have asked already or with whom something
            // stands in the way, so the request can really be made.
            server.Get<Friends>().Request(player, server.Get<Residents>().All.First(resident =>
                !player.Circle.AskedBy.Contains(resident.Uid) && Friends.Obstacle(player, resident) == FriendRequestResultType.Unprocessed).Uid);
            server.Get<Possessions>().Give(player, new Reward(ObjectCategory.AccessoryMaterial, 1001, 10));
            server.Get<Market>().Put(player, new(ObjectCategory.AccessoryMaterial, 1001, 10), 1);
            server.Get<CookingEvent>().PotOf(guilds.Get(guild)).Points = 300;
            server.Get<Unions>().Propose(guilds.Get(guild), guilds.Get(LoneGuild));
            foreach (var errand in (IErrand[])
            [
                new InviteSeeker(cat.Uid), new WelcomeMember(OpenGuild, 9001), new ApproveAlly(1, LoneGuild), new SecondRemoval(1, ChoosyGuild), new ProposeUnion(guild),
                new ApplyToUnion(1), new SeekOpponent(ann.Uid), new AcceptDuel(Friend, "1"), new OfferDuel(Friend, ChatRoomId.Peer(Friend, ann.Uid)), new EndGuildWeek(OpenGuild), new SayLine(group, 9003, LineOccasion.Answer),
            ])
            {
                // Five seconds is less than the shortest span of an hour, so these errands fall
                // due within each run.
                agenda.In(5.Seconds(), errand);
            }

            var quest = server.Get<QuestBook>().FindBattle(new(10201, QuestDifficulty.None))!;
            var room = server.Get<PartyRooms>().Open(player, player.DeckOf(player.Role), quest, "輕鬆打", "");
            server.Get<PartyRooms>().Publish(room);
            // The room has to be open first, since the errand needs its id.
            agenda.In(6.Seconds(), new StirPartyRoom(room.RoomId));
            foreach (var habit in server.Get<Hooks>().Of<IHabit>())
            {
                // The habits' own appointments are cancelled by class name, which keeps them out
                // of the comparison.
                agenda.Cancel(new Neighbourhood.KeepHabit(habit.GetType().Name));
            }
        });
        // The check has a turn of its own, so the appointments of the turn before are stored when
        // the query reads the table.
        await server.TakeTurnAsync(ann.Uid, _ =>
        {
            var planned = (string)server.Get<Database>().Execute("select group_concat(distinct json_extract(cast(json as text), '$.Kind')) from documents where kind = 'Appointment'")!;
            // Subtracting the planned kinds from the errand classes that aren't rounds must leave
            // nothing. A new errand class therefore fails here until PlanAsync plans one.
            Assert.Empty(Discovery.ClassesOf<IErrand>().Where(static kind => !kind.IsAssignableTo(typeof(IRound))).Select(static kind => kind.Name).Except(planned.Split(',')));
        });
    }

    /// <summary>What somebody draws doesn't depend on how many have drawn before.</summary>
    private sealed class EvenLuck : Random
    {
        public override int Next() => 1;

        /// <summary>
        /// The middle is always within the range: 10 gives 5, and 1 gives 0.
        /// </summary>
        public override int Next(int maxValue) => maxValue / 2;

        /// <summary>
        /// For 3 and 8 this is 3 + 5 / 2 = 5, which stays below the upper bound.
        /// </summary>
        public override int Next(int minValue, int maxValue) => minValue + ((maxValue - minValue) / 2);

        public override double NextDouble() => 0.5;
    }
}
