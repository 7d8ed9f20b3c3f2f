/*
 * Supplies the arguments for opening scenes about friends, chat, colosseum, guilds and cooking, in
 * four tables of factories that take a variant number n. Many entries need a response or model
 * that the game would get in play; the helpers below either fetch it and wait for the result, or
 * fill one in by hand with values derived from n. Neighbour is the root of most of them: one n
 * stands for one other player, whose uid reappears in cards, rooms, notes and presents. Because
 * the entries run only when called, so do the requests behind them.
 */
using System.Reactive;
using System.Reactive.Linq;
using Solvane.Quorin.Areas.Battle.Scenes;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Areas.Cooking.Scenes;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.GuildBattleRankingEvent.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.GuildUnion.Scenes;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Effect;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.Colosseum;
using Solvane.Share.Responses.Cooking;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.GuildUnion;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

internal sealed partial class SecondVisitJourneys
{
    /// <summary>
    /// Some entries do work before their scene opens. The note editor posts a note first, because
    /// it needs the TopicId that comes back. The group image entry multiplies the first owned
    /// stamp's id by n, giving 0 or that id; the stamp list is read even for 0, so the player must
    /// own a stamp. The meter bonus uses uid 9001 and then 9008.
    /// </summary>
    private static readonly Openings friends = new()
    {
        static n => new UserProfileSceneArgs(Neighbour(n)),
        static n => new UserProfileGuildInfoPopupSceneArgs(1 + n),
        static n => new CpuPlayerProfileSceneArgs(Mercenary(n), requiredNavigateBack: true),
        static n => new FriendConfirmPopupSceneArgs { FriendSearchResponse = new() { UserInfo = Card(n) }, SearchType = n == 0 ? FriendSearchType.Request : FriendSearchType.Withdraw },
        static n => new FriendConfirmResultPopupSceneArgs { FriendSearchResponse = new() { UserInfo = Card(n) }, LastSceneType = FriendSearchType.Request },
        static n => new FriendMeterBonusPopupSceneArgs(9001 + (7 * (uint)n)),
        static n => new GroupImageSettingPopupSceneArgs { SelectedStampId = n * User.UserStamps.AllUserStampsOrderByStampId.Value[0].Master.StampId },
        static n => new GroupInfoPopupSceneArgs(Talk(n), isGuildSettings: n == 0),
        static n => new TalkRoomSceneArgs { RoomId = Room(n).RoomId },
        static n => new TalkRoomMemberListSceneArgs(Room(n)),
        static n => new NoteTopSceneArgs(Room(n).RoomId) { Notes = [Page(n)] },
        static n => new NoteDetailSceneArgs(Page(n)),
        static n => new NoteEditSceneArgs(Room(n).RoomId, Await(Solvane.Quorin.Areas.Chat.Scripts.Note.Note.PostNote(Room(n).RoomId, Sentence(n), 0)).TopicId, null),
        static n => new NoteLikeSceneArgs(Page(n)),
        static n => new PresentRecipientSelectSceneArgs(Present(n)),
        static n => new PresentMaterialListSceneArgs(Present(n)),
        static n => new PresentNumPopupSceneArgs(Present(n)),
        static n => new PresentConfirmPopupSceneArgs(Present(n)),
        static n => new LobbyRoomKickPopupSceneArgs(Card(n)),
        static n => new LobbyRoomLeaderChangePopupSceneArgs(Card(n)),
        static n => new LobbyRoomLeaderChangeResultPopupSceneArgs(Card(n)),
        static n => new QuestBattleResultFriendMeterCompletePopupSceneArgs(new(new() { UserData = Card(n) }, []), 1 + n),
    };

    /// <summary>
    /// The rank-up pop-up gets 1 and 2 in variant 0, and 2 and 1 in variant 1, so the two numbers
    /// trade places. The daily reward needs 1 + n wins while WinCount is n, which leaves both
    /// variants one win short.
    /// </summary>
    private static readonly Openings duels = new()
    {
        static n => new ColosseumDeckContentDeckEditSceneArgs(Role(n)),
        static n => new ColosseumDeckContentDeckSelectSceneArgs(Role(n)),
        static n => new ColosseumBattleResultRankUpPopupSceneArgs(n + 1, 2 - n, isReward: n == 0),
        static n => new ColosseumBattleResultRewardPopupSceneArgs(Word(n), Thing(n), Sentence(n)),
        static n => new ColosseumDailyBattleRewardListPopupSceneArgs(new() { Name = Word(n), Desc = Sentence(n), WinCount = n, Rewards = [new() { RequireWinNum = 1 + n, Reward = Item(n) }] }),
        static n => new ColosseumFixRankingRewardPopupSceneArgs(Season(n)),
        static n => new ColosseumFixSeasonRankRewardPopupSceneArgs(Season(n)),
        static n => new GuildBattleDeckContentDeckEditSceneArgs(Role(n)),
        static n => new GuildBattleContentDeckSelectSceneArgs(Role(n)),
    };

    /// <summary>
    /// Enum values are cast from n with an offset or factor where 0 and 1 are not the wanted pair:
    /// FirstView becomes 0 and 2, Experience 1 and 2. The battle history is opened once with no
    /// entries and once with a single blank one, which covers the empty list too.
    /// </summary>
    private static readonly Openings guilds = new()
    {
        static n => new OtherGuildTopSceneArgs { GuildId = 2 + n },
        static n => new MyGuildTopSceneArgs { FirstView = (FirstView)(2 * n) },
        static n => new GuildSearchSceneArgs(new() { Experience = (Experience)(n + 1) }, isIndividual: n == 0),
        static n => new InviteSearchSceneArgs(new(new(), n == 0 ? "" : "a")),
        static n => new MoreBattleHistorySceneArgs { EvnetResponse = n == 0 ? [] : [new()] },
        static n => new GuildBattleGoisuResultPopupSceneArgs([new() { Id = (GoisuId)(1 + n), Point = 10 + (uint)n, Args = [1, 2, 3] }], Job(n).JobId),
        static n => new GuildBattleRankingRewardPopupSceneArgs(1 + n, [new() { SolvaneObject = Item(n) }]),
        static n => new GuildBattleRewardPopupSceneArgs(10 + n, [new() { Name = Word(n), JobP = 10 + n }], 1 + n),
        static n => new GuildBattleRankingEventRewardListSceneArgs((GuildBattleEventClassType)(1 + n)),
        static n => new GuildBattleRankingEventCanNotEntryPopupSceneArgs(Class(n)),
        static n => new GuildBattlePersonalResultSceneArgs(new(Fighter(n), 1 + n, 2 + n), []),
        static n => new GuildBattleLoginStampSceneArgs(new() { StampId = 1 + n, StampNum = 1 + n, NextStampId = 2 + n, IsReceive = true, StampResponse = Stamps(n) }),
        static n => new RecentlyGuildBattleLoginStampSceneArgs(Stamps(n)),
        static n => new MyGuildUnionTopSceneArgs { IsMyGuildUnion = n == 0, Data = Union(n) },
        static n => new GuildMembersDeckPopupSceneArgs(1 + n, Word(n), null),
        static n => new GuildUnionSearchListSceneArgs(isIndividual: n == 0) { Condition = new() },
        static n => new GuildUnionSearchNotGuildsListSceneArgs(isIndividual: n == 0) { Condition = new() },
    };

    /// <summary>
    /// Each entry calls Kitchen for itself, so no two of these scenes share a model and a change
    /// made in one does not reach the next.
    /// </summary>
    private static readonly Openings kitchen = new()
    {
        static n => new CookingEventInfoSceneArgs(Kitchen(n)),
        static n => new CookingMemberListSceneArgs(Kitchen(n)),
        static n => new CookingRewardListSceneArgs(Kitchen(n)),
        static n => new CookingPotLevelUpPopupSceneArgs(Kitchen(n), new() { IsLevelUp = true, IsRankUp = n == 0 }),
        static n => new CookingRewardNoticePopupSceneArgs(Kitchen(n), new() { GuildReward = Meal(n) }, isGuild: true),
        static n => new CookingShareNoticePopupSceneArgs(Kitchen(n), [new() { GuildId = 2 + n, GuildName = Word(n), Reward = Item(n), Priority = 1 }]),
    };

    /// <summary>
    /// Gives 9001 and 9002. The cast keeps the sum a uint; with a plain int it would not convert to
    /// the return type.
    /// </summary>
    private static uint Neighbour(int n) => 9001 + (uint)n;

    /// <summary>
    /// Requests the neighbour's profile with noCache set and waits for the answer, so the response
    /// has the server's own shape and is not put together by hand. Callers that mention it twice
    /// ask twice.
    /// </summary>
    private static UserInfoListItemResponse Card(int n) => Await(ChatMember.GetOrAdd(Neighbour(n)).GetUserInfoAsync(noCache: true));

    /// <summary>
    /// Made without a request. Job id and name are read from the same Job(n), so they agree, and
    /// the look is borrowed from the player's own avatar. The skill lists are empty, not null.
    /// </summary>
    private static CpuPlayerPartyMember Mercenary(int n) => new(
        new()
        {
            CpuPlayer = new()
            {
                Name = Word(n),
                Comment = Sentence(n),
                RoleType = Role(n),
                JobId = Job(n).JobId,
                JobName = Job(n).JobName,
                Level = 1 + n,
                CommandSkills = [],
                SupportSkills = [],
                AvatarInfo = User.AvatarInfo,
            },
        },
        null,
        UserProfileSceneType.Default);

    /// <summary>
    /// The room id is derived from the same two uids as the member list, so separate calls with one
    /// n name the same conversation. Talk, Page and the note entries count on that.
    /// </summary>
    private static ChatRoom Room(int n) => new(ChatRoomId.Peer(Neighbour(n), Uid), [Neighbour(n), Uid]);

    /// <summary>
    /// The group info pop-up takes a client and not a room, so the client has to be inside the room
    /// already when it is returned.
    /// </summary>
    private static ChatRoomClient Talk(int n)
    {
        var client = new ChatRoomClient(StampEffectType.None);
        // Waiting here matters: returned earlier, the client could still be without its room and
        // the members requested by withMember.
        Await(client.SwitchRoomAsync(Room(n).RoomId, withMember: true, forceLatest: false));
        return client;
    }

    /// <summary>
    /// Filled in by hand with no comments. The author's uid is also the only key in the like
    /// dictionary, so the like list has one person to show.
    /// </summary>
    private static NoteDetail Page(int n) => new(new()
    {
        Topic = new() { RoomId = Room(n).RoomId, RoomName = Word(n), TopicId = 1 + n, Uid = Neighbour(n), UserName = Word(n), Message = Sentence(n), LikeUidDictionary = new() { [Neighbour(n)] = 1 }, CreatedDate = SystemClock.Now },
        Comments = [],
    });

    /// <summary>
    /// Loads a real cooking state and then replaces points and levels with known ones. The order
    /// counts: the four values are assigned after both loads, so the loads can't overwrite them.
    /// Variant 0 has 10 user points, 20 guild points and pot level and rank 1; variant 1 has 11,
    /// 21, 2 and 2.
    /// </summary>
    private static CookingModel Kitchen(int n)
    {
        var model = new CookingModel();
        // The inner Await gets the home response, the outer one waits until the model has taken it
        // in.
        Await(model.UpdateAllData(Await(new SolvaneClient().Cooking.GetCookingHomeAsync(Uid, 1))));
        // Also waited for, so that it is finished before the assignment below.
        Await(model.UpdateMyGuildInstance());
        (model.UserPoint.Value, model.GuildPoint.Value, model.PotLevel.Value, model.PotRank.Value) = (10 + n, 20 + n, 1 + n, 1 + n);
        return model;
    }

    /// <summary>
    /// Point stays five above NeedPoint, 10 to 5 and then 11 to 6. NextReward takes the other
    /// variant's item through 1 - n, which works for n of 0 and 1 only; 2 would ask for item -1.
    /// </summary>
    private static CookingGuildRewardInfoResponse Meal(int n) => new() { GuildName = Word(n), Point = 10 + n, NeedPoint = 5 + n, Reward = Item(n), NextReward = Item(1 - n) };

    /// <summary>
    /// Only the user comes from the server. The two powers are blank objects so that reading their
    /// members does not hit null.
    /// </summary>
    private static GuildBattleUserResponse Fighter(int n) => new()
    {
        User = Card(n).User,
        CurrentRole = Role(n),
        BattleUser = new() { Gp = 10 + n },
        CurrentPower = new(),
        SyncPower = new(),
    };

    /// <summary>
    /// The count stands one below the stamp that carries the reward: 1 against 2 with a total of 5,
    /// then 2 against 3 with a total of 6.
    /// </summary>
    private static GuildBattleLoginStampResponse Stamps(int n) => new() { Master = new() { StampNum = 5 + n }, Rewards = [new() { StampNum = 2 + n, Object = Item(n) }], StampNum = 1 + n };

    /// <summary>
    /// Derives a union from the player's own, so ranks and guilds are real ones.
    /// </summary>
    private static GuildUnionResponse Union(int n)
    {
        // The player has to be in a union by now; the null-forgiving mark only quiets the
        // compiler, and reading own.Id would throw otherwise.
        var own = ChatContext.Instance.MyUnion.Value!;
        // Variant 0 keeps the real id and all guilds. Variant 1 takes the next id and leaves out
        // the first guild, so the own list must have at least one.
        return new() { Id = own.Id + n, CurrentRankMaster = own.CurrentRankMaster, NextRankMaster = own.NextRankMaster, Guilds = own.Guilds[n..], MaxGuildNum = 3 + n, Point = 10 + n, UnionRank = own.UnionRank, RemoveTargettableGuilds = [] };
    }

    /// <summary>
    /// Shared by the four present scenes, each of which gets its own instance with recipient and
    /// gift already chosen.
    /// </summary>
    private static PresentSendInfo Present(int n)
    {
        var present = new PresentSendInfo(Room(n));
        present.Recipient.Value = ChatMember.GetOrAdd(Neighbour(n));
        // Takes the n-th material the player owns, so variant 1 needs two kinds in stock. The wait
        // makes sure the choice is in place before a scene reads it.
        Await(present.SetAccessoryMaterial(User.AccessoryMaterialList.All.ElementAt(n)));
        return present;
    }

    /// <summary>
    /// Rank, points and ranking are 1, 10 and 5 for variant 0, and 2, 11 and 6 for variant 1. Both
    /// reward lists carry the same item, so either pop-up has something to show.
    /// </summary>
    private static ColosseumRankingBattlePointResetAndRewardGetResultResponse Season(int n) =>
        new() { EventName = Word(n), IsRewardGet = true, FixRank = 1 + n, FixPoint = 10 + n, FixRanking = 5 + n, RankRewards = [Item(n)], RankingRewards = [Item(n)] };

    /// <summary>
    /// Pairs class 1 with guild rank 10, and class 2 with guild rank 20.
    /// </summary>
    private static GuildBattleEventClassModel Class(int n) => new(new() { Class = (GuildBattleEventClassType)(1 + n), RequireGuildRank = (GuildRank)(10 + (10 * n)) });
}
