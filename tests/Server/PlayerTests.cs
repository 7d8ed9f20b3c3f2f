/*
 * Checks what the server holds about a player and who may read or change it: ranks and stamina,
 * prepared and resident players, what others can see, names, signatures, and calls made without
 * one. Tests that need the state itself pass a function to TurnOf or TakeTurnAsync, which runs it
 * in a player's turn, while the rest go through a GameClient. JoinAsync gives a test its players,
 * and Get reaches into the running server, so many expected values come from its own tables.
 * Refusals arrive as RpcException, whose status code is compared with SolvaneStatusCode.
 */
using System.Reactive.Linq;
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Exceptions;
using Solvane.Share.Logics;
using Solvane.Share.Responses;

namespace Server.Tests;

public sealed class PlayerTests : ServerTest
{
    [Fact]
    public async Task Each_rank_that_is_reached_brings_its_stamina_and_job_points() => await TurnOf(await JoinAsync(), player =>
    {
        // Rows are indexed from zero, so levels[1] belongs to rank 2 and levels[2] to rank 3.
        var (ranks, levels) = (Get<Ranks>(), Get<GameTables>().Master.UserLevelMasterResponse);
        var points = JobPoints();
        Assert.False(ranks.TrySpendStamina(player, ranks.StaminaOf(player).Points + 1));
        // Spending everything leaves zero, so the stamina read after the climb is exactly what the
        // new ranks brought.
        Assert.True(ranks.TrySpendStamina(player, ranks.StaminaOf(player).Points));

        // The difference lands exactly on the total of rank 3, so one call climbs two ranks and
        // must report both, in order.
        Assert.Equal([2, 3], ranks.AddExp(player, levels[2].TotalExp - player.Exp).Select(level => level.Level));
        // The grants of both ranks add up, so the stamina may end above the MaxAP of rank 3 alone.
        // Job points are compared as a difference, because the player may have had some before.
        Assert.Equal((levels[1].MaxAP + levels[2].MaxAP, levels[1].JobPoint + levels[2].JobPoint), (ranks.StaminaOf(player).Points, JobPoints() - points));

        // Two additions of the largest int would overflow a plain int sum. The rank has to stop at
        // Top with its experience full, and the second addition must report no further rank.
        ranks.AddExp(player, int.MaxValue);
        Assert.Empty(ranks.AddExp(player, int.MaxValue));
        Assert.True(Get<PlayerRecords>().User(player) is var user && user.Level == ranks.Top && user.Exp == user.NeedExpTo);

        long JobPoints() => Get<Possessions>().Count(player, ObjectCategory.JobPoint);
    });

    [Fact]
    public async Task A_veteran_has_come_far_and_has_some_of_everything()
    {
        var (beginner, veteran) = (await JoinAsync(), await JoinAsync(PreparedPlayer.Veteran));
        var master = Get<GameTables>().Master;

        var (few, many) = (await beginner.Service<IGeneral>().GetInitialUserDataAsync().Reply, await veteran.Service<IGeneral>().GetInitialUserDataAsync().Reply);

        // The upper bound stays one below Top, so that a veteran still has a rank to gain.
        Assert.InRange(many.UserResponse.Level, 15, Get<Ranks>().Top - 1);
        Assert.True(many.UserResponse.Power.Attack > few.UserResponse.Power.Attack);
        // Several rows of the master can share one CharacterGroupId, so groups are counted and not
        // rows: the veteran owns one character of each group.
        Assert.Equal(master.CharacterMasterResponse.DistinctBy(row => row.CharacterGroupId).Count(), many.UserCharacterResponses.Length);
        Assert.Equal(master.GrowMaterialMasterResponses.Length, many.GrowMaterialResponses.Count(stack => stack.Num > 0));
    }

    [Fact]
    public async Task Others_see_a_players_feeling_until_it_is_taken_back()
    {
        var (client, other) = (await JoinAsync(), await JoinAsync());
        // The order matters: Beginner is published first, so that the round with NotSet shows it
        // being taken back and not merely a feeling that was never there.
        foreach (var feeling in (FeelingType[])[FeelingType.Beginner, FeelingType.NotSet])
        {
            await client.Service<IUser>().UpdateFeelingAsync(feeling).Reply;
            var seen = Assert.Single(await other.Service<IUser>().GetUserDataListByUidsAsync([client.Uid], false).Reply).User;
            Assert.Equal((feeling != FeelingType.NotSet, feeling), (seen.IsPublishFeeling, seen.Feeling));
        }
    }

    [Fact]
    public async Task Nobody_else_sees_what_a_player_owns_and_has_set()
    {
        var (ann, eve) = (await JoinAsync(), await JoinAsync());
        var gil = await CountAsync(ann, ObjectCategory.Gil);

        var own = await ann.Service<IUser>().GetUserDataAsync().Reply;
        // The owner's view is checked first. Without it, the zeros below could also come from a
        // player who has nothing to hide.
        Assert.Equal((gil, true), (own.FrindPoint.Gil, own.PushNotificationSettings.NotifyNews));
        // The same uid is asked for twice and must still come back as a single entry.
        var seen = Assert.Single(await eve.Service<IUser>().GetUserDataListByUidsAsync([ann.Uid, ann.Uid], false).Reply).User;
        Assert.Equal((0, 0, false), (seen.FrindPoint.Gil, seen.UserAp.Ap, seen.PushNotificationSettings.NotifyNews));
    }

    [Fact]
    public async Task A_set_up_that_came_later_follows_at_the_next_login_and_only_once()
    {
        var client = await JoinAsync();
        var gil = await CountAsync(client, ObjectCategory.Gil);
        // Without its name in SetUps the player looks like one who joined before this set-up
        // existed.
        await TurnOf(client, player => player.SetUps.Remove(nameof(StackSetUp)));

        await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;
        await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;

        // The first login adds the gil of a new player once more and the second adds none; a
        // set-up that ran at both would leave twice that amount on top.
        Assert.Equal(gil + Get<PlayerTables>().NewPlayer.Gil, await CountAsync(client, ObjectCategory.Gil));
    }

    [Fact]
    public async Task Residents_are_varied_and_the_same_in_every_world_whoever_asks_for_them_first()
    {
        // The other world gets its own state folder but the same content and time, so whatever
        // residents have in common can't come from shared state.
        var folder = Folder.CreateSubdirectory("other");
        await using var other = await GameServer.StartAsync(new() { StateFolder = folder.FullName, ContentFolder = Content, Time = Time });
        var last = Get<Residents>().Uids[^1];
        // The last resident is asked for before the other server is ready, so that there the
        // residents are not first reached in their usual order. If their traits depended on that
        // order, the two descriptions would differ.
        Assert.True(await other.TakeTurnAsync(last, player => player.IsResident));
        await other.Ready;

        var (here, there) = (await Describe(Game), await Describe(other));

        // The arrays are compared element by element, so the order of the residents has to agree
        // too.
        Assert.Equal(here, there);
        Assert.Equal(Get<ResidentTables>().Resident.Length, here.Length);
        Assert.All(here, resident => Assert.InRange(resident.Name.Length, 1, 6));
        Assert.Equal((2, Get<Ranks>().Top), (here.Min(resident => resident.Rank), here.Max(resident => resident.Rank)));
        // At least half of the looks must be distinct: with 100 residents, 50 or more.
        Assert.InRange(here.DistinctBy(resident => resident.Look).Count(), here.Length / 2, here.Length);

        // The text joins four parts of the avatar into one value, so that DistinctBy treats two
        // residents as alike only if all four agree.
        Task<(string Name, int Rank, int Attack, string Look)[]> Describe(GameServer server) => server.TakeTurnAsync(last, _ => server.Get<Residents>().All
            .Select(server.Get<PlayerRecords>().User)
            .Select(user => (user.Name, user.Level, user.Power.Attack, $"{user.AvatarInfo.AvatarHairId} {user.AvatarInfo.AvatarHairColorId} {user.AvatarInfo.AvatarFaceId} {user.AvatarInfo.AvatarEyeColorId}"))
            .ToArray());
    }

    [Fact]
    public async Task A_connection_stands_for_the_player_who_signed_for_it_first()
    {
        var (owner, thief, forger) = (await JoinAsync(), await JoinAsync(), await JoinAsync());
        (thief.ConnectionId, forger.Player!.Secret) = (owner.ConnectionId, "wrong");
        // Before ConnectAsync even the rightful owner is refused, which shows that the connection
        // id alone proves nothing.
        Assert.Equal(SolvaneStatusCode.AuthenticationFailed, await StatusOf(owner));

        // The tuple is evaluated from left to right, so the owner has claimed the connection
        // before the thief tries the same id. Claiming it again is allowed to the owner, while the
        // forger fails on the wrong secret.
        Assert.Equal((true, true, false, false), (await owner.ConnectAsync(), await owner.ConnectAsync(), await thief.ConnectAsync(), await forger.ConnectAsync()));

        Assert.Equal(owner.Uid, Get<Connections>().Find(owner.ConnectionId));
        // The owner now gets past authentication and fails only because there is no battle to ask
        // about; the forger still stops at authentication.
        Assert.Equal((SolvaneStatusCode.BattleError, SolvaneStatusCode.AuthenticationFailed), (await StatusOf(owner), await StatusOf(forger)));

        // It opens battles, and nothing else.
        await Assert.ThrowsAsync<RpcException>(async () => await owner.Hub<IUser>().GetUserDataAsync().Reply);

        // The hub call has to fail in every case here. What counts is how far it came, which the
        // status code tells.
        static async Task<SolvaneStatusCode> StatusOf(GameClient client) =>
            (SolvaneStatusCode)(await Assert.ThrowsAsync<RpcException>(async () => await client.Hub<IQuestBattleFieldHub>().GetReserveMemberSkillIdsAsync().Reply)).StatusCode;
    }

    [Fact]
    public async Task A_long_battle_comes_back_with_the_signature_of_its_beginning()
    {
        var player = await JoinAsync();
        Assert.True(await player.ConnectAsync());

        // The minus applies to the span that 3.Hours() returns, so the signature is made as if
        // three hours ago. Connecting again with it must still work.
        player.SigningDelay = -3.Hours();
        Assert.True(await player.ConnectAsync());

        // Thirty hours are beyond the limit, and having connected before doesn't help.
        player.SigningDelay = -30.Hours();
        Assert.False(await player.ConnectAsync());
    }

    /// <summary>
    /// Both signs are tried, since a device's clock may run behind the server's or ahead of it.
    /// Attributes take only constants, so the hours come as int and become a span in the test.
    /// </summary>
    [Theory]
    [InlineData(-8, true)]
    [InlineData(8, true)]
    [InlineData(-30, false)]
    [InlineData(30, false)]
    public async Task A_signature_holds_for_a_day_since_clocks_differ(int hours, bool isValid)
    {
        var client = await JoinAsync();
        client.SigningDelay = hours.Hours();

        // Record gives null when nothing is thrown, and the cast lets null through. An exception
        // of another type fails the cast and with it the test.
        var refusal = (RpcException?)await Record.ExceptionAsync(async () => await client.Service<IUser>().GetUserDataAsync().Reply);

        Assert.Equal(isValid, refusal is null);
        // The text is looked at only after a refusal; for a valid signature the left side is
        // already true and refusal, which is null, isn't touched.
        Assert.True(isValid || refusal!.ReadErrorInfo<ReturnToTitleErrorResponse>()!.Message.Contains("日期不對"));
    }

    /// <summary>
    /// Looking for white space or control characters would not be enough: U+3164 counts as a letter
    /// and U+2800 as a symbol, though both look blank. The last two cases lie beyond U+FFFF, so
    /// each of their characters takes two chars in a string and has to be judged as a pair.
    /// </summary>
    [Theory]
    [InlineData("\u200B\u200B")]
    [InlineData("\u202E")]
    [InlineData("\u200D")]
    [InlineData("\uFE0F")]
    [InlineData("\u20E3")]
    [InlineData("\u3164\u2800")]
    [InlineData("\u034F\u17B4\u17B5\uFE00")]
    [InlineData("\U0001D159")]
    [InlineData("\U000E0041\U000E0042")]
    public async Task Nobody_has_an_invisible_name(string name) => await RefusalOf((await JoinAsync()).Service<IUser>().UpdateNameAsync(name).Reply);

    /// <summary>
    /// U+FE0F and U+20E3 are kept where they follow a sign or digit that they change, as in the
    /// first two cases. At the start, after a space or after a joiner they have nothing to change
    /// and are dropped, but the space itself stays.
    /// </summary>
    [Theory]
    [InlineData("晴天☀\uFE0F", "晴天☀\uFE0F")]
    [InlineData("1\uFE0F\u20E3", "1\uFE0F\u20E3")]
    [InlineData("\uFE0F茶 \u20E3", "茶 ")]
    [InlineData("茶\u200D\uFE0F", "茶")]
    public void A_sign_keeps_its_colours_also_at_the_end(string written, string kept) => Assert.Equal(kept, PlayerText.Cut(written, TextLimits.PlayerMessage));

    [Fact]
    public async Task A_proposed_token_has_a_limit()
    {
        using var stranger = new GameClient(Game);

        // The target type makes this a string of 65 letters.
        Assert.Equal((int)SolvaneStatusCode.AuthenticationFailed, (int)(await Assert.ThrowsAsync<RpcException>(() => stranger.Propose(new('a', 65)))).StatusCode);
    }

    [Fact]
    public async Task Only_the_calls_of_the_title_are_answered_without_a_signature()
    {
        using var stranger = new GameClient(Game);
        // Calls with arguments or streams are left out, because the rest can be sent by name
        // alone. Those in Game.Missing are left out too.
        var calls = RpcLayerInitializer.Services.SelectMany(service => service.Methods).Except(Game.Missing).Where(call => call is { IsStream: false, Arguments.Count: 0 });
        // These are prefixes: "IGeneral.GetMaster" lets through every method whose name begins so.
        // A new call that matches none of them has to demand a signature.
        string[] open = ["IAuth.", "IHubAuthentication.", "IGeneral.GetMaster", "IGeneral.GetInitialMaster", "IGeneral.GetServerSend", "ILoading.", "INews.", "ITutorial"];

        foreach (var call in calls.Select(call => call.ToString()).Where(call => !open.Any(call.StartsWith)))
        {
            // The name stands on both sides of the comparison only so that a failure tells which
            // call it was.
            Assert.Equal((call, (int)SolvaneStatusCode.AuthenticationFailed), (call, (int)(await Assert.ThrowsAsync<RpcException>(() => stranger.TrailersOf(call))).StatusCode));
        }
    }

    [Fact]
    public async Task Calls_that_only_ask_change_nothing_of_the_player()
    {
        var client = await JoinAsync(PreparedPlayer.Veteran);
        var calls = RpcLayerInitializer.Services.SelectMany(service => service.Methods).Except(Game.Missing).Where(call => call is { Descriptor: AskingMethod, Arguments.Count: 0 });
        List<string> deeds = [];
        foreach (var call in calls)
        {
            // The state is taken anew before each call, so that a change is put down to the call
            // that made it and not to those after it.
            var before = await StateAsync();
            // Whether the call succeeds doesn't matter here; one that is refused must leave the
            // player untouched as well.
            await Record.ExceptionAsync(() => client.SendAsync(call, [0xC0]));
            if (await StateAsync() != before)
            {
                deeds.Add(call.ToString());
            }
        }

        // These find out what has passed with time, or note what the player was shown.
        Assert.Empty(deeds.Except(["IBook.GetAllCharacterBookAsync", "IColosseum.GetColosseumDataAsync", "IExchange.GetExchangeItemsAsync", "IQuest.GetEventQuestsAsync", "IQuest.GetMainQuestAreaMapRareMonstersAsync"]));

        // Hex text compares by content, whereas two byte arrays would be equal only if they were
        // the same object.
        Task<string> StateAsync() => TurnOf(client, static player => Convert.ToHexString(StateJson.Write(player)));
    }
}
