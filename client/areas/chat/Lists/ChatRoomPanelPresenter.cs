using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A group, guild or union in a list. Holding it shows who is in there.</summary>
public sealed class ChatRoomPanelPresenter : ChatRoomRowPresenterBase
{
    [Stored]
    public GuildRankIconSpriteSelector GuildRankIcons { get; set; } = null!;

    [Stored]
    public ImagePanel Background { get; set; } = null!;

    [Stored]
    public Sprite ChatRoomBackgroundGroup { get; set; } = null!;

    [Stored]
    public Sprite ChatRoomBackgroundGuild { get; set; } = null!;

    [Stored]
    public ImageElement RoomIconImage { get; set; } = null!;

    /// <summary>Says what kind of room it is, or that the player is only invited.</summary>
    [Stored]
    public TextElement KindText { get; set; } = null!;

    [Stored]
    public TextElement MemberNumText { get; set; } = null!;

    protected override int MessageLength => 8;

    public override void ReplaceModel(ChatRoom model)
    {
        base.ReplaceModel(model);
        var isGroup = model.RoomId.RoomType == ChatRoomType.Group;
        FavoriteButton.Show(isGroup && !model.IsInactive);
        Background.Sprite = isGroup && !model.IsInactive ? ChatRoomBackgroundGroup : ChatRoomBackgroundGuild;
        KindText.Text = model.IsInactive ? "邀請你加入" : model.RoomId.RoomType switch
        {
            ChatRoomType.Guild => Term.Chat.FriendTabGuild.GetTerm(),
            ChatRoomType.GuildUnion => Term.GuildUnion.GuildUnion.GetTerm(),
            _ => Term.Chat.Group.GetTerm(),
        };
        RoomIconImage.ShowWhenLoaded(model.Icon.Select(_ => model.GetIcon(GuildRankIcons)).Switch()).AddTo(ModelDependentDisposables);
        model.Members.ObserveCountChanged(true).Select(static count => $"{count}人").SubscribeToText(MemberNumText).AddTo(ModelDependentDisposables);
    }

    protected override IObservable<Unit> OnLongTapAsync(ChatRoom model) => NavigationService.Current.NavigateAsync(new TalkRoomMemberListSceneArgs(model));
}
