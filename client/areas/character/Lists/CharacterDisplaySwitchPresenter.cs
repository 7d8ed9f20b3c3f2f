namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The button that turns tiles from characters to their skills and back.</summary>
public sealed class CharacterDisplaySwitchPresenter : SolvanePresenterBase<CharacterDisplaySwitchType>
{
    [Stored]
    public Button SwitchButton { get; set; } = null!;

    [Stored]
    public TextElement LabelText { get; set; } = null!;

    public ReactiveProperty<CharacterDisplaySwitchType> DisplaySwitchType { get; } = new(CharacterDisplaySwitchType.Character);

    public override void Initialize(CharacterDisplaySwitchType first, SceneSharedParameters sceneShared)
    {
        DisplaySwitchType.Value = first;
        SwitchButton.SubscribeTap(sceneShared.CanUserInput, () => DisplaySwitchType.Value = DisplaySwitchType.Value.Next()).AddTo(LifetimeDisposables);
        DisplaySwitchType.Subscribe(type => LabelText.Text = type.ToTermText()).AddTo(LifetimeDisposables);
    }
}
