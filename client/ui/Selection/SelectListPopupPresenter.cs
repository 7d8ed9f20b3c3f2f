using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Shared.Presenters;

public class SelectListPopupPresenterArgs
{
    public string? Title { get; set; }

    /// <summary>What is chosen at first, if anything.</summary>
    public string? SelectedKey { get; set; }

    /// <summary>The number of columns.</summary>
    public int HorizontalNum { get; set; } = 2;

    public (string Key, string Label)[] SelectList { get; set; } = [];

    /// <summary>The keys of choices that are shown but can't be chosen.</summary>
    public string[] DisableList { get; set; } = [];
}

/// <summary>A field that shows one of several choices and lets the player make another in a popup.</summary>
public class SelectListPopupPresenter : SolvanePresenterBase<SelectListPopupPresenterArgs>
{
    [Stored]
    public TextElement Text { get; set; } = null!;

    [Stored]
    public Button[] ChangeButtons { get; set; } = [];

    /// <summary>The mark that the choice can be changed.</summary>
    [Stored]
    public UIElement? Icon { get; set; }

    public ReactiveProperty<string?> SelectedKey { get; } = new();

    public ReactiveProperty<bool> Interactable { get; } = new(true);

    /// <summary>Counts from the next popup on.</summary>
    public (string Key, string Label)[] SelectList { get; set; } = [];

    /// <inheritdoc cref="SelectList"/>
    public string[] DisableList { get; set; } = [];

    public override void Initialize(SelectListPopupPresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        SelectList = presenterArgument.SelectList;
        DisableList = presenterArgument.DisableList;
        SelectedKey.Value = presenterArgument.SelectedKey;
        SelectedKey.Select(FindLabel).SubscribeToText(Text).AddTo(LifetimeDisposables);
        Array.ForEach(ChangeButtons, button => button.SubscribeClick(sceneShared.CanUserInput, () => AskAsync(presenterArgument)).AddTo(LifetimeDisposables));
        Interactable.Subscribe(ShowInteractable).AddTo(LifetimeDisposables);
    }

    private string FindLabel(string? key) => string.IsNullOrEmpty(key) ? "" : SelectList.FirstOrDefault(item => item.Key == key).Label ?? "";

    private IObservable<Unit> AskAsync(SelectListPopupPresenterArgs field) => NavigationService.Current.PopupAsync<string?>(
        new SelectListPopupSceneArgs
        {
            ItemList = SelectList,
            SelectedKey = SelectedKey.Value,
            Title = field.Title,
            HorizontalNum = field.HorizontalNum,
            DisableList = DisableList,
        })
        .Where(static key => !string.IsNullOrEmpty(key))
        .Do(key => SelectedKey.Value = key)
        .ToUnit();

    private void ShowInteractable(bool interactable)
    {
        Icon.Alive()?.ShowInPlace(interactable);
        Array.ForEach(ChangeButtons, button => button.SetInteractableWithSwitchPattern(interactable));
    }
}
