using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The player's rooms under their tabs, with a field to search them and pages to turn.</summary>
public sealed class ChatRoomFilterTabGroupPresenter : SolvanePresenterBase<ChatRoomFilterSet>
{
    [Stored]
    public ChatRoomListPresenter ChatRoomList { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PagingPresenter { get; set; } = null!;

    [Stored]
    public InputField FriendSearchField { get; set; } = null!;

    /// <summary>Stands in the field while that is empty.</summary>
    [Stored]
    public UIElement SearchIcon { get; set; } = null!;

    [Stored]
    public TextElement FriendHeaderText { get; set; } = null!;

    [Stored]
    public FriendTopScrollHeaderPanelPresenter ScrollHeaderPresenter { get; set; } = null!;

    /// <summary>Stands above the rooms, where otherwise the tab is named and its rooms are counted.</summary>
    public string? Header { get; set; }

    public override void Initialize(ChatRoomFilterSet argument, SceneSharedParameters sceneShared)
    {
        ChatRoomList.Initialize(argument.Result, sceneShared);
        PagingPresenter.Initialize((argument.Page, argument.LastPage), sceneShared);
        ScrollHeaderPresenter.Initialize(argument, sceneShared);
        Array.ForEach(GetComponentsInChildren<ChatRoomFilterTabPresenter>(true), tab => tab.Initialize(argument, sceneShared));
        FriendSearchField.OnValueChangedAsObservable().Subscribe(text =>
        {
            argument.FilterString.Value = text;
            SearchIcon.ShowInPlace(text.Length == 0);
        }).AddTo(LifetimeDisposables);

        // The rows follow a new tab a frame later.
        argument.CurrentFilterType.CombineLatest(argument.Count).ThrottleFrames(2)
            .Subscribe(list => FriendHeaderText.Text = Header ?? HeaderOf(list.First).GetTermFormat(list.Second))
            .AddTo(LifetimeDisposables);
        argument.CurrentFilterType.Skip(1).Subscribe(_ => PagingPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
    }

    private static Term.Chat HeaderOf(FriendTabType tab) => tab switch
    {
        FriendTabType.Favorites => Term.Chat.FriendSceneHeaderFavorites,
        FriendTabType.Group => Term.Chat.FriendSceneHeaderGroups,
        _ => Term.Chat.FriendSceneHeader,
    };
}
