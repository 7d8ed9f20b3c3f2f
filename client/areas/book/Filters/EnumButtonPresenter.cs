/*
 * Shows the switches of an enumeration filter as rows, each with a label and a toggle.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookSortSetting;

namespace Solvane.Quorin.Areas.Book.Presenters.CharacterBookSortSetting;

public sealed class EnumButtonCollectionPresenter : RowListPresenter<EnumButton, EnumButtonPresenter>;

public sealed class EnumButtonPresenter : SolvanePresenterBase<EnumButton>
{
    [Stored]
    public TextElement ButtonName { get; set; } = null!;

    [Stored]
    public Toggle Toggle { get; set; } = null!;

    public override void Initialize(EnumButton button, SceneSharedParameters sceneShared)
    {
        ButtonName.Text = button.Name;
        // Stays subscribed, because switching any button of the set can lock or unlock this one.
        button.IsActive.Subscribe(isActive => Toggle.Interactable = isActive).AddTo(LifetimeDisposables);
        // Input goes through UpdateCheck, which may refuse to turn off the last checked button.
        Toggle.Bind(button.IsChecked, button.UpdateCheck).AddTo(LifetimeDisposables);
    }
}
