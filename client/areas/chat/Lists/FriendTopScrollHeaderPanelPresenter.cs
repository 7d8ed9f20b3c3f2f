using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>What a tab offers beside its rooms: a button for more of them, and a word of help when there are none.</summary>
public sealed class FriendTopScrollHeaderPanelPresenter : SolvanePresenterBase<ChatRoomFilterSet>
{
    /// <summary>The article on finding friends.</summary>
    public const int FriendsArticle = 1100010;

    /// <summary>Makes a group or searches for a friend. Only the chat's first screen has it.</summary>
    [Stored]
    public Button? AddButton { get; set; }

    [Stored]
    public TextElement? AddButtonText { get; set; }

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanel { get; set; } = null!;

    /// <summary>For a player without friends.</summary>
    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(ChatRoomFilterSet argument, SceneSharedParameters sceneShared)
    {
        HelpPromptButtonPresenter.Initialize(FriendsArticle, sceneShared);
        AddButton?.SubscribeClick(sceneShared.CanUserInput, () => argument.CurrentFilterType.Value == FriendTabType.Group
            ? NavigationService.Current.NavigateAsync(new CreateGroupPopupSceneArgs(), keepCurrentScene: true)
            : Observable.FromRoutine(FriendSearch.BeginStepsSearchByUid)).AddTo(LifetimeDisposables);
        argument.CurrentFilterType.Subscribe(tab =>
        {
            AddButton?.Show(tab != FriendTabType.Favorites);
            AddButtonText?.Text = (tab == FriendTabType.Group ? Term.Chat.CreateGroupLabel : Term.Chat.AddFriendLabel).GetTerm();
        }).AddTo(LifetimeDisposables);

        // The rows follow a new tab a frame later.
        argument.CurrentFilterType.CombineLatest(argument.Result.ObserveCountChanged(true)).ThrottleFrames(2).Subscribe(list =>
        {
            var isEmpty = list.Second == 0;
            ListEmptyPanel.SetDescription(argument.GetFilteredRoomsSource(list.First).Any() ? "找不到這個名稱的聊天室" : EmptyTextOf(list.First).GetTerm());
            ListEmptyPanel.Show(isEmpty);
            HelpPromptButtonPresenter.Show(isEmpty && list.First == FriendTabType.Friend);
        }).AddTo(LifetimeDisposables);
    }

    private static Term.Chat EmptyTextOf(FriendTabType tab) => tab switch
    {
        FriendTabType.Favorites => Term.Chat.EmptyListFavorite,
        FriendTabType.Group => Term.Chat.EmptyListGroup,
        FriendTabType.Friend => Term.Chat.EmptyListFriends,
        _ => throw new InvalidOperationException("想定外のタブが選択されました"),
    };
}
