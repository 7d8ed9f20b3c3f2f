/*
 * Keeps a list of member rows in step with the guild's members and the chosen order. A change of
 * either sorts the members anew and calls ShowUserList, which refills the rows at hand, removes
 * those left over and adds missing ones over the next frames. Switch drops an adding that is still
 * under way when a newer list comes.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>All members, in an order that a button changes. Rows are added one a frame and used again.</summary>
public sealed class GuildTopMembersPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildModelBase>>
{
    /// <summary>
    /// The rows now on the panel, in the order shown. Its count also tells which member is the next
    /// to get a row.
    /// </summary>
    private readonly List<UserListItemPresenter> items = [];
    /// <summary>
    /// Used as a key for the order's text and cast to OrderType for its function, so the keys must
    /// run from 0 without gaps. A tap adds 1 and wraps: with four orders, 3 is followed by 0.
    /// </summary>
    private readonly ReactiveProperty<int> orderTypeIndex = new(0);

    [Stored]
    public UserListItemPresenter UserListPrefab { get; set; } = null!;

    [Stored]
    public PanelBase UserListBasePanel { get; set; } = null!;

    [Stored]
    public Button OrderButton { get; set; } = null!;

    [Stored]
    public TextElement OrderText { get; set; } = null!;

    [Stored]
    public TextElement MemberNum { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildModelBase> model, SceneSharedParameters sceneShared)
    {
        new CompositeDisposable(
            OrderButton.SubscribeTap(sceneShared.CanUserInput, () => orderTypeIndex.Value = (orderTypeIndex.Value + 1) % GuildUserSort.OrderDictionaryByEnum.Count),
            orderTypeIndex.Select(static order => GuildUserSort.OrderDictionaryByEnum[order]).SubscribeToText(OrderText),
            model.Follow(static status => status.Users.Select(users => GuildTexts.OfMembers(users.Length, status.MaxMemberNum))).SubscribeToText(MemberNum),
            model.Follow(static status => status.Users)
                .CombineLatest(orderTypeIndex, static (users, order) => GuildUserSort.OrderFunctionByOrderType[(GuildUserSort.OrderType)order](users.ToSelectable()))
                .Select(sorted => ShowUserList(sorted, sceneShared))
                .Switch()
                .Subscribe())
            .AddTo(LifetimeDisposables);
    }

    private IObservable<Unit> ShowUserList(SelectableUser[] sorted, SceneSharedParameters sceneShared)
    {
        // Zip stops at the shorter side. With 3 rows and 5 members, the first 3 are refilled here
        // and the other 2 get rows below.
        foreach (var (row, member) in items.Zip(sorted))
        {
            (row.GuildUserInfo, row.UserInfo) = (member.GuildUser, member.User);
        }

        // Taken from the end, so the refilled rows keep their places.
        while (items.Count > sorted.Length)
        {
            items[^1].SceneObject.DestroyDetached();
            items.RemoveAt(items.Count - 1);
        }

        // The number to add is fixed after the removal above, so it cannot be negative, which Take
        // would refuse. If a newer list cuts this short, the next call goes on from the rows
        // already made.
        return Observable.EveryUpdate().Take(sorted.Length - items.Count).ToUnit().Do(_ =>
        {
            // items.Count is both the member's index and the row's place, so the row may join
            // items only after this line.
            var (member, row) = (sorted[items.Count], UserListBasePanel.AddCopy(UserListPrefab.SceneObject, items.Count).GetComponent<UserListItemPresenter>()!);
            row.Initialize(new() { UserInfo = member.User, GuildUserInfo = member.GuildUser, ActionVisibility = Visibility.Collapsed, TalkVisibility = Visibility.Visible }, sceneShared);
            items.Add(row);
        });
    }
}
