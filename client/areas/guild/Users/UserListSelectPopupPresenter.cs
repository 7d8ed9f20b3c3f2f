using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What the player can choose, and what a field asks before it opens the list.</summary>
public class UserListSelectPopupArgs : SelectUserListPopupSceneArgs
{
    public Func<IObservable<bool>>? PrePopupMessageAsObservable { get; set; }
}

/// <summary>A field with the names of chosen players. Its buttons open the list to choose others.</summary>
public class UserListSelectPopupPresenter : SolvanePresenterBase<UserListSelectPopupArgs>
{
    [Stored]
    public TextElement? Text { get; set; }

    [Stored]
    public Button[] ChangeButtons { get; set; } = [];

    /// <summary>Shows that the field can be changed.</summary>
    [Stored]
    public UIElement? Icon { get; set; }

    public ReactiveProperty<bool> Interactable { get; } = new(true);

    /// <summary>Shared with the list, like <see cref="SelectList"/>.</summary>
    public ReactiveProperty<List<uint>> SelectedKeys { get; private set; } = new([]);

    /// <summary>Those who can be chosen.</summary>
    public ReactiveProperty<SelectableUser[]> SelectList { get; private set; } = new([]);

    public override void Initialize(UserListSelectPopupArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        (SelectedKeys, SelectList) = (presenterArgument.SelectedKeys, presenterArgument.ItemList);
        SelectedKeys.Where(keys => presenterArgument.MaxSelectableNum > 1 || keys.Count > 0)
            .Subscribe(keys => Text.Alive()?.Text = SelectList.Value.Length == 0 ? "" : string.Join(",", keys.Select(NameOf)))
            .AddTo(LifetimeDisposables);
        Array.ForEach(ChangeButtons, button => button.SubscribeClick(sceneShared.CanUserInput, () => Open(presenterArgument)).AddTo(LifetimeDisposables));
        Interactable.Subscribe(value =>
        {
            Icon.Alive()?.ShowInPlace(value);
            Array.ForEach(ChangeButtons, button => button.SetInteractableWithSwitchPattern(value));
        }).AddTo(LifetimeDisposables);
    }

    private static IObservable<Unit> Open(UserListSelectPopupArgs args) => (args.PrePopupMessageAsObservable?.Invoke() ?? Observable.Return(true))
        .SelectMany(wants => wants ? NavigationService.Current.NavigateAsync(args) : Observable.ReturnUnit());

    private string NameOf(uint key) => SelectList.Value.FirstOrDefault(user => user.Key == key)?.User.Name ?? "";
}
