/*
 * Shows a room of two as its other member, with tag, portrait and online state. ReplaceModel sets
 * at once what the room and its member already tell, and asks for the user's info. The answer goes
 * into user and avatarIcon, which the parts set up in InitializeParts follow.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A room of two in a list, shown as the other one. Holding it opens their profile.</summary>
public sealed class ChatMemberPanelPresenter : ChatRoomRowPresenterBase
{
    private static readonly Logger logger = new(nameof(ChatMemberPanelPresenter));

    private readonly ReactiveProperty<UserResponse?> user = new();
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public OnlineInformationPresenter LastLogin { get; set; } = null!;

    /// <summary>Says how the player knows them; strangers have none.</summary>
    [Stored]
    public UIElement Tag { get; set; } = null!;

    [Stored]
    public TextElement TagText { get; set; } = null!;

    protected override int MessageLength => 16;

    public override void ReplaceModel(ChatRoom model)
    {
        base.ReplaceModel(model);
        var member = model.GetPeerMember();
        // The first match wins, so a friend who is also in the guild is tagged as a friend.
        // Whoever is neither gets the union's text, even a stranger, for whom the tag is hidden
        // below.
        TagText.Text = member.IsFriend ? Term.Chat.FriendTabFriend.GetTerm()
            : member.IsGuildMember ? Term.Chat.FriendTabGuild.GetTerm()
            : Term.GuildUnion.GuildUnion.GetTerm();
        Tag.Show(!model.IsNotFriendOrGuildMemberOrUnionMemberChat);
        FavoriteButton.Show(!model.IsNotFriendOrGuildMemberOrUnionMemberChat);
        // The request ends with the model, so an answer that comes after the row has passed to
        // another room can't fill it with the wrong person. A failure is only logged.
        member.GetUserInfoAsync(noCache: false)
            .Subscribe(info => (user.Value, avatarIcon.Value) = (info.User, member.GetAvatarIconParameter()), static error => logger.Warning(error))
            .AddTo(ModelDependentDisposables);
    }

    /// <summary>
    /// The first room isn't needed, as ReplaceModel fills both properties.
    /// </summary>
    protected override void InitializeParts(ChatRoom first)
    {
        LastLogin.Initialize(user, SceneShared);
        AvatarIconPresenter.Initialize(avatarIcon, SceneShared);
    }

    /// <summary>
    /// Takes the id from the room and not from user, so it works before the info has come.
    /// </summary>
    protected override IObservable<Unit> OnLongTapAsync(ChatRoom model) =>
        NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(model.GetPeerMember().Uid) { IsImproperMoreNavigate = true });
}
