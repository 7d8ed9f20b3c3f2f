/*
 * Lists the blocked players and lets each one be released. The scene fetches the users on arrival
 * and puts them into userList, which the list and the empty notice both watch. A row's release
 * button opens the block popup with the question, and the popup does the releasing.
 */
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class BlackListSceneArgs() : SceneArgsBase(SceneNames.BlackList);

/// <summary>Those whom the player has blocked.</summary>
public sealed class BlackListScene : SolvaneSceneBase
{
    private const int HelpId = 1100030;

    /// <summary>
    /// Bound once in InitializeCore, so its contents are replaced while the collection itself stays
    /// the same.
    /// </summary>
    private readonly ReactiveCollection<UserInfoListItemResponse> userList = [];

    [Stored]
    public UserInfoPanelVirtualizedListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackAsync().ToUnit();

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(userList, SceneShared);
        HelpPromptButtonPresenter.Initialize(HelpId, SceneShared);
        // GlobalBack ignores its argument here, so the default value does for the button.
        CloseButton.SubscribeClick(CanUserInput, () => GlobalBack(default)).AddTo(LifetimeDisposables);
        userList.SubscribeToEmptyNotice(EmptyPanel).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// Fetches on every kind of arrival and replaces the whole list, so players released meanwhile
    /// drop out.
    /// </summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BlackList.GetBlackListUsers().Do(users => userList.ReplaceAll(users)).ToUnit();
}

public sealed class BlackListUserPresenter : UserInfoPanelPresenter
{
    [Stored]
    public Button ReleaseButton { get; set; } = null!;

    public override void ReplaceModel(UserInfoListItemResponse model)
    {
        base.ReplaceModel(model);
        // Bound anew with each model, so the popup gets the player whom the row shows now. The
        // list stays open below, and as IsAutoNavigateBackOnEnd isn't set, it also remains after
        // the release.
        Bind(ReleaseButton, () => NavigationService.Current.NavigateAsync(new BlackListPopupSceneArgs(model, BlackListPopupCategory.RemoveConfirm), keepCurrentScene: true));
    }
}
