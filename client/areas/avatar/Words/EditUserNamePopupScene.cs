/*
 * Lets the player type a name and closes with a result that carries it, or with Cancel. The input
 * presenter and this popup share the userName property: Fill puts the present name in, and the
 * field writes back the trimmed text when editing ends. Nothing is sent from here; the caller
 * decides what to do with the result.
 */
using Solvane.Quorin.Areas.Avatar.Presenters;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class EditUserNamePopupSceneArgs() : PopupSceneArgsBase(SceneNames.EditUserNamePopup);

public sealed record EditUserNamePopupResult(string? NewName)
{
    public static readonly EditUserNamePopupResult Cancel = new(NewName: null);

    /// <summary>
    /// Derived from NewName, so that OK always comes with a name that isn't null.
    /// </summary>
    public DialogResult Result => NewName is null ? DialogResult.Cancel : DialogResult.OK;
}

/// <summary>Asks for the player's new name.</summary>
public sealed class EditUserNamePopupScene : ArgumentPopupSceneBase<EditUserNamePopupSceneArgs>
{
    private readonly ReactiveProperty<string> userName = new("");

    [Stored]
    public UserNameInputPresenter UserNameInputPresenter { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        UserNameInputPresenter.Initialize(userName, SceneShared);
        UserNameInputPresenter.HasName.Subscribe(hasName => OkButton.Interactable = hasName).AddTo(LifetimeDisposables);
        // Skip drops the value that the property gives on subscribing, so opening the popup raises
        // no message. After that, a name that becomes empty does, if input is allowed just then.
        userName.DistinctUntilChanged().Skip(1)
            .Where(name => name.Length == 0 && CanUserInput.Value)
            .SelectMany(static _ => UserNameInputPresenter.TellOfMissingNameAsync())
            .Subscribe()
            .AddTo(LifetimeDisposables);
        BindClick(OkButton, () => CloseAsync(new EditUserNamePopupResult(userName.Value)));
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(EditUserNamePopupResult.Cancel));
    }

    protected override void Fill(EditUserNamePopupSceneArgs args) => userName.SetValueAndForceNotify(ApplicationContext.Current.User.UserInfo.Name.Value);
}
