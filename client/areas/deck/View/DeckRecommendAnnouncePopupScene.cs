/*
 * Shows a help picture with an OK button, which is also the default cancel button. The picture is
 * loaded and set in ArriveAsync, whose sequence completes only after that.
 */
namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>Explains why a recommended deck can't be changed.</summary>
public sealed class DeckRecommendAnnouncePopupScene : SolvanePopupSceneBase
{
    [Stored]
    private Button okButton = null!;

    [Stored]
    private ImageElement helpImage = null!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => AssetDefinitions.Get<Sprite>("recommenddeckattentions/1").LoadAsync()
        .Do(picture => helpImage.Sprite = picture)
        .ToUnit();

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(okButton);
}
