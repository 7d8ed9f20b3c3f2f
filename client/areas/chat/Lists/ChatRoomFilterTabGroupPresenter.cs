using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The player's rooms under their tabs, with a field to search them and pages to turn.</summary>
public sealed class ChatRoomFilterTabGroupPresenter : SolvanePresenterBase<ChatRoomFilterSet>
{
    /// <summary>The article on finding friends.</summary>
    public const int FriendsArticle = 1100010;

    [Stored]
    public ChatRoomListPresenter ChatRoomList { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PagingPresenter { get; set; } = null!;

    [Stored]
    public InputField FriendSearchField { get; set; } = null!;

    /// <summary>Stands in the field while that is empty.</summary>
    [Stored]
    public UIElement SearchIcon { get; set; } = null!;

    /// <summary>Names the tab and counts the rooms of the page.</summary>
    [Stored]
    public TextElement FriendHeaderText { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanel { get; set; } = null!;

    /// <summary>For a player without friends.</summary>
    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    public override void Initialize(ChatRoomFilterSet argument, SceneSharedParameters sceneShared)
    {
        ChatRoomList.Initialize(argument.Result, sceneShared);
        PagingPresenter.Initialize((argument.Page, argument.LastPage), sceneShared);
        HelpPromptButtonPresenter.Initialize(FriendsArticle, sceneShared);
        Array.ForEach(GetComponentsInChildren<ChatRoomFilterTabPresenter>(true), tab => tab.Initialize(argument, sceneShared));
        FriendSearchField.OnValueChangedAsObservable().Subscribe(text =>
        {
            argument.FilterString.Value = text;
            SearchIcon.ShowInPlace(text.Length == 0);
        }).AddTo(LifetimeDisposables);

        // The rows follow a new tab a frame later.
        argument.CurrentFilterType.CombineLatest(argument.Result.ObserveCountChanged(true)).ThrottleFrames(2)
            .Subscribe(list => Describe(list.First, list.Second))
            .AddTo(LifetimeDisposables);
        argument.CurrentFilterType.Skip(1).Subscribe(_ => PagingPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
    }

    private void Describe(FriendTabType tab, int count)
    {
        var (header, empty) = tab switch
        {
            FriendTabType.Favorites => (Term.Chat.FriendSceneHeaderFavorites, Term.Chat.EmptyListFavorite),
            FriendTabType.Group => (Term.Chat.FriendSceneHeaderGroups, Term.Chat.EmptyListGroup),
            FriendTabType.Friend => (Term.Chat.FriendSceneHeader, Term.Chat.EmptyListFriends),
            _ => throw new InvalidOperationException("想定外のタブが選択されました"),
        };
        FriendHeaderText.Text = header.GetTermFormat(count);
        ListEmptyPanel.SetDescription(FriendSearchField.Text.Length > 0 ? "找不到這個名稱的聊天室" : empty.GetTerm());
        ListEmptyPanel.Show(count == 0);
        HelpPromptButtonPresenter.Show(count == 0 && tab == FriendTabType.Friend);
    }
}
