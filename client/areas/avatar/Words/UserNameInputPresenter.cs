using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>A field for a player's name. What is typed is trimmed and cut when the player has finished.</summary>
public sealed class UserNameInputPresenter : SolvanePresenterBase<ReactiveProperty<string>>
{
    private readonly ReactiveProperty<bool> hasName = new(false);

    [Stored]
    public InputField InputElement { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public TextElement NameLimitText { get; set; } = null!;

    /// <summary>Follows the typing, so that the first tap on a button beside the field counts.</summary>
    public IObservable<bool> HasName => hasName;

    public static IObservable<Unit> TellOfMissingNameAsync() => NavigationService.Current.TellAsync(Term.Other.PlayerCreateNameEmptyTitle, Term.Other.PlayerCreateNameEmptyBody);

    public override void Initialize(ReactiveProperty<string> name, SceneSharedParameters sceneShared)
    {
        InputElement.CharacterLimit = TextLimits.PlayerName;
        NameLimitText.Text = Term.Other.PlayerCreateUserNameLimit.GetTermFormat(TextLimits.PlayerName);
        name.Subscribe(value => (InputElement.Text, hasName.Value) = (value, value.Length > 0)).AddTo(LifetimeDisposables);
        InputElement.OnValueChangedAsObservable().Subscribe(text => hasName.Value = !string.IsNullOrWhiteSpace(text)).AddTo(LifetimeDisposables);
        InputElement.OnEndEditAsObservable()
            .Subscribe(text => name.SetValueAndForceNotify(text.Trim().CutTo(TextLimits.PlayerName).TrimEnd()))
            .AddTo(LifetimeDisposables);
        EditButton.SubscribeTap(sceneShared.CanUserInput, InputElement.Select).AddTo(LifetimeDisposables);
    }
}
