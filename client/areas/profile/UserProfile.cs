using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Share.Responses.Deck;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>All that a profile tells of one player.</summary>
public sealed record UserProfile(uint Uid, UserInfo Info, UserStatusInfo Status, DeckBase Deck, string GuildName)
{
    /// <summary>None on the player's own profile.</summary>
    public UserInfoListItemResponse? Card { get; private init; }

    public long? GuildId { get; private init; }

    public Crafter? Crafter { get; private init; }

    public ColosseumUser? ColosseumUser { get; private init; }

    public ChatMember? ChatMember { get; private init; }

    public FriendApproveType FriendApproveType { get; private init; }

    public bool IsOwn => Card is null;

    public static IObservable<UserProfile> LoadAsync(UserProfileSceneArgs args) => args switch
    {
        { GuildBattleLastDeckResponse: { } last } => Observable.Return(
            Of(new() { User = last.UserResponse, GuildId = args.GuildId, GuildName = args.GuildName ?? "" }, last.CurrentDeck)),
        _ when args.Uid == ApplicationContext.Current.Uid => LoadOwnAsync(),
        _ => new SolvaneClient().User.GetUserProfileByUidAsync(args.Uid, false).Select(OfOther),
    };

    private static IObservable<UserProfile> LoadOwnAsync()
    {
        var (context, guilds) = (ApplicationContext.Current, GuildModel.CreateForUseOtherPage());
        return guilds.Initialize(false).Select(_ =>
        {
            var name = guilds.GuildStatus.Value is { } guild ? guild.Name.Value : Term.Chat.IndependentUser.GetTerm();
            return new UserProfile(context.Uid, context.User.UserInfo, context.User.UserStatusInfo, context.User.DeckManager.GetCurrentDeck(), name)
            {
                Crafter = context.User.CrafterList.CurrentCrafter,
                ColosseumUser = context.ColosseumInfo?.ColosseumUser,
            };
        });
    }

    private static UserProfile OfOther(UserProfileResponse reply)
    {
        if (reply.Friend is null)
        {
            Friend.BreakUpAndUpdateInfo(reply);
        }

        return Of(reply, reply.CurrentDeck) with
        {
            Crafter = reply.Crafter is null ? null : new(reply.Crafter),
            ColosseumUser = reply.ColosseumUser is null ? null : new(reply.ColosseumUser),
            FriendApproveType = reply.FriendApproveType,
            ChatMember = reply.Friend is null ? ChatMember.GetOrAdd(reply.User.Uid) : Friend.Create(reply.Friend),
        };
    }

    private static UserProfile Of(UserInfoListItemResponse card, DeckJobResponse deck) => new(
        card.User.Uid, new(card.User), new(card.User), new FriendDeck(card.User.Uid, deck), card.GuildId is null ? Term.Chat.IndependentUser.GetTerm() : card.GuildName)
    {
        Card = card,
        GuildId = card.GuildId,
    };
}
