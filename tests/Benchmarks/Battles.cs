/*
 * Sets up three kinds of battle and hands back one frame of each as the work to measure. Each
 * benchmark first calls ComeIn, which starts a server inside this process and brings the player
 * in, then opens its battle through the client's own code. It blocks in Engine.Player.Play until
 * the battle is really running, because the requests before it are only subscribed to and finish
 * while the engine plays. Watch then gives the action that steps and presents a frame.
 * ServerAddresses, ApplicationContext and the Current fields are static state that these steps
 * share, so their order matters.
 */
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Shared.Enums;
using Walkthrough;

namespace Benchmarks;

internal static class Battles
{
    /// <summary>With the server's side of it in the same process.</summary>
    [Benchmark("Battle: a frame of four against four")]
    private static Action Frame()
    {
        // ComeIn is evaluated first, so the current user that Enter reads is already set.
        var (field, id) = Enter(ComeIn());
        field.ServiceInvoker.GuildBattleField.Join(id, new() { Uid = ApplicationContext.Current.Uid, IsAuto = true }).Subscribe(reply =>
        {
            // The reply has to be in the field before the scene gets that field in its arguments.
            field.JoinResponse = reply.JoinResponse;
            SolvaneNavigationService.Current!.NavigateAsync(new GuildBattleSceneArgs(field, LoadingDisplay.GetSceneChange()), Talmet.Quorin.Scene.SceneStackOperation.Clear).Subscribe();
        });
        // While the party is still null the comparison is false, so this waits for both the party
        // and a GP above zero.
        Engine.Player.Play(() => field.MyParty?.CurrentFieldGp.Value > 0);
        return Watch();
    }

    /// <summary>As above, with eight figures that dash, strike and fall, and both sides' effects.</summary>
    [Benchmark("Battle: a frame of a duel")]
    private static Action Duel()
    {
        var server = ComeIn();
        // The turn's function gives the duel as its result, and Result blocks until the server has
        // run it.
        var duel = server.TakeTurnAsync(ApplicationContext.Current.Uid, player =>
        {
            // The opponent is the first of the server's residents.
            server.Get<Duels>().Open(ColosseumPlayerBattleFieldType.FriendBattle, player, server.Get<Players>().Get(server.Get<Residents>().Uids[0]), powerLimit: null);
            return server.Get<Duels>().ExecutingOf(player.Uid)!;
        }).Result;
        // Set before the start, so that the duel needs no input from a player.
        ColosseumBattleUser.IsAuto = true;
        new ColosseumPlayerBattleStarter(duel).StartBattle(ColosseumPlayerBattleFieldType.FriendBattle, null).Subscribe();
        // A missing field compares as null == true, which is false, so the wait also covers the
        // time before the field exists.
        Engine.Player.Play(static () => ColosseumPlayerBattleField.Current?.IsBattleStarted.Value == true);
        return Watch();
    }

    /// <summary>As above, with a party of four against a wave.</summary>
    [Benchmark("Battle: a frame of a quest")]
    private static Action Quest()
    {
        const int QuestId = 10401;
        ComeIn();
        QuestBattleUser.IsAuto = true;
        var (quests, deck, uid) = (new SolvaneClient().Quest, ApplicationContext.Current.User.DeckManager.GetCurrentDeck(), ApplicationContext.Current.Uid);
        // Each step waits for the one before: the quest is registered, then the computer's players
        // are fetched, and their positions go into the request that starts the battle.
        quests.CheckApAndRegisterQuestBattleExecutingAsync(uid, QuestId, QuestDifficulty.None, QuestStartType.New, null, null)
            .SelectMany(_ => quests.GetQuestCpuPlayersAsync(QuestId, QuestDifficulty.None, deck.RoleType))
            .SelectMany(party => new QuestCreateOrAutoBreakInStarter(
                QuestId, QuestDifficulty.None, deck.RoleType, deck.DeckId, allowBreakIn: false, party.PlayerPosition,
                Array.ConvertAll(party.CpuPlayerPositions, static place => new QuestBattleCpuPlayerRequest
                {
                    CpuPlayerId = place.CpuPlayer.CpuPlayerId,
                    Level = place.CpuPlayer.Level,
                    AppearanceDetailId = place.CpuPlayer.AppearanceDetailId,
                    RequestPosition = place.Position,
                    IsFixed = place.IsFixed,
                }),
                boostItemId: null).StartQuest(null))
            .Subscribe();
        Engine.Player.Play(static () => QuestBattleField.Current?.State.Value == QuestBattleFieldState.Battle);
        return Watch();
    }

    /// <summary>
    /// Gives the server that the StartServer delegate leaves in the captured variable. The delegate
    /// must be in place before Home.ComeIn, and the result counts on it having run by the time that
    /// call returns.
    /// </summary>
    private static GameServer ComeIn()
    {
        GameServer? server = null;
        ServerAddresses.StartServer = async () =>
        {
            server = await GameServer.StartAsync(new() { StateFolder = Path.Combine(Application.PersistentFolder, "Server"), ContentFolder = Resources.ContentRoot });
            await server.Ready;
            // The key is read from the server at each call, and the delegate is set before the
            // addresses are handed out.
            DeviceServices.GetOwnerKey = () => server.OwnerKey;
            return server.EndPoints;
        };
        Home.ComeIn();
        return server!;
    }

    /// <summary>
    /// Call it only once a battle runs: the measured frames carry on from the state it finds.
    /// </summary>
    private static Action Watch()
    {
        // Lets the battle go on a little, outside the measured action.
        Engine.Player.Play(3);
        return static () =>
        {
            // A fixed step of a thirtieth of a second keeps game time independent of how long the
            // frame took to compute.
            Loop.Step(1 / 30f);
            Surface.Current!.Present();
        };
    }

    /// <summary>Two residents' guilds fight now, and the player stands among the first.</summary>
    private static (GuildBattleField Field, string Id) Enter(GameServer server)
    {
        var uid = ApplicationContext.Current.Uid;
        var id = server.TakeTurnAsync(uid, player =>
        {
            var guilds = server.Get<Guilds>();
            // The player must be a member before SideOf reads the guild's members, or would be
            // missing from the first side.
            guilds.Admit(guilds.Get(1), player);
            // The 0 asks for nobody in particular to lead the second side.
            GuildSide[] sides = [SideOf(guilds.Get(1), uid), SideOf(guilds.Get(2), 0)];
            server.Get<TalkRooms>().SetMembers(ChatRoomId.GuildBattle(1, 1, 1, ChatRoomIdType.GuildBattleFieldA), [uid]);
            var now = server.Get<Calendar>().Now;
            // The id that the first guild field hook returns becomes the result of the turn, and
            // later names the battle to join.
            return server.Get<Hooks>().Of<IGuildFields>()[0].Enter(new(1, 1, 0, now, now.AddMinutes(3), sides), uid);
        }).Result;
        var endPoint = server.Get<BattleFields>().EndPoint;
        return (GuildBattleField.Create(new(new BattleEngineChannel(endPoint.Address, endPoint.Port))), id);

        // True sorts before false and the sort is stable, so the wanted member moves to the front
        // and the others keep their order: 5, 8, 9 with first 8 becomes 8, 5, 9. Zip stops at the
        // shorter sequence, so members beyond the last position get no place.
        GuildSide SideOf(Guild guild, uint first) => new(guild.Id, guild.Name, [.. guild.Uids.OrderByDescending(member => member == first)
            .Zip(PlayerPositionExtentions.OrderdPlayerPositions(), (member, position) =>
            {
                var deck = server.Get<Players>().Peek(member)!.GuildBattleDeck;
                return new GuildPlace(member, GuildBattleFieldType.Ace, position, deck.Role, deck.Id);
            })]);
    }
}
