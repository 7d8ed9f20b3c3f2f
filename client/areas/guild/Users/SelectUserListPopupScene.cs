using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>A list from which the player chooses one or several others.</summary>
public class SelectUserListPopupScene : UserListPageSceneBase
{
    private readonly List<(UserListItemPresenter Row, SelectableUser User)> items = [];
    private List<uint> selected = [];

    [Stored]
    public UserListItemPresenter UserListPrefab { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanelPresenter { get; set; } = null!;

    public SelectUserListPopupSceneArgs Args => (SelectUserListPopupSceneArgs)RawArg!;

    private bool IsSingle => Args.MaxSelectableNum == 1;

    protected override IReadOnlyList<string> OrderNames => Args.OrderByTypes;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        ListEmptyPanelPresenter.SetDescription(Term.Guild.NotFoundGuildMember.GetTerm());
        BindClick(BackButton, () => Close(!IsSingle, selected));
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            TitleText.Text = Args.Title;
        }

        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            ScrollViewer.ShowInPlace(items.Count > 0);
            ListEmptyPanelPresenter.Show(items.Count == 0);

            // Others may change who is chosen while the list is open.
            Args.SelectedKeys.Subscribe(keys =>
            {
                selected = keys;
                Update();
            }).AddTo(VisitDisposables);
        }
    }

    /// <summary>Whoever gives the list may have put it back into its first order.</summary>
    protected override void Sort(int order)
    {
        Args.ItemList.Value = Args.OrderFunction(Args.ItemList.Value, order);
        CreateList();
    }

    private void CreateList()
    {
        items.ForEach(static item => item.Row.SceneObject.DestroyDetached());
        items.Clear();
        foreach (var user in Args.ItemList.Value)
        {
            var row = UserListBasePanel.AddCopy(UserListPrefab.SceneObject, items.Count).GetComponent<UserListItemPresenter>()!;
            row.Initialize(new() { UserInfo = user.User, GuildUserInfo = user.GuildUser }, SceneShared);
            Array.ForEach([row.Action, row.NegativeAction], button => button.SubscribeClick(CanUserInput, () => Choose(user)).AddTo(row));
            items.Add((row, user));
        }

        Update();
    }

    /// <summary>Shows on all rows who is chosen, and whether more can be.</summary>
    private void Update()
    {
        foreach (var (row, user) in items)
        {
            var place = selected.IndexOf(user.Key);
            row.ActionVisibility.Value = place < 0 ? Visibility.Visible : Visibility.Collapsed;
            row.NegativeActionVisibility.Value = place < 0 ? Visibility.Collapsed : Visibility.Visible;
            row.ActionName = IsSingle || place < 0 ? Args.SelectName : string.IsNullOrEmpty(Args.UnselectName) ? $"{place + 1}" : Args.UnselectName;
            row.Interactable = IsSingle || selected.Count < Args.MaxSelectableNum;
        }

        InformationText.Text = Args.InformationViewType switch
        {
            SelectUserListPopupSceneArgs.InformationType.NameAndSelectKeysCount => $"{Args.Information} {selected.Count}/{Args.MaxSelectableNum}",
            SelectUserListPopupSceneArgs.InformationType.NameAndCountNum => $"{Args.Information} {Args.CountNum?.Value}/{Args.InformationDenominatorNum}",
            _ => Args.Information,
        };
    }

    private IObservable<Unit> Choose(SelectableUser user)
    {
        var isUnselect = !IsSingle && selected.Contains(user.Key);
        return (Args.ConfirmAsObservable?.Invoke(user, isUnselect) ?? Observable.Return(true))
            .SelectMany(isSure => isSure ? Args.ActionAsObservable(isUnselect, selected, user.Key) : Observable.Return(false))
            .SelectMany(isDone => isDone ? Apply(user.Key, isUnselect) : Observable.ReturnUnit());
    }

    private IObservable<Unit> Apply(uint key, bool isUnselect)
    {
        if (IsSingle && !Args.Continueable)
        {
            return Close(true, [key]);
        }

        if (IsSingle)
        {
            ShowInOrder();
            return Observable.ReturnUnit();
        }

        selected.Remove(key);
        if (!isUnselect)
        {
            selected.Add(key);
        }

        Update();
        return Observable.ReturnUnit();
    }

    private IObservable<Unit> Close(bool isOk, List<uint> keys)
    {
        Args.SelectedKeys.SetValueAndForceNotify(selected);
        return NavigationService.Current.NavigateBackWithUnloadSelfAsync(new SelectUserListPopupResult { IsOK = isOk, SelectedKeys = keys });
    }
}
