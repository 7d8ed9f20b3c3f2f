using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Features.UI.Loadings;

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

    /// <summary>Says what kind of room it is.</summary>
    [Stored]
    public TextElement KindText { get; set; } = null!;

    [Stored]
    public TextElement MemberNumText { get; set; } = null!;

    protected override int MessageLength => 8;

    public override void ReplaceModel(ChatRoom model)
    {
        base.ReplaceModel(model);
        var isGroup = model.RoomId.RoomType == ChatRoomType.Group;
        FavoriteButton.Show(isGroup);
        Background.Sprite = isGroup ? ChatRoomBackgroundGroup : ChatRoomBackgroundGuild;
        KindText.Text = model.RoomId.RoomType switch
        {
            ChatRoomType.Guild => Term.Chat.FriendTabGuild.GetTerm(),
            ChatRoomType.GuildUnion => Term.GuildUnion.GuildUnion.GetTerm(),
            _ => Term.Chat.Group.GetTerm(),
        };
        model.Name.Subscribe(name => NameText.Show(!string.IsNullOrEmpty(name))).AddTo(ModelDependentDisposables);
        RoomIconImage.ShowWhenLoaded(model.Icon.Select(_ => model.GetIcon(GuildRankIcons)).Switch()).AddTo(ModelDependentDisposables);
        model.Members.ObserveCountChanged(true).Select(static count => $"{count}").SubscribeToText(MemberNumText).AddTo(ModelDependentDisposables);
    }

    protected override IObservable<Unit> ToggleFavorite(ChatRoom model) => LoadingDisplay.GetDefault(true).During(model.ToggleFavorite);

    protected override IObservable<Unit> OnLongTapAsync(ChatRoom model) => NavigationService.Current.NavigateAsync(new TalkRoomMemberListSceneArgs(model));
}
